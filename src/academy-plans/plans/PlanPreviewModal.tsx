/*
 * Shows a plan in a dialog, whether it comes from the catalogue or is still a draft in the form.
 * It keeps no state: the parent opens it by passing a preview and closes it by taking the preview
 * away when onClose is called. The caller also brings the main button and whatever stands below,
 * so the same dialog serves editing, saving and plain viewing.
 */
import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { type ManageablePlan } from '@/core/api/records/plan';
import { formatMoney } from '@/core/format';
import { Button } from '@/ui/button/Button';
import { CheckList } from '@/ui/card/CheckList';
import { StackRow } from '@/ui/card/StackRow';
import { Tag } from '@/ui/card/Tag';
import { DialogCard } from '@/ui/overlay/DialogCard';
import { HeadingText } from '@/ui/text/HeadingText';
import { Text } from '@/ui/text/Text';
import { colors, radius, spacing } from '@/ui/theme/theme';

import { type PlanPreview } from './planPreview';

type PlanPreviewModalProps = {
  /** It is open while there is one. */
  preview: PlanPreview | undefined;
  /** Beside the one that closes it. */
  mainButton?: ReactNode;
  /**
   * Called by the dialog and by the Close button alike. It has to clear the preview, or the dialog
   * stays open.
   */
  onClose: () => void;
  /** Below the buttons. */
  children?: ReactNode;
};

/**
 * The content is built only when there is a preview, so nothing in it has to deal with a missing
 * one. A preview without a plan gets the accent tag, because only an is_active of exactly false
 * makes it neutral, and it shows no usage.
 */
export const PlanPreviewModal = ({ preview, mainButton, onClose, children }: PlanPreviewModalProps) => (
  <DialogCard
    visible={preview !== undefined}
    aria-label="Plan preview"
    closeLabel="Close plan preview"
    onClose={onClose}
  >
    {preview && (
      <>
        <View style={styles.title}>
          <Tag tone={preview.plan?.is_active === false ? 'neutral' : 'accent'}>{preview.badge}</Tag>
          <HeadingText>{preview.name}</HeadingText>
          <Text look="figure" color="lime">
            {formatMoney(preview.priceMinor, preview.currencyCode)}
            <Text look="cardText">{` / ${preview.sessionCount} sessions`}</Text>
          </Text>
        </View>
        {preview.plan && <Usage plan={preview.plan} />}
        <CheckList items={preview.benefits} />
        <StackRow>
          {mainButton}
          <Button tone="ghost" onPress={onClose} style={styles.close}>
            Close
          </Button>
        </StackRow>
        {children}
      </>
    )}
  </DialogCard>
);

/**
 * The total decides the wording, not the active count: with 5 enrollments of which none is active
 * it reads "5 total enrollments • 0 active", and only a total of 0 says that nobody has enrolled.
 */
const Usage = ({ plan }: { plan: ManageablePlan }) => (
  <View style={styles.usage}>
    <Text look="cardTitle">{plan.is_active ? 'Active Plan' : 'Archived Plan'}</Text>
    <Text look="cardText">
      {plan.enrollment_count > 0
        ? `${plan.enrollment_count} total enrollments • ${plan.active_enrollment_count} active`
        : 'No players enrolled yet'}
    </Text>
    {!plan.can_edit_entitlements && (
      <Text look="caption">Sessions and validity are locked because this plan has player history.</Text>
    )}
  </View>
);

const styles = StyleSheet.create({
  close: { flex: 1 },
  title: { alignItems: 'flex-start', gap: spacing.sm },
  usage: { gap: spacing.xs, padding: spacing.md, borderRadius: radius.sm, backgroundColor: colors.surfaceSoft },
});
