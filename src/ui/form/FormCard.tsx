import { type ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import { Card } from '@/ui/card/Card';
import { spacing } from '@/ui/theme/theme';

export const FormCard = ({ children }: { children: ReactNode }) => <Card style={styles.card}>{children}</Card>;

const styles = StyleSheet.create({ card: { gap: spacing.lg, padding: spacing.xl, overflow: 'visible' } });
