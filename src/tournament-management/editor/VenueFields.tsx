/*
 * Renders the venue, its address and the organiser's contact, followed by the questions of the
 * chosen game format. The fixed inputs have a form field each, while the answers share one object,
 * keyed by question name. `entryQuestionOf` brings each question into the shape that the input
 * takes.
 */
import { type CreationField } from '@/core/api/records/tournament';
import { type Fields, useField } from '@/core/data/useFields';
import { normalizeIndianMobile } from '@/core/domain/contacts';
import { type EntryQuestion } from '@/core/domain/entryQuestions';
import { titleCase } from '@/core/format';
import { lookUp } from '@/core/lookUp';
import { QuestionInput } from '@/tournaments/shared/QuestionInput';
import { FormField } from '@/ui/form/FormField';

import { type TournamentForm } from './tournamentForm';

type VenueFieldsProps = {
  fields: Fields<TournamentForm>;
  /** What the game format asks the organiser for. */
  questions: CreationField[];
};

export function VenueFields({ fields, questions }: VenueFieldsProps) {
  const [phone] = useField(fields.phone);
  const [answers, write] = useField(fields.answers);
  // Only shows a complaint while typing; the number stays in the form as it was entered.
  const isRefused = phone.trim() !== '' && !normalizeIndianMobile(phone);
  // Questions without a name are skipped, as the name keys both the input and its answer. An
  // answer is merged into what `read()` gives at that moment, not into `answers` of the last
  // render, so a change made in between isn't overwritten.
  return (
    <>
      <FormField
        required
        label="Venue name"
        placeholder="e.g. National Sports Complex"
        autoCapitalize="words"
        field={fields.venue}
      />
      <FormField label="Court/Arena details" placeholder="e.g. Court 1, 2, Main Arena" field={fields.courts} />
      <FormField
        required
        label="Full address"
        placeholder="Enter complete location details..."
        autoCapitalize="words"
        lines={3}
        field={fields.address}
      />
      <FormField
        label="Organizer contact name"
        placeholder="e.g. Academy front desk"
        autoCapitalize="words"
        field={fields.organizer}
      />
      <FormField
        label="Organizer phone"
        placeholder="e.g. +91 98765 43210"
        inputMode="tel"
        hint="Optional for drafts · required to publish"
        complaint={isRefused ? 'Enter a valid Indian mobile number.' : undefined}
        field={fields.phone}
      />
      {questions
        .filter(({ name }) => name)
        .map((question) => (
          <QuestionInput
            key={question.name}
            field={entryQuestionOf(question)}
            value={lookUp(answers, question.name)}
            onChange={(answer) => write({ ...fields.answers.read(), [question.name]: answer })}
          />
        ))}
    </>
  );
}

/**
 * A question counts as required unless `required` is exactly false, so leaving it out means yes.
 * Types other than the two selects become text.
 */
function entryQuestionOf({ name, label, type, options, required }: CreationField): EntryQuestion {
  // Missing options count as none, and those that aren't strings are dropped: `['A', 3, 'B']`
  // becomes `['A', 'B']`. A multi-select left with none asks for comma separated values.
  const choices = (options ?? []).filter((option) => typeof option === 'string');
  return {
    name,
    label: label || titleCase(name),
    type: type === 'select' || type === 'multi_select' ? type : 'text',
    options: choices,
    required: required !== false,
    help_text: type === 'multi_select' && choices.length === 0 ? 'Comma separated values' : undefined,
  };
}
