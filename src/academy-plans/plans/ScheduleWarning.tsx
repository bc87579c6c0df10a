/*
 * Warns that a plan has no schedule and, for those who may, links to the batch editor with the
 * plan's sport filled in. Whether the warning is due is decided by the caller, who also words it.
 */
import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { type ManageablePlan } from '@/core/api/records/plan';
import { sportLabel } from '@/core/domain/sports';
import { Button } from '@/ui/button/Button';
import { Notice } from '@/ui/form/Notice';
import { spacing } from '@/ui/theme/theme';

type ScheduleWarningProps = {
  plan: ManageablePlan;
  title: string;
  children: string;
  /** At the notice's end. */
  action?: ReactNode;
  /** What the button is called. */
  createLabel?: string;
  /**
   * Hides only the button; the notice is shown either way. Where several warnings can stand in one
   * list, createLabel tells their buttons apart for screen readers.
   */
  canCreate: boolean;
};

/** Nobody can enroll in the plan until a batch of its sport trains. */
export const ScheduleWarning = ({ plan, title, children, action, createLabel, canCreate }: ScheduleWarningProps) => (
  <View style={styles.warning}>
    <Notice tone="warning" icon="calendar-alert" title={title} action={action}>
      {children}
    </Notice>
    {canCreate && (
      <Button
        small
        tone="outline"
        icon="plus"
        aria-label={createLabel ?? `Create ${sportLabel(plan.sport_type)} batch`}
        href={{ pathname: '/partner-batch-editor', params: { sportType: plan.sport_type } }}
      >
        Create batch
      </Button>
    )}
  </View>
);

const styles = StyleSheet.create({ warning: { gap: spacing.sm } });
