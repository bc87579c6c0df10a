import { StyleSheet } from 'react-native';

import { Card } from '@/ui/card/Card';
import { AlertText } from '@/ui/text/AlertText';
import { HeadingText } from '@/ui/text/HeadingText';
import { Text } from '@/ui/text/Text';

type PurchaseCardProps = {
  kicker: string;
  planName: string;
  /** Nothing for what was paid. */
  amount?: string;
  color?: 'warning' | 'danger';
  /** Why the last press on one of the buttons that follow has failed. */
  error?: string;
};

/** A plan that isn't in force. */
export const PurchaseCard = ({ kicker, planName, amount, color, error }: PurchaseCardProps) => (
  <>
    <Card style={styles.card}>
      <Text look="label">{kicker}</Text>
      <HeadingText style={styles.text}>{planName}</HeadingText>
      {amount !== undefined && (
        <Text look="figure" color={color}>
          {amount}
        </Text>
      )}
    </Card>
    {error !== undefined && (
      <AlertText look="cardText" color="danger" style={styles.text}>
        {error}
      </AlertText>
    )}
  </>
);

const styles = StyleSheet.create({ card: { alignItems: 'center' }, text: { textAlign: 'center' } });
