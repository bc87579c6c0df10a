/*
 * Draws the form for a new or an existing plan. The values, complaints and saving all live in the
 * editor that is passed in; this component reads single fields through hooks and sends each change
 * back through enter or setBenefits. The choices for sport and sessions are widened so that the
 * plan's present values can be picked even when they are not on offer otherwise. Once players have
 * enrolled, isLocked freezes sessions and validity while name, price, tier and benefits stay open.
 */
import { StyleSheet, View } from 'react-native';

import { useEntered, useField } from '@/core/data/useFields';
import { sportLabel, sports } from '@/core/domain/sports';
import { Button } from '@/ui/button/Button';
import { IconButton } from '@/ui/button/IconButton';
import { TextLink } from '@/ui/button/TextLink';
import { StackRow } from '@/ui/card/StackRow';
import { FormCard } from '@/ui/form/FormCard';
import { FormField } from '@/ui/form/FormField';
import { Notice } from '@/ui/form/Notice';
import { SelectField } from '@/ui/form/SelectField';
import { HeadingText } from '@/ui/text/HeadingText';
import { Text } from '@/ui/text/Text';
import { spacing } from '@/ui/theme/theme';

import { BenefitFields } from './BenefitFields';
import { levels } from './planForm';
import { getPlanTierLabel, planTiers } from './planTexts';
import { type PlanEditor } from './usePlanEditor';

/**
 * For lists whose values are fit to be read as they are. The type parameter keeps the exact
 * strings, so onChoose gets one of the levels and not just any string.
 */
const choicesOf = <Value extends string>(values: readonly Value[]) => values.map((value) => ({ value, label: value }));

type PlanEditorCardProps = {
  editor: PlanEditor;
  /** Another plan changes just now. */
  isBusy: boolean;
};

/**
 * While another plan changes, neither the button nor submitting the form saves. Both places that
 * close the form wrap editor.close in a function of their own, because it can take a follow-up, as
 * ManagedPlans gives it, and the press event must not be passed in its place.
 */
export function PlanEditorCard({ editor, isBusy }: PlanEditorCardProps) {
  const { fields, complaints, refusals, enter, isNew, plan, isLocked, isSaving } = editor;
  const [chosenSport] = useField(fields.sport);
  // The field may hold a sport that is not the one to show, so the editor settles it. The settled
  // sport is what the select shows, and it joins the offered ones below, so that the chosen value
  // has an entry in the list. Doubles there do no harm, as the list only serves to filter the
  // known sports, which keep their own order.
  const sport = editor.sportOf(chosenSport);
  const [tier] = useField(fields.tier);
  const [level] = useField(fields.level);
  const [sessions] = useField(fields.sessions);
  // Only whether name or price is blank is derived here, with spaces counting as blank. It
  // disables the button before anything is sent; whether the price is a valid amount is left to
  // the complaints.
  const isBlank = useEntered(editor, ({ name, price }) => !name.trim() || !price.trim());

  // The props that the three text fields have in common. The name picks the field and its
  // complaint and is also the key of the change, so typing 30 into the validity field enters {
  // validityDays: '30' }.
  const typed = (name: 'name' | 'validityDays' | 'price') => ({
    field: fields[name],
    complaint: complaints[name],
    refusals,
    onChangeText: (text: string) => enter({ [name]: text }),
  });
  // A plan that exists keeps its own among the choices.
  const offeredSports = [...editor.offeredSports, sport, plan?.sport_type];
  // The set drops doubles and keeps the order of entry. For a plan of 18 sessions the choices are
  // 12, 24, 30, 36 and 18, and after 24 is chosen 18 is still there to go back to, because the
  // plan's own count is added apart from the entered one. A new plan has no count and adds 12,
  // which is there already. All are strings, since the form holds text and '12' would not match
  // the number 12.
  const counts = new Set(['12', '24', '30', '36', sessions, String(plan?.session_count ?? 12)]);

  return (
    <FormCard onSubmit={isBusy ? undefined : editor.save}>
      <View style={styles.header}>
        <View style={styles.column}>
          <HeadingText look="sectionTitle">{isNew ? 'Add Plan' : 'Edit Plan'}</HeadingText>
          <Text look="cardText" color="muted">
            {isNew ? 'Create a player-facing membership package.' : 'Update pricing, benefits, and tier.'}
          </Text>
        </View>
        <IconButton
          icon="close"
          size={22}
          label="Close plan form"
          onPress={() => editor.close()}
          style={styles.close}
        />
      </View>
      <FormField label="Plan Name" placeholder="e.g. Summer Tennis Clinic" {...typed('name')} />
      <StackRow>
        <View style={styles.column}>
          <SelectField
            label="Sport"
            choices={sports
              .filter(({ id }) => offeredSports.includes(id))
              .map(({ id, name }) => ({ value: id, label: name }))}
            chosen={sport}
            placeholder={sportLabel(sport)}
            onChoose={(value) => enter({ sport: value })}
          />
        </View>
        <View style={styles.column}>
          <SelectField
            label="Plan Tier"
            choices={planTiers}
            chosen={tier}
            placeholder={getPlanTierLabel(tier)}
            onChoose={(value) => enter({ tier: value })}
          />
        </View>
      </StackRow>
      <StackRow>
        <View style={styles.column}>
          <SelectField
            label="Level"
            choices={choicesOf(levels)}
            chosen={level}
            onChoose={(value) => enter({ level: value })}
          />
        </View>
        <View style={styles.column}>
          <SelectField
            label="Sessions"
            choices={choicesOf([...counts])}
            chosen={sessions}
            complaint={complaints.sessions}
            refusals={refusals}
            disabled={isLocked}
            onChoose={(value) => enter({ sessions: value })}
          />
        </View>
      </StackRow>
      <StackRow>
        <View style={styles.column}>
          <FormField
            label="Validity (Days)"
            placeholder="30"
            inputMode="numeric"
            editable={!isLocked}
            {...typed('validityDays')}
          />
        </View>
        <View style={styles.column}>
          <FormField label="Price (₹)" placeholder="₹ 0.00" inputMode="decimal" {...typed('price')} />
        </View>
      </StackRow>
      <BenefitFields
        field={fields.benefits}
        onType={(benefits) => enter({ benefits })}
        onCount={(benefits) => editor.setBenefits(benefits)}
      />
      <Text look="caption">Note: session count and validity stay editable until the first player enrolls.</Text>
      {isLocked && (
        <Notice tone="warning" icon="lock-outline">
          Sessions and validity are locked because players are already enrolled. Archive this plan and create a new one
          for different session rules.
        </Notice>
      )}
      <Button disabled={isBusy || isBlank} loading={isSaving} loadingLabel="Saving..." onPress={editor.save}>
        {isNew ? 'Create Plan' : 'Save Changes'}
      </Button>
      <Button tone="outline" disabled={isSaving} onPress={editor.openDraftPreview}>
        Preview Plan
      </Button>
      {!isNew && <TextLink onPress={() => editor.close()}>Cancel Edit</TextLink>}
    </FormCard>
  );
}

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'flex-start', gap: spacing.md },
  close: { marginTop: -10, marginRight: -10 },
  column: { flex: 1, minWidth: 0 },
});
