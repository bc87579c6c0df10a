import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { HeadingText } from '@/ui/text/HeadingText';
import { spacing } from '@/ui/theme/theme';

import { type MenuEntry, MenuPanel } from './MenuPanel';

type MenuSectionProps = {
  title: string;
  entries?: MenuEntry[];
  /** Above the entries. */
  children?: ReactNode;
};

/** A part of a screen of ways to others, under its own label. */
export const MenuSection = ({ title, entries = [], children }: MenuSectionProps) => (
  <View style={styles.section}>
    <HeadingText look="label">{title}</HeadingText>
    {children}
    {entries.length > 0 && <MenuPanel entries={entries} />}
  </View>
);

const styles = StyleSheet.create({ section: { gap: spacing.sm } });
