/*
 * Shows the balance available for payout and, for whoever is given an action, the button that
 * leads to the next step. The action comes ready-made from getPayoutActionState: its message fills
 * the caption, its label the button, and its destination decides the icon and whether the button
 * can be pressed. Without an action, a fixed sentence says who controls payouts, and no button is
 * drawn.
 */
import { StyleSheet, View } from 'react-native';

import { Button } from '@/ui/button/Button';
import { Card } from '@/ui/card/Card';
import { Icon } from '@/ui/text/Icon';
import { LabelText } from '@/ui/text/LabelText';
import { Text } from '@/ui/text/Text';
import { colors, spacing } from '@/ui/theme/theme';

import { formatAmount } from './financeTexts';
import { type getPayoutActionState } from './payoutAction';

/**
 * The balance is in minor units, as formatAmount expects.
 */
type PayoutHeroProps = {
  available: number;
  /** For the owner alone. */
  action?: ReturnType<typeof getPayoutActionState>;
  /**
   * Takes no argument, so the caller has to know from the action whether to open the account or
   * the request.
   */
  onPress: () => void;
};

/**
 * An action without a destination still shows its button, disabled and without an icon, so that
 * the label can name the state, such as "Verification pending".
 */
export const PayoutHero = ({ available, action, onPress }: PayoutHeroProps) => (
  <Card tone="forest" style={styles.card}>
    <View style={styles.line}>
      <Icon name="wallet-outline" size={20} color={colors.lime} />
      <LabelText>Available for payout</LabelText>
    </View>
    <Text look="display" numberOfLines={1} adjustsFontSizeToFit>
      {formatAmount(available)}
    </Text>
    <View style={styles.line}>
      <Icon name="shield-check-outline" size={16} color={colors.muted} />
      <Text look="caption" style={styles.note}>
        {action ? action.message : 'The academy owner controls full-balance payout requests.'}
      </Text>
    </View>
    {action && (
      <Button
        icon={action.destination && (action.destination === 'account' ? 'arrow-right' : 'bank-transfer-out')}
        disabled={!action.destination}
        onPress={onPress}
      >
        {action.label}
      </Button>
    )}
  </Card>
);

const styles = StyleSheet.create({
  card: { gap: spacing.md, borderWidth: StyleSheet.hairlineWidth, borderColor: colors.border },
  line: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  note: { flex: 1 },
});
