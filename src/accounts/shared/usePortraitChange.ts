/*
 * Joins the two ways to change a portrait, replacing and removing, with the texts for their
 * success and failure. Only replacing passes `explain`.
 */
import { phoneErrorText } from '@/core/api/errorText';
import { usePhotoChange } from '@/core/data/usePhotoChange';
import { type PickedImageUpload } from '@/core/device/pickedImage';
import { type useTopAlert } from '@/ui/overlay/useTopAlert';

/** Changes the photo of a person, and tells by the top alert how that ended. */
export const usePortraitChange = (
  replace: (image: PickedImageUpload) => Promise<void>,
  remove: () => Promise<void>,
  { show, showError }: ReturnType<typeof useTopAlert>,
) =>
  usePhotoChange(
    {
      change: replace,
      failure: 'Unable to update profile photo.',
      explain: phoneErrorText,
      onFailure: showError,
      // Runs after `replace`, whose promise carries no value, so the text is fixed.
      onDone: () => show('Profile photo updated.'),
    },
    {
      change: remove,
      failure: 'Unable to delete profile photo.',
      onFailure: showError,
      // Success goes through `show`, failure through `showError`, as above.
      onDone: () => show('Profile photo deleted.'),
    },
  );
