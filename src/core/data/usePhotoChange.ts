import { type ImagePickerSource } from '@/core/device/imagePickerErrors';
import { type PickedImageUpload } from '@/core/device/pickedImage';
import { pickOrExplain, pickProfilePhoto } from '@/core/device/pickPhoto';
import { showAlert } from '@/platform/alertDialog';

import { type ActionOptions, useAction } from './useAction';

type Change<Args extends unknown[]> = ActionOptions<Args, void> & { change: (...args: Args) => Promise<void> };

/**
 * Replaces or deletes the photo of a person, one change at a time: what `ProfilePhotoActionSheet` offers. A change is
 * for whom the screen showed when it was chosen.
 */
export function usePhotoChange(replacement: Change<[PickedImageUpload]>, deletion: Change<[]>) {
  const replace = useAction(replacement.change, replacement);
  const remove = useAction(deletion.change, deletion);
  const isBusy = replace.isRunning || remove.isRunning;

  const forgetError = () => {
    replace.say();
    remove.say();
  };

  const pick = async (source: ImagePickerSource) => {
    if (isBusy) {
      showAlert('Photo update in progress', 'Please wait for the current photo update to finish.');
      return undefined;
    }
    forgetError();
    return pickProfilePhoto(source);
  };
  const choose = async (source: ImagePickerSource) => {
    const image = await pickOrExplain(pick, source, () => void choose(source));
    if (image) await replace.run(image);
  };

  return {
    isBusy,
    error: replace.error ?? remove.error,
    forgetError,
    /** Both steps of a change, for who does something else between them. */
    pick,
    replace: replace.run,
    take: () => void choose('camera'),
    choose: () => void choose('library'),
    remove: () => {
      if (isBusy) return;
      forgetError();
      void remove.run();
    },
  };
}
