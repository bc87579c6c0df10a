import { useRouter } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import { useTime } from '@/core/data/useTime';
import { navigateBack } from '@/core/navigation/routeHelpers';
import { type RouteParams } from '@/core/navigation/routes';
import { useRouteParams } from '@/core/navigation/useRouteParams';
import { useAuth } from '@/core/session/AuthProvider';
import { hasAcademyPermission } from '@/core/session/roles';
import { nextStepFor } from '@/staff/shared/nextStep';
import { openCandidateInvite } from '@/staff/shared/staffRoutes';
import { Button } from '@/ui/button/Button';
import { FailureCard } from '@/ui/loading/FailureCard';
import { StateCard } from '@/ui/loading/StateCard';
import { ActionBar } from '@/ui/screen/ActionBar';
import { AppScreen } from '@/ui/screen/AppScreen';
import { ScreenHeader } from '@/ui/screen/ScreenHeader';

import { CoachProfileSections } from './CoachProfileSections';
import { getExperienceLabel, statesExperience } from './experienceTexts';
import { type Person, sportsOf } from './person';
import { PersonHero } from './PersonHero';
import { type SummaryItem, SummaryStrip } from './SummaryStrip';
import { usePublicProfile } from './usePublicProfile';

/** A coach as any academy sees them, and coaches themselves. */
export function PartnerPublicStaffProfileScreen() {
  const { academyId } = useAuth().session ?? {};
  const params = useRouteParams('/partner-public-staff-profile');
  return <PublicProfile key={[academyId, params.staffId, params.userId].join(' ')} {...params} />;
}

function PublicProfile(params: RouteParams<'/partner-public-staff-profile'>) {
  const { from, staffFrom } = params;
  const router = useRouter();
  const { person, isOwn, isLoading, error, reload } = usePublicProfile(params);
  const { icon, label, open } = (person && nextStepFor(person)) ?? invitation;
  const now = useTime();
  const summary = person ? summaryOf(person, now) : [];
  const isManager = hasAcademyPermission(useAuth().session, 'manage_staff_invites');

  return (
    <View style={styles.screen}>
      <AppScreen onRefresh={reload} refreshing={isLoading}>
        <ScreenHeader
          embedded
          title="PUBLIC PROFILE"
          onBack={() => navigateBack(router, from, { pathname: '/partner-staff-search', params: { staffFrom } })}
        />
        {error !== undefined && <FailureCard title="Could not load this profile" reason={error} onRetry={reload} />}
        {!person && error === undefined && <StateCard {...(isLoading ? loading : unavailable)} />}
        {person && (
          <>
            <PersonHero person={person} />
            {summary.length > 0 && <SummaryStrip items={summary} />}
            <CoachProfileSections person={person} hasYearsAbove />
          </>
        )}
      </AppScreen>
      {person && isManager && !isOwn && (
        <ActionBar>
          <Button icon={icon} onPress={() => open(router, person, staffFrom)}>
            {label}
          </Button>
        </ActionBar>
      )}
    </View>
  );
}

const loading = { title: 'Loading profile' };
const unavailable = {
  icon: 'account-question-outline',
  title: 'Profile unavailable',
  body: 'Nobody was found here. Search for the name again.',
} as const;

/** Also for who has left the academy. */
const invitation = { icon: 'account-plus-outline', label: 'Invite to academy', open: openCandidateInvite } as const;

function summaryOf(person: Person, now: Date): SummaryItem[] {
  const { coach_profile: profile } = person;
  const sport = profile.primary_sport ?? sportsOf(person)[0];
  return [
    ...(sport ? [{ icon: 'star-outline', label: 'Primary sport', value: sport } as const] : []),
    ...(statesExperience(profile)
      ? [{ icon: 'clock-outline', label: 'Experience', value: getExperienceLabel(profile, now) } as const]
      : []),
    ...(profile.languages.length > 0
      ? [{ icon: 'translate', label: 'Languages', value: String(profile.languages.length) } as const]
      : []),
  ];
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
