/*
 * Lets the user choose the kind of bank proof and take or pick a photo of it. Both values belong
 * to the fields handed in by the form, while only the busy flag is kept here. The chosen kind sets
 * the crop ratio and the hint, so a photo is valid only for the kind it was picked under. Changing
 * the kind removes the photo, and a picture that arrives after such a change is dropped.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { type VerificationDocumentType } from '@/core/api/records/payoutAccount';
import { type Field, useField } from '@/core/data/useFields';
import { pickImageForUpload } from '@/core/device/imagePicker';
import { type ImagePickerSource } from '@/core/device/imagePickerErrors';
import { type PickedImageUpload } from '@/core/device/pickedImage';
import { pickOrExplain } from '@/core/device/pickPhoto';
import { Button } from '@/ui/button/Button';
import { ButtonRow } from '@/ui/button/ButtonRow';
import { ItemRow } from '@/ui/card/ItemRow';
import { ChipField } from '@/ui/form/ChipField';
import { Picture } from '@/ui/picture/Picture';
import { Icon } from '@/ui/text/Icon';
import { colors, radius, spacing } from '@/ui/theme/theme';

/**
 * The aspect is width to height and goes to the picker for cropping; help is the hint below the
 * choices.
 */
type DocumentKind = { value: VerificationDocumentType; label: string; aspect: [number, number]; help: string };

/**
 * Doubles as the list of choices. The first entry also serves as the fallback for a type that
 * isn't listed, so the list must not become empty.
 */
const kinds: DocumentKind[] = [
  {
    value: 'cancelled_cheque',
    label: 'Cancelled cheque',
    aspect: [16, 9],
    help: 'The account holder name, account ending and IFSC must be clearly readable.',
  },
  {
    value: 'bank_statement',
    label: 'Bank statement',
    aspect: [3, 4],
    help: 'Use a clear statement issued within the last three months. You may cover transaction amounts, but the holder name, account ending and IFSC must remain visible.',
  },
];

type ProofFieldProps = { type: Field<VerificationDocumentType>; proof: Field<PickedImageUpload | undefined> };

/** A photo of what shows whose account it is. */
export function ProofField({ type, proof }: ProofFieldProps) {
  // This is the kind at the time of rendering. A pick that is under way keeps it, while
  // type.read() is asked again at the end. If a cheque is being cropped to 16:9 and the user
  // switches to the statement, the two differ and the image is not taken.
  const [chosen, choose] = useField(type);
  const [photo, take] = useField(proof);
  const [isPicking, setIsPicking] = useState(false);
  const { aspect, help } = kinds.find(({ value }) => value === chosen) ?? kinds[0]!;

  const pick = async (source: ImagePickerSource) => {
    // Keeps a second picker from being opened by a press while one is running.
    if (isPicking) return;
    setIsPicking(true);
    // The last argument starts the same pick again from the same source. Without an image, as
    // after cancelling, the earlier photo stays in the form.
    const image = await pickOrExplain(
      () => pickImageForUpload({ aspect, quality: 0.88, source }),
      source,
      () => void pick(source),
    );
    // The buttons stay disabled until the picking has come to its end.
    setIsPicking(false);
    // It was cropped for the kind of document that was chosen then.
    if (image && type.read() === chosen) take(image);
  };

  return (
    <View style={styles.field}>
      <ChipField
        label="Verification document"
        choices={kinds}
        chosen={chosen}
        hint={help}
        onChoose={(value) => {
          // Both fields change together: a photo cropped to 16:9 must not be submitted as a
          // statement, which is cropped to 3:4.
          choose(value);
          take(undefined);
        }}
      />
      {photo && (
        <ItemRow
          lead={
            <View style={styles.preview}>
              <Picture source={photo.uri} isPrivate />
            </View>
          }
          title={photo.fileName}
          subtitle="Ready to upload securely"
        >
          <Icon name="check-circle" size={22} color={colors.lime} />
        </ItemRow>
      )}
      <ButtonRow>
        <Button small tone="outline" icon="camera-outline" disabled={isPicking} onPress={() => void pick('camera')}>
          Take photo
        </Button>
        <Button small tone="outline" icon="image-outline" disabled={isPicking} onPress={() => void pick('library')}>
          Choose photo
        </Button>
      </ButtonRow>
    </View>
  );
}

/**
 * The preview has one size for both kinds of document; hiding the overflow lets the rounded
 * corners clip the picture.
 */
const styles = StyleSheet.create({
  field: { gap: spacing.md },
  preview: { width: 64, height: 48, borderRadius: radius.sm, overflow: 'hidden' },
});
