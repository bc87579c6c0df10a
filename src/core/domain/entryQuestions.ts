import { type EntryDetails, type RegistrationField, type Tournament } from '@/core/api/records/tournament';
import { titleCase } from '@/core/format';
import { lookUp } from '@/core/lookUp';

/** What a tournament asks, ready to be shown. */
export type EntryQuestion = Pick<RegistrationField, 'name' | 'help_text'> & {
  label: string;
  /** Text, unless it is one of those that need an input of their own. */
  type: string;
  options: string[];
  required: boolean;
};

/** Questions whose options are the organiser's, by the setting that holds them. */
const organisersOptions: Partial<Record<string, string>> = {
  weight_class: 'weight_classes',
  belt_level: 'belt_levels',
};

const textIn = (value: unknown) => (typeof value === 'string' ? value : undefined);
const textsIn = (value: unknown) =>
  Array.isArray(value) ? [...new Set(value.filter((item): item is string => Boolean(textIn(item)?.trim())))] : [];

/** In their order. Whatever can't be asked is left out, and so is what the screen knows already. */
export function getRegistrationFields({ eligibility_rules_json, venue_details_json }: Tournament): EntryQuestion[] {
  const fields: unknown = eligibility_rules_json?.registration_fields;
  if (!Array.isArray(fields)) return [];
  return fields.flatMap((field: unknown) => {
    const { name, label, type, options, required, help_text } = Object(field) as Record<string, unknown>;
    if (typeof name !== 'string' || !name || isAnsweredElsewhere(name, textIn(type))) return [];
    const setting = lookUp(organisersOptions, name);
    const offered = textsIn(setting && venue_details_json?.[setting]);
    return {
      name,
      label: textIn(label) || titleCase(name),
      type: textIn(type) ?? 'text',
      options: offered.length > 0 ? offered : textsIn(options),
      required: Boolean(required),
      help_text: textIn(help_text)?.trim() || undefined,
    };
  });
}

/** The team's name and its players have their own places. */
const isAnsweredElsewhere = (name: string, type = '') =>
  name === 'team_name' ||
  ['player_profile', 'player_profile_invite', 'player_profile_invites'].includes(type.trim().toLowerCase());

/** What isn't ticked is no answer. */
function isMissingFieldValue(value: EntryDetails[string] | undefined) {
  if (typeof value === 'string') return value.trim() === '';
  return Array.isArray(value) ? value.length === 0 : !value;
}

/** An organiser may have changed the choices since one was made. */
const isOffered = ({ type, options }: EntryQuestion, answer: EntryDetails[string] | undefined) =>
  options.length === 0 ||
  !['select', 'multi_select'].includes(type) ||
  [answer].flat().every((choice) => options.includes(String(choice)));

export const areRegistrationFieldsComplete = (fields: EntryQuestion[], answers: EntryDetails) =>
  fields.every((field) => {
    const answer = lookUp(answers, field.name);
    return !field.required || (!isMissingFieldValue(answer) && isOffered(field, answer));
  });

/** What is sent: nothing at all when nothing was answered. */
export function compactRegistrationDetails(answers: EntryDetails): EntryDetails | undefined {
  const given = Object.entries(answers).filter(([, answer]) => !isMissingFieldValue(answer));
  return given.length > 0 ? Object.fromEntries(given) : undefined;
}
