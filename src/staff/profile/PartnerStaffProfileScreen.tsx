import { useRouter } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import { type CertificateDocument, openCertificateDocument } from '@/coach-profile/shared/openCertificateDocument';
import { phoneErrorText } from '@/core/api/errorText';
import { useAction } from '@/core/data/useAction';
import { useLoad } from '@/core/data/useLoad';
import { academyLabel } from '@/core/domain/academyViews';
import { navigateBack } from '@/core/navigation/routeHelpers';
import { type RouteParams } from '@/core/navigation/routes';
import { useIsWanted } from '@/core/navigation/useIsWanted';
import { useRouteParams } from '@/core/navigation/useRouteParams';
import { useAuth } from '@/core/session/AuthProvider';
import { nextStepFor } from '@/staff/shared/nextStep';
import { Button } from '@/ui/button/Button';
import { FailureCard } from '@/ui/loading/FailureCard';
import { StateCard } from '@/ui/loading/StateCard';
import { useTopAlert } from '@/ui/overlay/useTopAlert';
import { ActionBar } from '@/ui/screen/ActionBar';
import { AppScreen } from '@/ui/screen/AppScreen';
import { ScreenHeader } from '@/ui/screen/ScreenHeader';
import { Icon } from '@/ui/text/Icon';
import { Text } from '@/ui/text/Text';
import { colors, spacing } from '@/ui/theme/theme';

import { CoachProfileSections } from './CoachProfileSections';
import { loadCoachWork } from './loadCoachWork';
import { type Person, sportsOf } from './person';
import { PersonHero } from './PersonHero';
import { SummaryStrip } from './SummaryStrip';
import { useMember } from './useMember';

/** A member of the staff, as those see them who manage the academy. */
export function PartnerStaffProfileScreen() {
  const { academyId } = useAuth().session ?? {};
  const params = useRouteParams('/partner-staff-profile');
  return <StaffProfile key={`${academyId} ${params.staffId}`} {...params} />;
}

function StaffProfile({ staffId, from, staffFrom }: RouteParams<'/partner-staff-profile'>) {
  const router = useRouter();
  const alert = useTopAlert();
  const { academyId = '', accessToken = '', academyName } = useAuth().session ?? {};
  const { person, userId, ...member } = useMember(staffId);
  const work = useLoad(loadCoachWork, userId && [academyId, userId, accessToken], {
    failure: 'Unable to load staff profile.',
    when: useIsWanted(),
  });
  const isLoading = member.isLoading || work.isLoading;
  const error = member.error ?? work.error;
  const reload = () => Promise.all([member.reload(), work.reload()]);
  const counts = isLoading || error !== undefined ? undefined : work.data;
  const step = person && nextStepFor(person);

  const { run: openDocument } = useAction(
    (document: CertificateDocument) => openCertificateDocument(document, accessToken),
    { failure: 'Could not open document.', explain: phoneErrorText, onFailure: (reason) => alert.showError(reason) },
  );

  return (
    <View style={styles.screen}>
      <AppScreen onRefresh={reload} refreshing={isLoading}>
        <ScreenHeader embedded title="STAFF PROFILE" onBack={() => navigateBack(router, from, '/partner-staff')} />
        {error !== undefined && <FailureCard title="Could not load this profile" reason={error} onRetry={reload} />}
        {!person && isLoading && <StateCard title="Loading staff profile" />}
        {!person && !isLoading && error === undefined && (
          <StateCard
            icon="account-question-outline"
            title="Profile unavailable"
            body="This staff profile could not be loaded."
            actionLabel="Back to staff"
            actionIcon="arrow-left"
            actionHref="/partner-staff"
          />
        )}
        {person && (
          <>
            <PersonHero person={person} />
            {person.staff_role === 'coach' && (
              <SummaryStrip
                items={[
                  { icon: 'run-fast', label: 'Sports', value: String(sportsOf(person).length) },
                  { icon: 'clipboard-list-outline', label: 'Batches', value: countOf(counts?.batches) },
                  { icon: 'check-circle-outline', label: 'Completed sessions', value: countOf(counts?.sessions) },
                ]}
              />
            )}
            <CoachProfileSections person={person} onOpenDocument={openDocument} />
            <View style={styles.foot}>
              <Icon name="office-building-outline" size={20} color={colors.muted} />
              <Text look="value" numberOfLines={1}>
                {academyLabel(academyName)}
              </Text>
              <Text look="caption" style={styles.relationship}>
                {getRelationshipCopy(person)}
              </Text>
            </View>
          </>
        )}
      </AppScreen>
      {person && (
        <ActionBar>
          {step ? (
            <Button icon={step.icon} onPress={() => step.open(router, person, staffFrom)}>
              {step.label}
            </Button>
          ) : (
            <Button
              icon="account-reactivate-outline"
              onPress={() =>
                alert.show('Restore access will be available once inactive staff flows are added.', {
                  icon: 'information-outline',
                })
              }
            >
              Restore access
            </Button>
          )}
        </ActionBar>
      )}
      {alert.element}
    </View>
  );
}

const countOf = (count: number | undefined) => String(count ?? '—');

function getRelationshipCopy({ status, has_active_invite }: Person) {
  const invite = has_active_invite ? 'Invite token ready to share' : 'Invite not generated';
  const access = status === 'active' ? 'Workspace access active' : 'Access currently disabled';
  return `Added by academy owner · ${status === 'pending' ? invite : access}`;
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  foot: { alignItems: 'center', gap: spacing.xs, paddingVertical: spacing.md },
  relationship: { textAlign: 'center' },
});
