import { type EntryDetails } from '@/core/api/records/tournament';
import { type Field, useField } from '@/core/data/useFields';
import { type EntryQuestion } from '@/core/domain/entryQuestions';
import { lookUp } from '@/core/lookUp';
import { QuestionInput } from '@/tournaments/shared/QuestionInput';
import { HeadingText } from '@/ui/text/HeadingText';

type EntryDetailFieldsProps = { questions: EntryQuestion[]; answers: Field<EntryDetails> };

/** What a tournament wants to know of an entry, beyond its players. */
export function EntryDetailFields({ questions, answers }: EntryDetailFieldsProps) {
  const [given, write] = useField(answers);
  return (
    <>
      <HeadingText look="sectionTitle">Entry Details</HeadingText>
      {questions.map((field) => (
        <QuestionInput
          key={field.name}
          field={field}
          value={lookUp(given, field.name)}
          onChange={(value) => write({ ...answers.read(), [field.name]: value })}
        />
      ))}
    </>
  );
}
