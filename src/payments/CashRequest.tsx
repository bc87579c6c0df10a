/*
 * Shows a pending cash request with what it is for and two ways on: keep it or withdraw it. It
 * holds no state; the caller passes in the withdrawal and learns of a press through the callbacks.
 */
import { StyleSheet } from 'react-native';

import { Button } from '@/ui/button/Button';
import { ButtonRow } from '@/ui/button/ButtonRow';
import { ResultStatus } from '@/ui/card/ResultStatus';

import { PurchaseCard } from './PurchaseCard';

type CashRequestProps = {
  /** Whom to pay, and what begins then. */
  children: string;
  /** What is paid for. */
  name: string;
  /**
   * Shown as it comes, so it has to be formatted already.
   */
  amount: string;
  /**
   * While `isRunning`, the button that keeps the request is disabled too, so nobody can choose
   * both. `error` appears under the card.
   */
  withdrawal: { isRunning: boolean; error?: string; run: () => void };
  onKeep: () => void;
};

/** A request to pay in cash that the academy has yet to decide on. */
export const CashRequest = ({ children, name, amount, withdrawal, onKeep }: CashRequestProps) => (
  <>
    <ResultStatus isCompact icon="cash-clock" color="warning" title="AWAITING CASH APPROVAL">
      {children}
    </ResultStatus>
    <PurchaseCard kicker="CASH REQUEST" planName={name} amount={amount} color="warning" error={withdrawal.error} />
    <ButtonRow>
      <Button small icon="check" disabled={withdrawal.isRunning} onPress={onKeep} style={styles.action}>
        KEEP REQUEST
      </Button>
      <Button
        small
        tone="danger"
        loading={withdrawal.isRunning}
        loadingLabel="WITHDRAWING REQUEST"
        onPress={withdrawal.run}
        style={styles.action}
      >
        WITHDRAW REQUEST
      </Button>
    </ButtonRow>
  </>
);

const styles = StyleSheet.create({
  action: { minHeight: 48 },
});
