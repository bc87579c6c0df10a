import { View } from 'react-native';

import { type TrainingSession } from '@/core/api/records/attendance';
import { type Batch } from '@/core/api/records/batch';
import { type Enrollment } from '@/core/api/records/enrollment';
import { type Page } from '@/core/api/records/page';
import { StateCard } from '@/ui/loading/StateCard';
import { HeadingText } from '@/ui/text/HeadingText';
import { spacing } from '@/ui/theme/theme';

import { describeCoachDay } from './coachDay';
import { DashboardSection } from './DashboardSection';
import { countPlayers, UNKNOWN } from './managerOverview';
import { NextSessionCard } from './NextSessionCard';
import { OwnerAction } from './OwnerAction';
import { OwnerMetric } from './OwnerMetric';
import { TileGrid } from './Tile';

type CoachAcademyDashboardProps = {
  academyId: string;
  /** The coach's own, and their sessions. */
  batches: Batch[];
  sessions: TrainingSession[];
  /** The academy's active ones. */
  enrollments?: Page<Enrollment>;
  presentToday: number | undefined;
  currentTime: Date;
};

/** What a coach of an academy has ahead. */
export function CoachAcademyDashboard({
  academyId,
  batches,
  sessions,
  enrollments,
  presentToday,
  currentTime,
}: CoachAcademyDashboardProps) {
  const { activeBatches, upcomingSessions, next } = describeCoachDay(batches, sessions, currentTime);
  const activePlayers = countPlayers(enrollments);
  return (
    <View style={{ gap: spacing.xl }}>
      <HeadingText>Dashboard</HeadingText>
      <TileGrid>
        <OwnerMetric icon="calendar-multiple" label="Assigned batches" value={String(activeBatches)} />
        <OwnerMetric icon="account-group-outline" label="Active players" value={activePlayers} />
        <OwnerMetric icon="calendar-clock-outline" label="Upcoming sessions" value={String(upcomingSessions)} />
        <OwnerMetric
          icon="check-circle-outline"
          label="Present today"
          value={String(presentToday ?? UNKNOWN)}
          isAccented
        />
      </TileGrid>
      <DashboardSection title="Next session" note={`${upcomingSessions} upcoming`}>
        {next ? (
          <NextSessionCard academyId={academyId} {...next} />
        ) : (
          <StateCard
            icon="calendar-blank-outline"
            title="No upcoming session"
            body="Your next assigned session will appear here."
            actionIcon="calendar-multiple"
            actionLabel="View assigned batches"
            actionHref="/(coach)/batches"
          />
        )}
      </DashboardSection>
      <DashboardSection title="Quick actions" note="Coach tools">
        <TileGrid>
          <OwnerAction icon="calendar-multiple" label="My batches" count={activeBatches} href="/(coach)/batches" />
          <OwnerAction icon="account-group-outline" label="Players" count={activePlayers} href="/(coach)/players" />
          <OwnerAction icon="clipboard-check-outline" label="Attendance" href="/(coach)/batches" />
          <OwnerAction icon="file-document-outline" label="Plans" href="/(coach)/plans" />
        </TileGrid>
      </DashboardSection>
    </View>
  );
}
