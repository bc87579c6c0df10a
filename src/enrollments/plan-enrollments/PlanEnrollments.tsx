import { type ReactNode } from 'react';

import { operationsApi } from '@/core/api/operationsApi';
import { type PageRequest, usePagedList } from '@/core/data/usePagedList';
import { countText } from '@/core/format';
import { type Route } from '@/core/navigation/routes';
import { useIsWanted } from '@/core/navigation/useIsWanted';
import { useAuth } from '@/core/session/AuthProvider';
import { isAcademyManager } from '@/core/session/roles';
import { sportIcon, sportText } from '@/enrollments/shared/sportTexts';
import { usePress } from '@/ui/button/usePress';
import { Card } from '@/ui/card/Card';
import { IconTile } from '@/ui/card/IconTile';
import { ItemRow } from '@/ui/card/ItemRow';
import { PressableCard } from '@/ui/card/PressableCard';
import { Tag } from '@/ui/card/Tag';
import { ListScreen } from '@/ui/screen/ListScreen';
import { CountedTitle } from '@/ui/text/CountedTitle';
import { Icon } from '@/ui/text/Icon';
import { colors } from '@/ui/theme/theme';

import { EnrollmentRow } from './EnrollmentRow';

const loadEnrollments = ({ page }: PageRequest, academyId: string, plan_template_id: string, accessToken: string) =>
  operationsApi.listEnrollmentsPage(academyId, accessToken, {
    status: 'active',
    plan_template_id,
    page,
    page_size: 25,
  });

type PlanEnrollmentsProps = {
  header: ReactNode;
  academyId: string;
  planId: string;
  planName?: string;
  sportType?: string;
};

export function PlanEnrollments({ header, academyId, planId, sportType, ...opened }: PlanEnrollmentsProps) {
  const { session } = useAuth();
  const enrollments = usePagedList(loadEnrollments, session && [academyId, planId, session.accessToken], {
    failure: 'Unable to load enrolled players.',
    moreFailure: 'Unable to load more enrolled players.',
    when: useIsWanted(),
  });
  const { items, remaining, error, moreError } = enrollments;
  const hasFailed = error !== undefined || moreError !== undefined;
  const planName = items[0]?.plan_name ?? opened.planName;

  return (
    <ListScreen
      load={enrollments}
      items={items}
      hidesOldRows={hasFailed}
      renderItem={(enrollment) => <EnrollmentRow enrollment={enrollment} academyId={academyId} />}
      loading={{ title: 'Loading players', body: 'Fetching active enrollments for this plan.' }}
      failure={{ title: 'Could not load players' }}
      empty={{
        icon: 'account-group-outline',
        title: 'No active players',
        body: 'Players will appear here after enrolling in this plan and completing payment.',
      }}
      more={hasFailed ? undefined : `LOAD MORE (${remaining})`}
    >
      {header}
      <Card>
        <ItemRow
          lead={<IconTile icon={sportIcon(sportType)} />}
          title={planName ?? 'Training plan'}
          subtitle={`${sportText(sportType)} · Current enrollments`}
        >
          <Tag tone="accent">{String(items.length)}</Tag>
        </ItemRow>
      </Card>
      {isAcademyManager(session) && items.length > 0 && (
        <AdjustAllRow
          label={`Adjust validity for all active players in ${planName ?? 'this plan'}`}
          subtitle={`${countText(items.length, 'active enrollment')} in this plan`}
          href={{
            pathname: '/partner-validity-adjustment',
            params: { scope: 'plan', academyId, planId, planName: planName ?? 'Training plan', sportType },
          }}
        />
      )}
      {items.length > 0 && !hasFailed && <CountedTitle count={items.length}>Players</CountedTitle>}
    </ListScreen>
  );
}

const AdjustAllRow = ({ label, subtitle, href }: { label: string; subtitle: string; href: Route }) => (
  <PressableCard aria-label={label} onPress={usePress({ href })}>
    <ItemRow lead={<IconTile icon="calendar-sync-outline" />} title="Adjust all validity" subtitle={subtitle}>
      <Icon name="chevron-right" size={22} color={colors.muted} />
    </ItemRow>
  </PressableCard>
);
