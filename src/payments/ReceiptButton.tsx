/*
 * Offers the receipt of a payment as a button that reads the details, makes the PDF and reports
 * the outcome. Success goes to the screen's alert, failure to the error line under the button, and
 * both come from one action.
 */
import { StyleSheet, View } from 'react-native';

import { phoneErrorText } from '@/core/api/errorText';
import { useAction } from '@/core/data/useAction';
import { downloadReceiptPdf } from '@/payments/receipt/downloadReceiptPdf';
import { type ReceiptDetails } from '@/payments/receipt/receiptDocument';
import { Button } from '@/ui/button/Button';
import { FormError } from '@/ui/form/FormError';
import { type useTopAlert } from '@/ui/overlay/useTopAlert';
import { type IconName } from '@/ui/text/Icon';
import { spacing } from '@/ui/theme/theme';

type ReceiptButtonProps = {
  /** Nothing as long as the payment hasn't arrived. */
  load?: () => Promise<ReceiptDetails>;
  icon?: IconName;
  /** The screen's own. */
  alert: Pick<ReturnType<typeof useTopAlert>, 'show'>;
};

/** Makes the receipt of a payment, and says below when that fails. */
export function ReceiptButton({ load, icon = 'download', alert }: ReceiptButtonProps) {
  // The reader comes in as an argument, so the action only ever runs with one that the press has
  // found to exist.
  const download = useAction(async (read: () => Promise<ReceiptDetails>) => downloadReceiptPdf(await read()), {
    failure: 'Unable to download receipt.',
    explain: phoneErrorText,
    // A download that ends without `completed` is no failure, but brings no alert either.
    onDone: ({ completed }) => completed && alert.show('Receipt downloaded', { icon: 'check' }),
  });
  // Without `load` the button is only dimmed, not disabled: a press must still get through to say
  // why there is no receipt yet.
  return (
    <View style={styles.receipt}>
      <Button
        tone="ghost"
        icon={icon}
        style={!load && styles.dimmed}
        loading={download.isRunning}
        loadingLabel="PREPARING RECEIPT"
        onPress={() => (load ? download.run(load) : download.say('Receipt is available after payment is captured.'))}
      >
        DOWNLOAD RECEIPT / INVOICE
      </Button>
      <FormError>{download.error}</FormError>
    </View>
  );
}

const styles = StyleSheet.create({ receipt: { gap: spacing.sm }, dimmed: { opacity: 0.56 } });
