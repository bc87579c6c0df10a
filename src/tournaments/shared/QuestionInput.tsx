import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { type EntryDetails } from '@/core/api/records/tournament';
import { type EntryQuestion } from '@/core/domain/entryQuestions';
import { CheckRow } from '@/ui/form/CheckRow';
import { ChipField } from '@/ui/form/ChipField';
import { ChoiceGrid } from '@/ui/form/ChoiceGrid';
import { FieldLabel } from '@/ui/form/FieldLabel';
import { FormField } from '@/ui/form/FormField';
import { Text } from '@/ui/text/Text';
import { spacing } from '@/ui/theme/theme';

import { splitCommaValues } from './splitCommaValues';

type Answer = EntryDetails[string];
type InputProps = { field: EntryQuestion; value: unknown; onChange: (value: Answer) => void };

/** A question whose type is none of these is answered by a text, and so is a choice without options. */
export function QuestionInput({ field, value, onChange }: InputProps) {
  const { label, type, options, required, help_text: help } = field;
  if (type === 'boolean') {
    const title = required ? `${label} *` : label;
    return (
      <CheckRow title={help && title} checked={value === true} onChange={onChange}>
        {help ?? title}
      </CheckRow>
    );
  }
  const choices = options.map((option) => ({ value: option, label: option }));
  if (type === 'select' && choices.length > 0) {
    return (
      <ChipField
        {...{ label, required, choices }}
        hint={help}
        chosen={typeof value === 'string' ? value : undefined}
        onChoose={onChange}
      />
    );
  }
  if (type === 'multi_select') {
    const chosen = Array.isArray(value) ? value.filter((part) => typeof part === 'string') : [];
    if (choices.length === 0) return <ListInput {...{ field, onChange }} value={chosen} />;
    return (
      <View role="group" aria-label={label} style={styles.field}>
        <FieldLabel required={required}>{label}</FieldLabel>
        <ChoiceGrid choices={choices} chosen={chosen} onChange={onChange} />
        {help && <Text look="caption">{help}</Text>}
      </View>
    );
  }
  return <TextAnswer field={field} value={typeof value === 'string' ? value : ''} onChange={onChange} />;
}

type TextAnswerProps = { field: EntryQuestion; value: string; onChange: (text: string) => void };

const TextAnswer = ({ field: { label, required, help_text }, value, onChange }: TextAnswerProps) => (
  <FormField
    label={label}
    required={required}
    placeholder={help_text || label}
    autoCapitalize="words"
    value={value}
    onChangeText={onChange}
  />
);

type ListInputProps = { field: EntryQuestion; value: string[]; onChange: (parts: string[]) => void };

/** Answers with commas between them. What was typed stays as it is, also a comma at its end. */
function ListInput({ field, value, onChange }: ListInputProps) {
  const [latest, setText] = useState('');
  const text = splitCommaValues(latest).join() === value.join() ? latest : value.join(', ');
  const answer = (typed: string) => {
    setText(typed);
    onChange(splitCommaValues(typed));
  };
  return <TextAnswer field={field} value={text} onChange={answer} />;
}

const styles = StyleSheet.create({ field: { gap: spacing.sm } });
