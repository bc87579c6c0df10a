/*
 * Draws the inputs for a coach's title, sports, age groups, skill levels, bio and philosophy, each
 * bound to the profile form. The text inputs hand their field straight to FormField, and the age
 * groups and skill levels are written back through their own setters. The two sport inputs work
 * differently: each passes its choice through a function that returns both sport values together,
 * and the result goes to change, so that the main sport stays among the coached ones.
 */
import { type Form, useField } from '@/core/data/useFields';
import { ChoiceGrid } from '@/ui/form/ChoiceGrid';
import { FormField } from '@/ui/form/FormField';

import { COACH_AGE_GROUPS, COACH_SKILL_LEVELS, COACH_SPORT_OPTIONS } from './coachOptions';
import { choosePrimarySport, chooseSports, type CoachProfileForm } from './coachProfileForm';
import { DropdownSelector } from './DropdownSelector';
import { Selector, type SelectorProps } from './Selector';

type ProfessionalFieldsProps = { form: Pick<Form<CoachProfileForm>, 'fields' | 'change'> };

export function ProfessionalFields({ form: { fields, change } }: ProfessionalFieldsProps) {
  // Both sport fields are read without their setters, since setting one alone could leave the
  // other behind. With 'Tennis' as the main sport, leaving only 'Hockey' chosen has to make
  // 'Hockey' the main sport as well.
  const [primarySport] = useField(fields.primary_sport);
  const [sports] = useField(fields.sports);
  const [ageGroups, setAgeGroups] = useField(fields.age_groups);
  const [skillLevels, setSkillLevels] = useField(fields.skill_levels);
  return (
    <>
      <FormField
        label="Coaching title"
        icon="badge-account-outline"
        placeholder="Football Coach, Fitness Coach"
        field={fields.title}
      />
      <DropdownSelector
        label="Primary sport"
        icon="star-outline"
        options={COACH_SPORT_OPTIONS}
        value={primarySport}
        onChange={(sport) => change(choosePrimarySport(sport, sports))}
      />
      <ChipSelector
        label="Sports coached"
        icon="run-fast"
        options={COACH_SPORT_OPTIONS}
        selectedValues={sports}
        onChange={(chosen) => change(chooseSports(chosen, primarySport))}
      />
      <ChipSelector
        label="Age groups coached"
        icon="account-child-outline"
        options={COACH_AGE_GROUPS}
        selectedValues={ageGroups}
        onChange={setAgeGroups}
      />
      <ChipSelector
        label="Skill levels coached"
        icon="chart-line"
        options={COACH_SKILL_LEVELS}
        selectedValues={skillLevels}
        onChange={setSkillLevels}
      />
      <FormField
        label="Coach bio"
        icon="text-box-outline"
        lines={4}
        placeholder="Write a short public introduction."
        field={fields.bio}
      />
      <FormField
        label="Coaching philosophy"
        icon="lightbulb-on-outline"
        lines={4}
        placeholder="How do you train and develop players?"
        field={fields.philosophy}
      />
    </>
  );
}

/**
 * Besides the options, the values and the handler this leaves just the label and the icon, which
 * is what Selector takes.
 */
type ChipSelectorProps = SelectorProps & { selectedValues: string[]; onChange: (values: string[]) => void };

/** Any number of a few options, all of them in sight. */
const ChipSelector = ({ options, selectedValues, onChange, ...label }: ChipSelectorProps) => (
  <Selector {...label}>
    <ChoiceGrid choices={options} chosen={selectedValues} onChange={onChange} />
  </Selector>
);
