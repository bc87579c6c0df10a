/*
 * Gives the wizard the academy's background picture along with ways to replace and remove it.
 * Picking uploads at once and puts the returned reference in the form field, while removing only
 * empties that field. Either way the academy itself changes with the next save.
 */
import { useState } from 'react';

import { academyApi } from '@/core/api/academyApi';
import { phoneErrorText } from '@/core/api/errorText';
import { resolveMediaUrl } from '@/core/config';
import { useField } from '@/core/data/useFields';
import { pickImageForUpload } from '@/core/device/imagePicker';
import { imageUpload } from '@/core/device/pickedImage';
import { showAlert } from '@/platform/alertDialog';

import { type AcademyEditing } from './AcademyWizard';

/** The picture behind the academy's name. A new one is uploaded at once, and belongs to the academy with the next save. */
export function useBackgroundImage(academyId: string, accessToken: string, { fields, say }: AcademyEditing) {
  const [isUploading, setIsUploading] = useState(false);
  const [reference, setReference] = useField(fields.backgroundImageUrl);

  // The field is written last, so a closed picker or a failed upload leaves the former picture in
  // place.
  const replace = async () => {
    const image = await pickImageForUpload({ aspect: [16, 9], quality: 0.88 });
    if (!image) return;
    const answer = await academyApi.uploadBackgroundImage(academyId, imageUpload(image), accessToken);
    setReference(answer.background_image_url ?? '');
  };

  return {
    source: resolveMediaUrl(reference),
    isUploading,

    pick: async () => {
      say();
      setIsUploading(true);
      // The failure is caught here and turned into the message, so the flag below is reset in
      // either case.
      await replace().catch((reason) => say(phoneErrorText(reason, 'Unable to upload background image.')));
      setIsUploading(false);
    },

    remove: () =>
      showAlert(
        'Remove background image?',
        'The background image will be removed when you save your changes. You can upload a new one later.',
        [
          { text: 'Cancel', style: 'cancel' },
          {
            text: 'Remove',
            style: 'destructive',
            // Runs only after the owner agrees. The emptied field differs from the stored
            // reference, which `toAcademyChanges` sends as null.
            onPress: () => {
              say();
              setReference('');
            },
          },
        ],
      ),
  };
}
