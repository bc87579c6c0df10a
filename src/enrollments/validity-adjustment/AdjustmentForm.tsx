import { type Form, useField } from '@/core/data/useFields';
import { Button } from '@/ui/button/Button';
import { Card } from '@/ui/card/Card';
import { ChipField } from '@/ui/form/ChipField';
import { FormError } from '@/ui/form/FormError';
import { FormField } from '@/ui/form/FormField';
import { spacing } from '@/ui/theme/theme';

import { type Entered, type Impact, presets } from './adjustment';
import { DayField } from './DayField';
import { ImpactPreview } from './ImpactPreview';

const directions = [
  { value: 'extend', label: 'Extend' },
  { value: 'reduce', label: 'Reduce' },
] as const;
const reasons = presets.map((text) => ({ value: text, label: text }));

type AdjustmentFormProps = { form: Form<Entered> & { error?: string }; impact: Impact; onReview: () => void };

export function AdjustmentForm({ form: { fields, error }, impact, onReview }: AdjustmentFormProps) {
  const [direction, setDirection] = useField(fields.direction);
  const [note, setNote] = useField(fields.note);
  return (
    <>
      <Card style={{ gap: spacing.xl }}>
        <ChipField
          label="Adjustment"
          hint="Choose the direction and total number of days."
          choices={directions}
          chosen={direction}
          onChoose={setDirection}
        />
        <DayField field={fields.days} />
        <ChipField
          label="Reason"
          hint="Choose a shortcut or add your own note."
          choices={reasons}
          chosen={note}
          onChoose={setNote}
        />
        <FormField
          label="Adjustment note"
          placeholder="Add context for the audit history..."
          lines={3}
          returnKeyType="done"
          submitBehavior="blurAndSubmit"
          field={fields.note}
        />
      </Card>
      <ImpactPreview impact={impact} />
      <FormError>{error}</FormError>
      <Button icon="clipboard-check-outline" onPress={onReview}>
        Review adjustment
      </Button>
    </>
  );
}
