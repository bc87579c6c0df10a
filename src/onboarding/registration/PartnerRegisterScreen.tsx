import { Redirect } from '@/core/navigation/Redirect';
import { useRouteParams } from '@/core/navigation/useRouteParams';
import { useAuth } from '@/core/session/AuthProvider';
import { AcademyEditorScreen } from '@/onboarding/application/AcademyEditorScreen';
import { NewAcademyScreen } from '@/onboarding/application/NewAcademyScreen';

import { PartnerCoachRegisterScreen } from './PartnerCoachRegisterScreen';
import { partnerRegistrationView } from './partnerRegistrationView';

export function PartnerRegisterScreen() {
  const { session } = useAuth();
  const view = partnerRegistrationView(session, useRouteParams('/register'));
  if (typeof view === 'object') return <Redirect to={view.redirect} />;
  if (view === 'coach form') return <PartnerCoachRegisterScreen />;
  return view === 'new application' ? <NewAcademyScreen /> : <AcademyEditorScreen />;
}
