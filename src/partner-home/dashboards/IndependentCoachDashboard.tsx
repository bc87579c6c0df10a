import { type Account } from '@/core/api/records/account';
import { HeadingText } from '@/ui/text/HeadingText';

type IndependentCoachDashboardProps = {
  account?: Account;
  errorMessage?: string;
  isLoading: boolean;
  onRetry: () => void;
};

/** For a coach without an academy. */
export const IndependentCoachDashboard = ({ account }: IndependentCoachDashboardProps) => (
  <HeadingText>{account?.full_name ?? 'Coach profile'}</HeadingText>
);
