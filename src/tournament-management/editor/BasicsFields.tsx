/*
 * Renders the name, description, cover, sport, game format and structure of a tournament, and
 * writes what is entered into the shared form fields. The caller settles which sport and type
 * count as chosen and hands them in as `game`; the rows mark those, not the raw ids of the form. A
 * new sport or format resets the choices that hang on it.
 */
import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { type CatalogSport, type TournamentFormat } from '@/core/api/records/tournament';
import { type Fields, useField } from '@/core/data/useFields';
import { titleCase } from '@/core/format';
import { type Choice, ChoiceRow } from '@/ui/form/ChoiceRow';
import { FieldLabel } from '@/ui/form/FieldLabel';
import { FormField } from '@/ui/form/FormField';
import { colors, spacing } from '@/ui/theme/theme';

import { CoverField } from './CoverField';
import { type gameOf } from './gameFormats';
import { type TournamentForm } from './tournamentForm';

/**
 * `satisfies` checks the values against the API's type but keeps their literal union, which the
 * structure field is then written with.
 */
const structures = (
  ['knockout', 'round_robin', 'league', 'group_stage_plus_knockout'] satisfies TournamentFormat[]
).map((value) => ({ value, label: titleCase(value) }));

const choiceOf = ({ id, name }: { id: string; name: string }) => ({ value: id, label: name });

type BasicsFieldsProps = {
  fields: Fields<TournamentForm>;
  sports: CatalogSport[];
  game: ReturnType<typeof gameOf>;
  /** The sports are on their way. */
  isLoading: boolean;
  storedCover: string | undefined;
  complain: (reason: string) => void;
};

export function BasicsFields({ fields, sports, game, isLoading, storedCover, complain }: BasicsFieldsProps) {
  const [structure, chooseStructure] = useField(fields.structure);
  const { sport, type } = game;
  // Until a sport is settled, the game format row has no choices.
  const types = sport?.tournament_types ?? [];

  /** Another game has its own divisions. */
  const chooseType = (id: string) => {
    // Without this return, pressing the chosen format again would reset the division.
    if (id === type?.id) return;
    fields.type.write(id);
    fields.division.write('');
  };
  const chooseSport = (id: string) => {
    // A format belongs to one sport, so going from sport A to B resets format and division, while
    // pressing A again leaves both.
    if (id === sport?.id) return;
    fields.sport.write(id);
    fields.type.write('');
    fields.division.write('');
  };

  return (
    <>
      <FormField
        required
        label="Tournament name"
        placeholder="e.g. Summer Slam 2024"
        autoCapitalize="words"
        field={fields.name}
      />
      <FormField
        label="Description"
        placeholder="Brief overview of the event..."
        autoCapitalize="sentences"
        lines={4}
        field={fields.description}
      />
      <CoverField field={fields.cover} stored={storedCover} complain={complain} />
      <RowField label="Sport" choices={sports.map(choiceOf)} chosen={sport?.id} onChoose={chooseSport} />
      {isLoading && !sport && <ActivityIndicator color={colors.lime} />}
      <RowField label="Game format" choices={types.map(choiceOf)} chosen={type?.id} onChoose={chooseType} />
      <RowField label="Tournament structure" choices={structures} chosen={structure} onChoose={chooseStructure} />
    </>
  );
}

type RowFieldProps<Value> = {
  label: string;
  choices: Choice<Value>[];
  chosen: Value | undefined;
  onChoose: (value: Value) => void;
};

/**
 * Generic, so that the structure row keeps its union while sports and formats use plain ids. The
 * comma in `<Value,>` tells a type parameter from a JSX tag.
 */
const RowField = <Value,>({ label, ...row }: RowFieldProps<Value>) => (
  <View role="group" aria-label={label} style={styles.field}>
    <FieldLabel required>{label}</FieldLabel>
    <ChoiceRow compact {...row} />
  </View>
);

const styles = StyleSheet.create({ field: { gap: spacing.sm } });
