import { Redirect, useLocalSearchParams } from 'expo-router';

import { admittedRoute } from '@/core/navigation/access';
import { singleParam } from '@/core/navigation/routeHelpers';
import { useAuth } from '@/core/session/AuthProvider';

import { AcademyEditorScreen } from './academy/AcademyEditorScreen';
import { NewAcademyScreen } from './academy/NewAcademyScreen';
import { PartnerCoachRegisterScreen } from './PartnerCoachRegisterScreen';
import { partnerRegistrationView } from './partnerRegistrationView';

export function PartnerRegisterScreen() {
  const { session } = useAuth();
  const { role, mode } = useLocalSearchParams();
  const view = partnerRegistrationView(session, { role: singleParam(role), mode: singleParam(mode) });
  if (typeof view === 'object') return <Redirect href={admittedRoute(view.redirect)} />;
  if (view === 'coach form') return <PartnerCoachRegisterScreen />;
  return view === 'new application' ? <NewAcademyScreen /> : <AcademyEditorScreen />;
}
