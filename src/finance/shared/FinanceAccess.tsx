/*
 * Stands in front of finance screens and renders their content only for a session with an academy
 * and the right to view revenue and payments. Otherwise it shows a card with the text that the
 * caller gives for the missing thing.
 */
import { type ReactNode } from 'react';

import { useAuth } from '@/core/session/AuthProvider';
import { hasAcademyPermission } from '@/core/session/roles';
import { StateCard } from '@/ui/loading/StateCard';
import { AppScreen } from '@/ui/screen/AppScreen';

type FinanceAccessProps = {
  /** What each missing thing keeps from being shown. */
  withoutAcademy: string;
  withoutPermission: string;
  /**
   * A function, so the content is not even built before both checks have passed, and it receives
   * an academy id that is present.
   */
  children: (academyId: string, accessToken: string) => ReactNode;
};

/** Shows an academy's money to those who may see it. */
export function FinanceAccess({ withoutAcademy, withoutPermission, children }: FinanceAccessProps) {
  const { session } = useAuth();
  // Covers a missing session as well, so the code below can rely on one.
  if (!session?.academyId) {
    return (
      <AppScreen>
        <StateCard icon="lock-outline" title="Partner access needed" body={withoutAcademy} />
      </AppScreen>
    );
  }
  if (!hasAcademyPermission(session, 'view_revenue_payments')) {
    return (
      <AppScreen>
        <StateCard icon="shield-lock-outline" title="Admin access needed" body={withoutPermission} />
      </AppScreen>
    );
  }
  return children(session.academyId, session.accessToken);
}
