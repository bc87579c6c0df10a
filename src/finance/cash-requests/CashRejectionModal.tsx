import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { type CashRequest } from '@/core/api/records/finance';
import { type Form, useEntered } from '@/core/data/useFields';
import { SheetDecision } from '@/finance/shared/SheetDecision';
import { FormField } from '@/ui/form/FormField';
import { BottomSheet } from '@/ui/overlay/BottomSheet';
import { useSheetFields } from '@/ui/overlay/useSheetFields';
import { Text } from '@/ui/text/Text';
import { spacing } from '@/ui/theme/theme';

import { amountText, ownerOf } from './cashRequests';

type CashRejection = {
  isRejecting: boolean;
  onReject: (request: CashRequest, reason: string) => void;
  onClose: () => void;
};

const LEAST_REASON = 3;

export function CashRejectionModal({ request, ...rejection }: CashRejection & { request: CashRequest | undefined }) {
  // It stays while the sheet sinks.
  const [shown, setShown] = useState(request);
  if (request && request !== shown) setShown(request);
  const form = useSheetFields(request !== undefined, { reason: '' });
  return (
    <BottomSheet
      isHigh
      visible={request !== undefined}
      isLocked={rejection.isRejecting}
      aria-label="Reject cash request"
      closeLabel="Close cash rejection"
      onClose={rejection.onClose}
      onHidden={() => setShown(undefined)}
    >
      {shown && <Rejection request={shown} form={form} {...rejection} />}
    </BottomSheet>
  );
}

type RejectionProps = CashRejection & { request: CashRequest; form: Form<{ reason: string }> };

function Rejection({ request, form, isRejecting, onReject, onClose }: RejectionProps) {
  const isReady = useEntered(form, ({ reason }) => reason.trim().length >= LEAST_REASON);
  return (
    <View style={styles.sheet}>
      <View style={styles.texts}>
        <Text role="heading" look="heading">
          Reject cash request
        </Text>
        <Text look="cardTitle">{`${ownerOf(request)} · ${amountText(request)}`}</Text>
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
      <SheetDecision
        runningLabel="Rejecting"
        isReady={isReady}
        isRunning={isRejecting}
        onConfirm={() => onReject(request, form.values().reason.trim())}
        onBack={onClose}
      >
        Confirm reject
      </SheetDecision>
    </View>
  );
}

const styles = StyleSheet.create({
  sheet: { gap: spacing.lg },
  texts: { gap: spacing.xs },
});
