import { type ComponentProps } from 'react';
import { StyleSheet } from 'react-native';

import { Card } from '@/ui/card/Card';
import { spacing } from '@/ui/theme/theme';

import { Form } from './Form';

/** A whole form in a card. */
export const FormCard = ({ children, onSubmit }: ComponentProps<typeof Form>) => (
  <Card style={styles.card}>
    <Form onSubmit={onSubmit}>{children}</Form>
  </Card>
);

const styles = StyleSheet.create({ card: { gap: spacing.lg, padding: spacing.xl, overflow: 'visible' } });
