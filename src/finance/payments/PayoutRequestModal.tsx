/*
 * Asks for the current password and then requests a payout of the whole available balance.
 * Confirming sends the amount and the account's id and verification time exactly as the sheet was
 * given them, together with the password. A success and a 409 refusal both close the sheet and
 * reach onEnd, told apart by isRequested. Any other failure leaves the sheet open with an empty
 * password field, and is left to useAction and onFailure.
 */
import { StyleSheet, View } from 'react-native';

import { ApiError } from '@/core/api/client';
import { payoutApi } from '@/core/api/payoutApi';
import { type PayoutRequest } from '@/core/api/records/finance';
import { type PayoutAccount } from '@/core/api/records/payoutAccount';
import { useAction } from '@/core/data/useAction';
import { useEntered } from '@/core/data/useFields';
import { SheetDecision } from '@/finance/shared/SheetDecision';
import { Card } from '@/ui/card/Card';
import { Form } from '@/ui/form/Form';
import { Notice } from '@/ui/form/Notice';
import { PasswordField } from '@/ui/form/PasswordField';
import { BottomSheet } from '@/ui/overlay/BottomSheet';
import { SheetHead } from '@/ui/overlay/SheetHead';
import { useSheetFields } from '@/ui/overlay/useSheetFields';
import { Icon } from '@/ui/text/Icon';
import { LabelText } from '@/ui/text/LabelText';
import { Text } from '@/ui/text/Text';
import { colors, spacing } from '@/ui/theme/theme';

import { bankLine, formatAmount } from './financeTexts';

/**
 * While a request runs, the sheet is locked and its own onClose is ignored, so the caller's
 * onClose is not reached that way until the request has settled.
 */
type PayoutRequestProps = {
  visible: boolean;
  academyId: string;
  accessToken: string;
  /** All that is available, as the owner sees it. */
  amount: number;
  /**
   * May be null or unverified: the sheet still renders then, but confirming stays disabled.
   */
  account: PayoutAccount | null;
  onClose: () => void;
  onFailure: (reason: string) => void;
  /** The sheet has closed. Nothing was requested where what it showed was out of date. */
  onEnd: (outcome: PayoutOutcome) => void;
};

/**
 * The message is for the user. The flag tells the caller whether a payout now exists, which the
 * message alone would not reveal to code.
 */
type PayoutOutcome = { message: string; isRequested: boolean };

/** A refusal for what has changed meanwhile is an answer, too. */
const requestPayout = (academyId: string, request: PayoutRequest, accessToken: string): Promise<PayoutOutcome> =>
  payoutApi.requestOwner(academyId, request, accessToken).then(
    () => ({
      message: 'Your full available balance was requested. Track its bank status under Settlements.',
      isRequested: true,
    }),
    (failure: unknown) => {
      // Status 409 is turned into a normal result carrying the server's message. The caller thus
      // closes the sheet, whose amount or account may no longer hold, instead of inviting another
      // try with the same values.
      if (failure instanceof ApiError && failure.status === 409)
        return { message: failure.message, isRequested: false };
      // Rethrown so that a wrong password, a lost connection and the like still count as failures
      // and do not close the sheet.
      throw failure;
    },
  );

/**
 * Counted in characters and used only to enable the button: 7 keep it disabled, 8 enable it.
 * Whether the password is right is for the backend to decide.
 */
const LEAST_PASSWORD = 8;

/** The owner looks at the amount and where it goes, and confirms both with the password. */
export function PayoutRequestModal({
  visible,
  academyId,
  accessToken,
  amount,
  account,
  onClose,
  onFailure,
  onEnd,
}: PayoutRequestProps) {
  // The fields are tied to the sheet's visibility, and the password is the only thing typed here.
  // Amount and account come from props and cannot be edited.
  const form = useSheetFields(visible, { password: '' });
  const isReady = useEntered(form, ({ password }) => password.length >= LEAST_PASSWORD);
  // Undefined for a missing account and for every status but 'verified', even if an older
  // verification time is still stored. Both canConfirm and the check inside the action rest on it.
  const verifiedAt = account?.status === 'verified' ? account.verified_at : undefined;

  // The order inside matters: the request is built first, then sent, then the password is cleared,
  // and only after an answer does the sheet close. The returned outcome is what onDone passes on
  // to onEnd.
  const { run, isRunning } = useAction(
    async () => {
      // The button is already disabled in this case. The check also narrows the types, so that id
      // and verification time are known to exist when the request is built.
      if (!account || !verifiedAt) throw new Error('Nothing can be paid to an account that is not verified.');
      const request = {
        current_password: form.values().password,
        expected_amount_minor: amount,
        payout_account_id: account.id,
        payout_account_verified_at: verifiedAt,
      };
      // The password is cleared whether the request succeeds, is refused or fails, so each further
      // attempt needs it typed again. The request object already holds its own copy of the string,
      // so clearing the field does not alter what is sent.
      const outcome = await requestPayout(academyId, request, accessToken).finally(() => form.change({ password: '' }));
      // Who is on another screen by then must not find it open on return.
      onClose();
      return outcome;
    },
    {
      failure: 'Unable to request this payout.',
      onFailure,
      onDone: onEnd,
      newsAfterLeaving: ({ message }) => message,
    },
  );
  // Used for both the confirm button and the form's submit, so submitting from the keyboard cannot
  // get past a condition that the button enforces.
  const canConfirm = isReady && Boolean(verifiedAt);

  return (
    <BottomSheet
      isHigh
      visible={visible}
      isLocked={isRunning}
      aria-label="Review payout request"
      closeLabel="Close payout review"
      foot={
        <SheetDecision
          runningLabel="Requesting…"
          isReady={canConfirm}
          isRunning={isRunning}
          onConfirm={run}
          onBack={onClose}
        >
          Confirm request
        </SheetDecision>
      }
      onClose={() => !isRunning && onClose()}
    >
      <SheetHead
        title="Review payout request"
        note="The complete available balance will be requested."
        isLocked={isRunning}
        onClose={onClose}
      />
      <View style={styles.sheet}>
        <Card tone="soft" style={styles.review}>
          <LabelText>Payout amount</LabelText>
          <Text look="display" numberOfLines={1} adjustsFontSizeToFit>
            {formatAmount(amount)}
          </Text>
          <View style={styles.account}>
            <Icon name="bank-outline" size={24} color={colors.lime} />
            <View style={styles.texts}>
              <Text look="cardTitle">{account?.account_holder_name || 'Verified beneficiary'}</Text>
              {account && <Text look="caption">{bankLine(account)}</Text>}
            </View>
          </View>
        </Card>
        <Notice tone="warning">
          This authorizes bank submission immediately. The request cannot be cancelled after you confirm it.
        </Notice>
        <Form onSubmit={canConfirm ? run : undefined}>
          <PasswordField
            label="Current password"
            placeholder="Enter your current password"
            autoComplete="current-password"
            editable={!isRunning}
            field={form.fields.password}
          />
        </Form>
      </View>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  sheet: { gap: spacing.lg },
  texts: { flex: 1, gap: 2 },
  review: { gap: spacing.sm },
  account: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
});
