/*
 * Shows one plan as a card: its sport and price, its length, a warning when it needs a schedule,
 * and a row with the preview and the number of players. The role changes what is offered, not
 * which facts are shown: a coach sees the same warning and the same count, but gets neither the
 * button that creates a batch nor the link to the players. The preview itself is opened by the
 * parent through onPreview.
 */
import { StyleSheet, View } from 'react-native';

import { type ManageablePlan } from '@/core/api/records/plan';
import { sportLabel } from '@/core/domain/sports';
import { type Route } from '@/core/navigation/routes';
import { DimmingPressable } from '@/ui/button/DimmingPressable';
import { TextButton } from '@/ui/button/TextButton';
import { usePress } from '@/ui/button/usePress';
import { Card } from '@/ui/card/Card';
import { Tag } from '@/ui/card/Tag';
import { Text } from '@/ui/text/Text';
import { colors, spacing } from '@/ui/theme/theme';

import { needsSchedule, planPrice } from './planTexts';
import { ScheduleWarning } from './ScheduleWarning';

type PlanCardProps = { plan: ManageablePlan; isManager: boolean; onPreview: () => void };

export function PlanCard({ plan, isManager, onPreview }: PlanCardProps) {
  const { academy_id: academyId, id: planId, name: planName, sport_type: sportType } = plan;
  // The same label serves the tag, the warning and the spoken name of its button, so the three
  // agree. The line under the name is built from the plan alone: 12 sessions over 30 days in an
  // archived plan read "12 sessions • 30 days • Archived".
  const sport = sportLabel(sportType);
  return (
    <Card style={styles.card}>
      <View style={styles.line}>
        <Tag tone="accent">{sport}</Tag>
        <Text look="sectionTitle" color="lime">
          {planPrice(plan)}
        </Text>
      </View>
      <View>
        <Text look="sectionTitle" numberOfLines={1}>
          {planName}
        </Text>
        <Text look="cardText" color="muted">
          {`${plan.session_count} sessions • ${plan.validity_days} days${plan.is_active ? '' : ' • Archived'}`}
        </Text>
      </View>
      {needsSchedule(plan) && (
        <ScheduleWarning
          plan={plan}
          title="Schedule required"
          createLabel={`Create ${sport} batch for ${planName}`}
          canCreate={isManager}
        >
          {`Enrollment is paused until an active ${sport} batch is created.`}
        </ScheduleWarning>
      )}
      <View style={[styles.line, styles.actions]}>
        <TextButton
          icon="eye-outline"
          aria-label={`${isManager ? 'Edit and preview' : 'Preview'} ${planName}`}
          onPress={onPreview}
        >
          {isManager ? 'Edit and Preview' : 'Preview'}
        </TextButton>
        <Players
          plan={plan}
          // Their list is open to managers alone.
          href={
            isManager
              ? {
                  pathname: '/partner-plan-enrollments',
                  params: { academyId, planId, planName, sportType, from: '/(coach)/plans' },
                }
              : undefined
          }
        />
      </View>
    </Card>
  );
}

/**
 * Everything that makes this a link hangs on href. Without it there is no link role and no label,
 * the press is disabled and the text is muted, yet the count stays readable. The count is that of
 * active enrollments, not of all there ever were. usePress is a hook, so it is called on every
 * render, with or without an href.
 */
const Players = ({ plan, href }: { plan: ManageablePlan; href?: Route }) => (
  <DimmingPressable
    role={href ? 'link' : undefined}
    aria-label={href && `View players currently enrolled in ${plan.name}`}
    disabled={!href}
    hitSlop={12}
    onPress={usePress({ href })}
    style={styles.players}
  >
    <Text look="action" color={href ? 'lime' : 'muted'}>
      Players
    </Text>
    <Tag>{String(plan.active_enrollment_count)}</Tag>
  </DimmingPressable>
);

const styles = StyleSheet.create({
  card: { gap: spacing.md },
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: spacing.md },
  actions: {
    minHeight: 44,
    marginBottom: -spacing.sm,
    paddingTop: spacing.sm,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: colors.border,
  },
  players: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
});
