import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { type Route } from '@/core/navigation/routes';
import { TextButton } from '@/ui/button/TextButton';
import { HeadingText } from '@/ui/text/HeadingText';

type HomeSectionHeaderProps = {
  title: string;
  /** Where all of it is, and how the link there is announced. */
  viewAll?: { label: string; href: Route };
  rightSlot?: ReactNode;
};

export const HomeSectionHeader = ({ title, viewAll, rightSlot }: HomeSectionHeaderProps) => (
  <View style={styles.header}>
    <HeadingText look="sectionTitle" style={styles.title}>
      {title}
    </HeadingText>
    {viewAll ? (
      <TextButton aria-label={viewAll.label} href={viewAll.href}>
        View all
      </TextButton>
    ) : (
      rightSlot
    )}
  </View>
);

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
  title: { flexShrink: 1 },
});
