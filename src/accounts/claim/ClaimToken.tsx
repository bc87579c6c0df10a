/*
 * Shows a form with one field for an invitation token and hands the trimmed text to onReview. The
 * field starts from the token prop, and the same callback serves the submit of the form and the
 * button. No request is made here: the caller makes it and reports it through isLoading.
 */
import { useField, useFields } from '@/core/data/useFields';
import { Button } from '@/ui/button/Button';
import { Card } from '@/ui/card/Card';
import { FormCard } from '@/ui/form/FormCard';
import { TokenField } from '@/ui/form/TokenField';
import { BodyText } from '@/ui/text/BodyText';
import { HeadingText } from '@/ui/text/HeadingText';

type ClaimTokenProps = {
  /** The last one that was reviewed. */
  token: string;
  isLoading: boolean;
  onReview: (token: string) => void;
};

/** For who opens the app without the link, and copies the token from the mail. */
export function ClaimToken({ token, isLoading, onReview }: ClaimTokenProps) {
  const { fields } = useFields({ token });
  const [text] = useField(fields.token);
  // Spaces around a pasted token are dropped, so text of spaces alone counts as empty and turns
  // off both the submit and the button.
  const wanted = text.trim();
  const review = () => onReview(wanted);
  return (
    <>
      <Card tone="forest">
        <HeadingText>Take control of your existing player profile</HeadingText>
        <BodyText>
          Verify the invitation sent by your guardian or Kevrando Support. Your existing activity stays attached to the
          same player profile.
        </BodyText>
      </Card>
      <FormCard onSubmit={wanted && !isLoading ? review : undefined}>
        <TokenField
          label="SECURE INVITATION TOKEN"
          placeholder="Paste token from your email"
          pasteLabel="Paste invitation token"
          field={fields.token}
        />
        <Button icon="arrow-right" disabled={!wanted} loading={isLoading} onPress={review}>
          REVIEW INVITATION
        </Button>
      </FormCard>
    </>
  );
}
