import { pickImageForUpload } from './imagePicker';
import { type ImagePickerSource } from './imagePickerErrors';
import { showImagePickerError } from './showImagePickerError';

/** The panel of the picker may still be closing, and would take an alert with it. */
const PICKER_CLOSES_IN = 250;

/** A square photo of a person, with its content. */
export const pickProfilePhoto = (source: ImagePickerSource) => pickImageForUpload({ aspect: [1, 1], source });

/**
 * Lets the user pick a photo, and tells why that failed. Answers nothing when none was picked. `retry` does again all
 * that belongs to the pick:
 *
 *     const choose = async (source: ImagePickerSource) => {
 *       const image = await pickOrExplain(pickProfilePhoto, source, () => void choose(source));
 */
export async function pickOrExplain<Image>(
  pick: (source: ImagePickerSource) => Promise<Image | undefined>,
  source: ImagePickerSource,
  retry: () => void,
) {
  try {
    return await pick(source);
  } catch (failure) {
    setTimeout(() => showImagePickerError(failure, source, retry), PICKER_CLOSES_IN);
    return undefined;
  }
}
