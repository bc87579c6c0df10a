import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { readCopiedText } from '@/platform/clipboard';
import { Button } from '@/ui/button/Button';
import { IconButton } from '@/ui/button/IconButton';
import { Card } from '@/ui/card/Card';
import { FormCard } from '@/ui/form/FormCard';
import { FormField } from '@/ui/form/FormField';
import { BodyText } from '@/ui/text/BodyText';
import { HeadingText } from '@/ui/text/HeadingText';
import { colors } from '@/ui/theme/theme';

type ClaimTokenProps = {
  /** The last one that was reviewed. */
  token: string;
  isLoading: boolean;
  onReview: (token: string) => void;
};

/** For who opens the app without the link, and copies the token from the mail. */
export function ClaimToken({ token, isLoading, onReview }: ClaimTokenProps) {
  const [text, setText] = useState(token);
  const wanted = text.trim();
  const paste = async () => {
    const copied = (await readCopiedText().catch(() => '')).trim();
    if (copied) setText(copied);
  };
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
        <FormField
          label="SECURE INVITATION TOKEN"
          icon="key-outline"
          placeholder="Paste token from your email"
          autoCapitalize="none"
          autoCorrect={false}
          autoComplete="off"
          value={text}
          onChangeText={setText}
          rightSlot={
            <IconButton
              icon="content-paste"
              size={20}
              color={colors.lime}
              label="Paste invitation token"
              onPress={() => void paste()}
              style={styles.paste}
            />
          }
        />
        <Button icon="arrow-right" disabled={!wanted} loading={isLoading} onPress={review}>
          REVIEW INVITATION
        </Button>
      </FormCard>
    </>
  );
}

const styles = StyleSheet.create({ paste: { margin: 4 } });
