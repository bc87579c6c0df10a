import { useAction } from '@/core/data/useAction';
import { type Field, useField } from '@/core/data/useFields';
import { readCopiedText } from '@/platform/clipboard';
import { Button } from '@/ui/button/Button';
import { IconButton } from '@/ui/button/IconButton';
import { FormCard } from '@/ui/form/FormCard';
import { FormError } from '@/ui/form/FormError';
import { FormField } from '@/ui/form/FormField';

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
  const paste = useAction(readCopiedText, {
    failure: '',
    failsQuietly: true,
    onDone: (copied) => copied.trim() && field.write(copied.trim()),
  });
  return (
    <FormCard onSubmit={typed ? review : undefined}>
      <FormField
        label="INVITATION TOKEN"
        icon="key-outline"
        placeholder="Paste secure invitation token"
        autoCapitalize="none"
        autoCorrect={false}
        autoComplete="one-time-code"
        field={field}
        rightSlot={<IconButton icon="content-paste" label="Paste token" onPress={paste.run} />}
      />
      <FormError>{isAsked ? preview.error : undefined}</FormError>
      <Button icon="arrow-right" disabled={!typed} loading={isAsked && preview.isLoading} onPress={review}>
        REVIEW INVITATION
      </Button>
    </FormCard>
  );
}
