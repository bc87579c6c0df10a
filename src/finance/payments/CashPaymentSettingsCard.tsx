import { StyleSheet, View } from 'react-native';

import { Card } from '@/ui/card/Card';
import { IconTile } from '@/ui/card/IconTile';
import { SwitchRow } from '@/ui/form/SwitchRow';
import { spacing } from '@/ui/theme/theme';

type CashPaymentSettingsCardProps = { isOn: boolean; isChanging: boolean; onChange: (isOn: boolean) => void };

/** Whether players may pay at the academy. */
export const CashPaymentSettingsCard = ({ isOn, isChanging, onChange }: CashPaymentSettingsCardProps) => (
  <Card style={styles.card}>
    <IconTile icon="cash-register" />
    <View style={styles.setting}>
      <SwitchRow title="ACCEPT CASH PAYMENTS" isOn={isOn} disabled={isChanging} onChange={onChange}>
        Players may request cash approval. Cash is paid directly to your academy and is excluded from Kevrando payouts
        and commission.
      </SwitchRow>
    </View>
  </Card>
);

const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  setting: { flex: 1 },
});
