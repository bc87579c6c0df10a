import { StyleSheet, View, type ViewProps } from 'react-native';

import { spacing } from '@/ui/theme/theme';

export const StackRow = ({ style, ...props }: ViewProps) => <View {...props} style={[styles.row, style]} />;

const styles = StyleSheet.create({ row: { flexDirection: 'row', gap: spacing.md } });
