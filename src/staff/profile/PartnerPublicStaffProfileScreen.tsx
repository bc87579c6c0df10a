import { useRouter } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import { navigateBack } from '@/core/navigation/routeHelpers';
import { useRouteParams } from '@/core/navigation/useRouteParams';
import { useAuth } from '@/core/session/AuthProvider';
import { hasAcademyPermission } from '@/core/session/roles';
import { nextStepFor } from '@/staff/shared/nextStep';
import { openCandidateInvite } from '@/staff/shared/staffRoutes';
import { Button } from '@/ui/button/Button';
import { ActionBar } from '@/ui/screen/ActionBar';
import { AppScreen } from '@/ui/screen/AppScreen';
import { ScreenHeader } from '@/ui/screen/ScreenHeader';

import { CoachProfileSections } from './CoachProfileSections';
import { getExperienceLabel, statesExperience } from './experienceTexts';
import { type Person, personOf, sportsOf } from './person';
import { PersonHero } from './PersonHero';
import { type SummaryItem, SummaryStrip } from './SummaryStrip';

/** A coach as any academy sees them, and coaches themselves. Who opens it brings all that it shows. */
export function PartnerPublicStaffProfileScreen() {
  const router = useRouter();
  const { from, staffFrom, previewOnly, ...params } = useRouteParams('/partner-public-staff-profile');
  const person = personOf(params, { full_name: 'Kevrando Staff', status: 'registered', has_login: true });
  const { icon, label, open } = nextStepFor(person) ?? invitation;
  const summary = summaryOf(person);
  const isManager = hasAcademyPermission(useAuth().session, 'manage_staff_invites');

  return (
    <View style={styles.screen}>
      <AppScreen>
        <ScreenHeader
          embedded
          title="PUBLIC PROFILE"
          onBack={() => navigateBack(router, from, { pathname: '/partner-staff-search', params: { staffFrom } })}
        />
        <PersonHero person={person} />
        {summary.length > 0 && <SummaryStrip items={summary} />}
        <CoachProfileSections person={person} hasYearsAbove />
      </AppScreen>
      {isManager && !previewOnly && (
        <ActionBar>
          <Button icon={icon} onPress={() => (person.id ? open : openCandidateInvite)(router, person, staffFrom)}>
            {label}
          </Button>
        </ActionBar>
      )}
    </View>
  );
}

/** Also for who has left the academy. */
const invitation = { icon: 'account-plus-outline', label: 'Invite to academy', open: openCandidateInvite } as const;

function summaryOf(person: Person): SummaryItem[] {
  const { coach_profile: profile } = person;
  const sport = profile.primary_sport ?? sportsOf(person)[0];
  return [
    ...(sport ? [{ icon: 'star-outline', label: 'Primary sport', value: sport } as const] : []),
    ...(statesExperience(profile)
      ? [{ icon: 'clock-outline', label: 'Experience', value: getExperienceLabel(profile) } as const]
      : []),
    ...(profile.languages.length > 0
      ? [{ icon: 'translate', label: 'Languages', value: String(profile.languages.length) } as const]
      : []),
  ];
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
