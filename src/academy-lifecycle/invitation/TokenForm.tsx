import { type Field, useField } from '@/core/data/useFields';
import { Button } from '@/ui/button/Button';
import { FormCard } from '@/ui/form/FormCard';
import { FormError } from '@/ui/form/FormError';
import { TokenField } from '@/ui/form/TokenField';

type TokenFormProps = {
  field: Field<string>;
  /** The token that was looked up last, and how that goes. */
  asked: string;
  preview: { isLoading: boolean; error?: string; reload: () => Promise<unknown> };
  onAsk: (token: string) => void;
};

/** For the token of the invitation's mail. */
export function TokenForm({ field, asked, preview, onAsk }: TokenFormProps) {
  const [entered] = useField(field);
  const typed = entered.trim();
  const isAsked = typed !== '' && typed === asked;
  const review = () => (isAsked ? void preview.reload() : onAsk(typed));
  return (
    <FormCard onSubmit={typed ? review : undefined}>
      <TokenField
        label="INVITATION TOKEN"
        placeholder="Paste secure invitation token"
        pasteLabel="Paste token"
        field={field}
      />
      <FormError>{isAsked ? preview.error : undefined}</FormError>
      <Button icon="arrow-right" disabled={!typed} loading={isAsked && preview.isLoading} onPress={review}>
        REVIEW INVITATION
      </Button>
    </FormCard>
  );
}
