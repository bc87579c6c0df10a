/*
 * Stands in for the phone's camera and library with a file field. The simulated phone's settings
 * can make a pick fail before the field opens; otherwise the chosen file is cropped and encoded
 * anew, stored as a file of the phone and described by its new address.
 */
import { cropFrame } from './cropFrame';
import { readAsBase64 } from './files';
import { type ImageOptions, type ImageSource, type PickedImage } from './images';
import { newFile } from './newFile';
import { readPermission, requestPermission } from './simulatedPermission';
import { phone } from './simulatedPhone';

export const imagePermission = (source: ImageSource) => readPermission(`${source}Permission`);
export const requestImagePermission = (source: ImageSource) => requestPermission(`${source}Permission`);

export async function pickImage(source: ImageSource, options: ImageOptions): Promise<PickedImage | undefined> {
  if (phone.imageFailure) throw phone.imageFailure;
  if (phone[`${source}Permission`].startsWith('refused')) throw new Error('User rejected permissions');
  const file = await chooseFile(source);
  if (!file) return undefined;
  const image = await redraw(file, options);
  // The ending follows the redrawn image, not the chosen file: a WebP is stored as "jpg".
  const uri = await newFile('ImagePicker', image, image.type === 'image/png' ? 'png' : 'jpg');
  return {
    uri,
    fileName: file.name,
    mimeType: image.type,
    base64: options.base64 ? await readAsBase64(uri) : undefined,
  };
}

export async function pendingImage() {
  const image = phone.pendingImage;
  // Cleared at once, so that the image is answered a single time.
  phone.pendingImage = undefined;
  return image;
}

function chooseFile(source: ImageSource) {
  const field = document.createElement('input');
  field.type = 'file';
  field.accept = 'image/*';
  // Asks for the rear camera. Browsers without support for this show their usual file choice.
  if (source === 'camera') field.capture = 'environment';
  return new Promise<File | undefined>((resolve) => {
    field.addEventListener('change', () => resolve(field.files?.[0]));
    // Closing the choice fires no "change"; without this the promise would stay open.
    field.addEventListener('cancel', () => resolve(undefined));
    field.click();
  });
}

/** Crops and compresses as the phone's picker does: a PNG stays one, anything else becomes a JPEG. */
async function redraw(file: File, { aspect, quality }: ImageOptions) {
  const picture = await createImageBitmap(file);
  const { left, top, width, height } = cropFrame(picture.width, picture.height, aspect);
  const canvas = new OffscreenCanvas(width, height);
  // The negative offset moves the frame's corner to the canvas's. For 1200 x 800 cropped to a
  // square, left is 200 and the canvas shows columns 200 to 999.
  canvas.getContext('2d')!.drawImage(picture, -left, -top);
  return canvas.convertToBlob({ type: file.type === 'image/png' ? file.type : 'image/jpeg', quality });
}
