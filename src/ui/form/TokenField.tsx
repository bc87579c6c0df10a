import { StyleSheet } from 'react-native';

import { useAction } from '@/core/data/useAction';
import { type Field } from '@/core/data/useFields';
import { readCopiedText } from '@/platform/clipboard';
import { IconButton } from '@/ui/button/IconButton';
import { colors } from '@/ui/theme/theme';

import { FormField, type FormFieldProps } from './FormField';

type TokenFieldProps = FormFieldProps & { field: Field<string>; pasteLabel: string };

/** For the token of an invitation, which most copy from a mail or a message. */
export function TokenField({ pasteLabel, field, ...props }: TokenFieldProps) {
  const paste = useAction(readCopiedText, {
    failure: '',
    failsQuietly: true,
    onDone: (copied) => copied.trim() && field.write(copied.trim()),
  });
  return (
    <FormField
      icon="key-outline"
      autoCapitalize="none"
      autoCorrect={false}
      autoComplete="one-time-code"
      {...props}
      field={field}
      rightSlot={
        <IconButton
          icon="content-paste"
          size={20}
          color={colors.lime}
          label={pasteLabel}
          onPress={paste.run}
          style={styles.paste}
        />
      }
    />
  );
}

const styles = StyleSheet.create({ paste: { margin: 4 } });
