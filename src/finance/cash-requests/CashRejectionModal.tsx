import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { type CashRequest } from '@/core/api/records/finance';
import { useEntered } from '@/core/data/useFields';
import { SheetDecision } from '@/finance/shared/SheetDecision';
import { FormField } from '@/ui/form/FormField';
import { BottomSheet } from '@/ui/overlay/BottomSheet';
import { useSheetFields } from '@/ui/overlay/useSheetFields';
import { Text } from '@/ui/text/Text';
import { spacing } from '@/ui/theme/theme';

import { amountText, ownerOf } from './requestTexts';

type CashRejection = {
  request: CashRequest | undefined;
  isRejecting: boolean;
  onReject: (request: CashRequest, reason: string) => void;
  onClose: () => void;
};

const LEAST_REASON = 3;

export function CashRejectionModal({ request, isRejecting, onReject, onClose }: CashRejection) {
  // It stays while the sheet sinks.
  const [shown, setShown] = useState(request);
  if (request && request !== shown) setShown(request);
  const form = useSheetFields(request !== undefined, { reason: '' });
  const isReady = useEntered(form, ({ reason }) => reason.trim().length >= LEAST_REASON);
  return (
    <BottomSheet
      isHigh
      visible={request !== undefined}
      isLocked={isRejecting}
      aria-label="Reject cash request"
      closeLabel="Close cash rejection"
      foot={
        <SheetDecision
          runningLabel="Rejecting"
          isReady={isReady}
          isRunning={isRejecting}
          onConfirm={() => shown && onReject(shown, form.values().reason.trim())}
          onBack={onClose}
        >
          Confirm reject
        </SheetDecision>
      }
      onClose={onClose}
      onHidden={() => setShown(undefined)}
    >
      <View style={styles.sheet}>
        <View style={styles.texts}>
          <Text role="heading" look="heading">
            Reject cash request
          </Text>
          {shown && <Text look="cardTitle">{`${ownerOf(shown)} · ${amountText(shown)}`}</Text>}
          <Text look="cardText">Tell the player why the academy cannot approve this payment.</Text>
        </View>
        <FormField
          aria-label="Reason for rejection"
          placeholder="Reason for rejection"
          lines={4}
          autoCapitalize="sentences"
          editable={!isRejecting}
          field={form.fields.reason}
        />
      </View>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  sheet: { gap: spacing.lg },
  texts: { gap: spacing.xs },
});
