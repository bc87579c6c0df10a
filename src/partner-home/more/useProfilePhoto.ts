/*
 * Gives a screen the presses that take, choose or remove a profile photo, with one busy flag and
 * one error for all of them. A new photo goes from the picker to the upload, and the backend's
 * answer goes to `onChanged`. Failures of the picker end in an alert that can start over, those of
 * the backend in `error`.
 */
import { authApi } from '@/core/api/authApi';
import { type Account } from '@/core/api/records/account';
import { useAction } from '@/core/data/useAction';
import { pickImageForUpload } from '@/core/device/imagePicker';
import { type ImagePickerSource } from '@/core/device/imagePickerErrors';
import { imageUpload, type PickedImageUpload } from '@/core/device/pickedImage';
import { showImagePickerError } from '@/core/device/showImagePickerError';
import { showAlert } from '@/platform/alertDialog';

/** The panel of the picker may still be closing, and would take an alert with it. */
const PICKER_CLOSES_IN = 250;

/** Changes the photo of the login, and hands on the account as it is then. One change at a time. */
export function useProfilePhoto(accessToken: string, onChanged: (account: Account) => void) {
  const upload = useAction(
    async (image: PickedImageUpload) => onChanged(await authApi.uploadProfileImage(imageUpload(image), accessToken)),
    { failure: 'Unable to upload profile image.' },
  );
  const removal = useAction(async () => onChanged(await authApi.deleteProfileImage(accessToken)), {
    failure: 'Unable to delete profile image.',
  });
  const isBusy = upload.isRunning || removal.isRunning;

  // Clears both, because `error` prefers the upload's message: an old one would hide why a later
  // removal failed.
  const forgetError = () => {
    upload.say();
    removal.say();
  };

  const replace = async (source: ImagePickerSource) => {
    if (isBusy) {
      showAlert('Photo update in progress', 'Please wait for the current photo update to finish.');
      return;
    }
    forgetError();
    try {
      const image = await pickImageForUpload({ aspect: [1, 1], quality: 0.86, source });
      // Without an image nothing is sent, and the photo stays as it is.
      if (image) await upload.run(image);
    } catch (failure) {
      // Trying again goes through `replace` with the same source, so the busy check and the
      // clearing of errors apply once more.
      setTimeout(() => showImagePickerError(failure, source, () => void replace(source)), PICKER_CLOSES_IN);
    }
  };

  return {
    isBusy,
    error: upload.error ?? removal.error,
    forgetError,
    take: () => void replace('camera'),
    choose: () => void replace('library'),
    remove: () => {
      if (isBusy) return;
      forgetError();
      void removal.run();
    },
  };
}
