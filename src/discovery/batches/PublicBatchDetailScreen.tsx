import { useRouter } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import { usePlayerHistory } from '@/checkout/shared/usePlayerHistory';
import { academyApi } from '@/core/api/academyApi';
import { ifFound } from '@/core/api/ifFound';
import { useLoad } from '@/core/data/useLoad';
import { useToday } from '@/core/data/useTime';
import { getBatchRelationship } from '@/core/domain/batchRelationship';
import { splitSports } from '@/core/domain/sports';
import { navigateBack, openRoute, replaceRoute } from '@/core/navigation/routeHelpers';
import { type Route } from '@/core/navigation/routes';
import { useRouteParams } from '@/core/navigation/useRouteParams';
import { Button } from '@/ui/button/Button';
import { ProfileAvatar } from '@/ui/card/ProfileAvatar';
import { SectionCard } from '@/ui/card/SectionCard';
import { FailureCard } from '@/ui/loading/FailureCard';
import { StateCard } from '@/ui/loading/StateCard';
import { ActionBar } from '@/ui/screen/ActionBar';
import { AppScreen } from '@/ui/screen/AppScreen';
import { ScreenHeader } from '@/ui/screen/ScreenHeader';
import { HeadingText } from '@/ui/text/HeadingText';
import { Text } from '@/ui/text/Text';
import { colors, spacing } from '@/ui/theme/theme';

import { BatchSchedule } from './BatchSchedule';
import { BatchSummary } from './BatchSummary';
import { VenueCard } from './VenueCard';

/** Nothing when the batch or its academy is gone. */
async function loadBatch(id: string, batchId: string) {
  const records = await ifFound(Promise.all([academyApi.get(id), academyApi.getPublicBatch(id, batchId)]));
  return records && { academy: records[0], batch: records[1] };
}

export function PublicBatchDetailScreen() {
  const router = useRouter();
  const { id, batchId, sport, from } = useRouteParams('/academy/[id]/batch/[batchId]');
  const backTarget: Route = from ?? { pathname: '/academy/[id]/batches', params: { id, sport: sport ?? '' } };
  const records = useLoad(loadBatch, [id, batchId], { failure: 'Unable to load batch details.' });
  const { data: history } = usePlayerHistory();
  // oxlint-disable-next-line eqeqeq -- It is undefined until it is known whether there is one.
  const isGone = records.data === null && !records.isLoading;
  const { academy, batch } = (!records.isLoading && records.data) || {};

  const today = useToday();
  const relationship = batch && getBatchRelationship(batch, today, history, sport);
  const namedSports = [batch?.sport_type, sport, splitSports(academy?.sport_type)[0]];
  const planSport = namedSports.find((name) => name?.trim()) ?? 'sport';
  const enrollment = relationship?.enrollment;
  const plans: Route = enrollment
    ? { pathname: '/plan-details', params: { enrollmentId: enrollment.enrollment_id, from: backTarget } }
    : { pathname: '/academy/[id]', params: { id, sport: planSport, section: 'plans', from: backTarget } };

  return (
    <View style={styles.screen}>
      <AppScreen>
        <ScreenHeader
          embedded
          title="BATCH DETAILS"
          onBack={() => navigateBack(router, backTarget, { pathname: '/academy/[id]', params: { id } })}
        />
        {records.isLoading && <StateCard title="Loading batch" body="Fetching the latest schedule and venue." />}
        {isGone && (
          <StateCard
            icon="calendar-remove-outline"
            title="Batch no longer available"
            body="This batch may have been deactivated or removed."
            actionLabel="View academy"
            actionIcon="chevron-right"
            onAction={() => replaceRoute(router, { pathname: '/academy/[id]', params: { id, sport } })}
          />
        )}
        {records.error !== undefined && (
          <FailureCard title="Could not load batch" reason={records.error} onRetry={records.reload} />
        )}
        {academy && batch && relationship && (
          <>
            <BatchSummary academy={academy} batch={batch} relationship={relationship} />
            <HeadingText>Time & Availability</HeadingText>
            <BatchSchedule batch={batch} />
            <HeadingText>Venue</HeadingText>
            <VenueCard venue={batch.venue} />
            {batch.coach && (
              <SectionCard icon="account-outline" title="Coach">
                <View style={styles.coach}>
                  <ProfileAvatar name={batch.coach.full_name} profileImageUrl={batch.coach.profile_image_url} />
                  <Text look="value" style={styles.coachName}>
                    {batch.coach.full_name}
                  </Text>
                </View>
              </SectionCard>
            )}
            <SectionCard icon="shield-check-outline" title="Attendance access">
              <Text look="cardText">
                {batch.attendance_mode === 'open'
                  ? 'Players with an eligible active plan for this sport can attend without a batch assignment.'
                  : 'Enrolling in a plan does not guarantee access. The academy must assign the player to this batch.'}
              </Text>
            </SectionCard>
          </>
        )}
      </AppScreen>
      {batch && (
        <ActionBar>
          <Button icon="chevron-right" onPress={() => openRoute(router, plans)}>
            {enrollment ? 'VIEW MY PLAN' : `VIEW ${planSport.toUpperCase()} PLANS`}
          </Button>
        </ActionBar>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  coach: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  coachName: { flex: 1, color: colors.text },
});
