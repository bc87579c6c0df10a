import { StyleSheet, View } from 'react-native';

import { type Form } from '@/core/data/useFields';
import { countText } from '@/core/format';
import { Button } from '@/ui/button/Button';
import { Card } from '@/ui/card/Card';
import { InfoRow } from '@/ui/card/InfoRow';
import { FormError } from '@/ui/form/FormError';
import { Notice } from '@/ui/form/Notice';
import { HeadingText } from '@/ui/text/HeadingText';
import { Text } from '@/ui/text/Text';
import { spacing } from '@/ui/theme/theme';

import { type Entered, type Impact, type Target } from './adjustment';

type ReviewPanelProps = {
  form: Form<Entered> & { isSaving: boolean; error?: string };
  scope: Target['scope'];
  title: string;
  impact: Impact;
  onConfirm: () => void;
  onEdit: () => void;
};

/** What is about to happen, in words. */
export function ReviewPanel({ form, scope, title, impact, onConfirm, onEdit }: ReviewPanelProps) {
  const { direction, days, note } = form.values();
  const isExtension = direction === 'extend';
  const color = isExtension ? 'lime' : 'warning';
  const whose = scope === 'enrollment' ? title : countText(impact.enrollments, 'active enrollment');
  return (
    <Card style={styles.panel}>
      <HeadingText look="sectionTitle">REVIEW BEFORE APPLYING</HeadingText>
      <View style={styles.delta}>
        <Text look="hero" color={color}>{`${isExtension ? '+' : '−'}${Number(days)}`}</Text>
        <Text look="sectionTitle" color={color}>
          {Number(days) === 1 ? 'day' : 'days'}
        </Text>
      </View>
      <Text look="body">{`${isExtension ? 'Extend' : 'Reduce'} validity for ${whose}.`}</Text>
      <View>
        <InfoRow label="Scope" value={title} />
        <InfoRow label="Reason" value={note.trim()} />
        <InfoRow label="Plans affected" value={String(impact.plans)} />
      </View>
      <Notice>Only eligible enrollments will change. This action is recorded and affected players are notified.</Notice>
      <FormError>{form.error}</FormError>
      <Button loading={form.isSaving} loadingLabel="Applying..." onPress={onConfirm}>
        Confirm adjustment
      </Button>
      <Button tone="outline" disabled={form.isSaving} onPress={onEdit}>
        Back to edit
      </Button>
    </Card>
  );
}

const styles = StyleSheet.create({
  panel: { gap: spacing.lg },
  delta: { flexDirection: 'row', alignItems: 'baseline', gap: spacing.sm },
});
