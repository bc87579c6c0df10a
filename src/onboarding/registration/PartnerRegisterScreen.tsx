import { Redirect } from 'expo-router';

import { admittedRoute } from '@/core/navigation/access';
import { useRouteParams } from '@/core/navigation/useRouteParams';
import { useAuth } from '@/core/session/AuthProvider';
import { AcademyEditorScreen } from '@/onboarding/application/AcademyEditorScreen';
import { NewAcademyScreen } from '@/onboarding/application/NewAcademyScreen';

import { PartnerCoachRegisterScreen } from './PartnerCoachRegisterScreen';
import { partnerRegistrationView } from './partnerRegistrationView';

export function PartnerRegisterScreen() {
  const { session } = useAuth();
  const view = partnerRegistrationView(session, useRouteParams<{ role?: string; mode?: string }>());
  if (typeof view === 'object') return <Redirect href={admittedRoute(view.redirect)} />;
  if (view === 'coach form') return <PartnerCoachRegisterScreen />;
  return view === 'new application' ? <NewAcademyScreen /> : <AcademyEditorScreen />;
}
