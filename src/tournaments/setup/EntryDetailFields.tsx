import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { type EntryDetails } from '@/core/api/records/tournament';
import { type Field, useField } from '@/core/data/useFields';
import { lookUp } from '@/core/lookUp';
import { CheckRow } from '@/ui/form/CheckRow';
import { ChipField } from '@/ui/form/ChipField';
import { ChoiceGrid } from '@/ui/form/ChoiceGrid';
import { FieldLabel } from '@/ui/form/FieldLabel';
import { FormField } from '@/ui/form/FormField';
import { HeadingText } from '@/ui/text/HeadingText';
import { Text } from '@/ui/text/Text';
import { spacing } from '@/ui/theme/theme';

import { type EntryQuestion, splitCommaValues } from './registrationFields';

type EntryDetailFieldsProps = { questions: EntryQuestion[]; answers: Field<EntryDetails> };

/** What a tournament wants to know of an entry, beyond its players. */
export function EntryDetailFields({ questions, answers }: EntryDetailFieldsProps) {
  const [given, write] = useField(answers);
  return (
    <>
      <HeadingText look="sectionTitle">Entry Details</HeadingText>
      {questions.map((field) => (
        <RegistrationFieldInput
          key={field.name}
          field={field}
          value={lookUp(given, field.name)}
          onChange={(value) => write({ ...answers.read(), [field.name]: value })}
        />
      ))}
    </>
  );
}

type Answer = EntryDetails[string];
type InputProps = { field: EntryQuestion; value: Answer | undefined; onChange: (value: Answer) => void };

/** A question whose type is none of these is answered by a text, and so is a choice without options. */
function RegistrationFieldInput({ field, value, onChange }: InputProps) {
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
    return <ChipField {...{ label, required, choices }} hint={help} chosen={value} onChoose={onChange} />;
  }
  if (type === 'multi_select') {
    const chosen = Array.isArray(value) ? value : [];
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
  const [text, setText] = useState(value.join(', '));
  const answer = (typed: string) => {
    setText(typed);
    onChange(splitCommaValues(typed));
  };
  return <TextAnswer field={field} value={text} onChange={answer} />;
}

const styles = StyleSheet.create({ field: { gap: spacing.sm } });
