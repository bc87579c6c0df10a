import { View } from 'react-native';

import { type AcademyDashboardStats, type ManageableAcademy } from '@/core/api/records/academy';
import { type Enrollment } from '@/core/api/records/enrollment';
import { type Page } from '@/core/api/records/page';
import { Button } from '@/ui/button/Button';
import { IconTile } from '@/ui/card/IconTile';
import { Tag } from '@/ui/card/Tag';
import { HeadingText } from '@/ui/text/HeadingText';
import { Text } from '@/ui/text/Text';
import { spacing } from '@/ui/theme/theme';

import { describeGaps, getAcademyProfileCompletion } from './academyCompletion';
import { DashboardSection } from './DashboardSection';
import { LiveOperationCard } from './LiveOperationCard';
import { type Earnings, liveOperationsOf, metricsOf, quickActionsOf } from './managerOverview';
import { OwnerAction } from './OwnerAction';
import { OwnerMetric } from './OwnerMetric';
import { ProfileCompletion } from './ProfileCompletion';
import { TileGrid } from './Tile';

type ApprovedAcademyDashboardProps = {
  academyProfile?: ManageableAcademy;
  /** Like all figures, missing until they are loaded, and when they can't be. */
  stats?: AcademyDashboardStats;
  earnings?: Earnings;
  /** The active ones. */
  enrollments?: Page<Enrollment>;
  canEditAcademyProfile: boolean;
  canManageStaff: boolean;
  canViewFinance: boolean;
};

/** What an academy's owner or administrator finds in the morning. */
export function ApprovedAcademyDashboard({
  academyProfile,
  stats,
  enrollments,
  earnings,
  canEditAcademyProfile,
  ...rights
}: ApprovedAcademyDashboardProps) {
  return (
    <View style={{ gap: spacing.xl }}>
      <HeadingText>Dashboard</HeadingText>
      <TileGrid>
        {metricsOf(enrollments, earnings, rights).map((metric) => (
          <OwnerMetric key={metric.label} {...metric} />
        ))}
      </TileGrid>
      {canEditAcademyProfile && academyProfile && <ProfilePrompt academy={academyProfile} />}
      <DashboardSection
        title="Live Operations"
        note={
          <Tag tone="accent" icon="circle-medium">
            Live
          </Tag>
        }
      >
        <TileGrid>
          {liveOperationsOf(stats, rights).map((operation) => (
            <LiveOperationCard key={operation.label} {...operation} />
          ))}
        </TileGrid>
      </DashboardSection>
      <DashboardSection title="Quick actions" note="Manage academy">
        <TileGrid>
          {quickActionsOf(stats, rights).map((action) => (
            <OwnerAction key={action.label} {...action} />
          ))}
        </TileGrid>
      </DashboardSection>
    </View>
  );
}

/** While changes await their review, there is nothing more to fill in. */
function ProfilePrompt({ academy }: { academy: ManageableAcademy }) {
  const { percent, missing, nextStep } = getAcademyProfileCompletion(academy);
  if (percent === 100 || academy.pending_profile_revision) return null;
  return (
    <ProfileCompletion
      lead={<IconTile tinted icon="store-edit-outline" />}
      label="PUBLIC PROFILE"
      title="Complete academy profile"
      percent={percent}
    >
      <Text look="cardText">{describeGaps(missing)}</Text>
      <Button
        tone="outline"
        icon="arrow-right"
        href={{ pathname: '/register', params: { mode: 'edit', step: nextStep, from: '/(coach)/home' } }}
      >
        Continue profile
      </Button>
    </ProfileCompletion>
  );
}
