import { type ComponentProps } from 'react';
import { StyleSheet } from 'react-native';

import { TextButton } from '@/ui/button/TextButton';
import { spacing } from '@/ui/theme/theme';

/** Leads from the foot of a card to all that the card shows a part of. */
export const CardLink = (props: Pick<ComponentProps<typeof TextButton>, 'children' | 'onPress' | 'href'>) => (
  <TextButton icon="chevron-right" {...props} style={styles.link} />
);

const styles = StyleSheet.create({ link: { alignSelf: 'center', paddingVertical: spacing.md } });
