import { phoneErrorText } from '@/core/api/errorText';
import { imagePermission, type ImageOptions, pendingImage, pickImage, requestImagePermission } from '@/platform/images';

import { ensurePermission } from './deviceAccess';
import { readImageContent } from './imageContent';
import {
  ImagePickerPermissionError,
  ImagePickerRetryableError,
  type ImagePickerSource,
  isPermissionError,
  isRetryableError,
} from './imagePickerErrors';
import { byteSizeOf, contentTypeOf, extensionOf, jpegName, type PickedImageUpload } from './pickedImage';

type PickOptions = {
  /** Width and height of the frame to which the user crops the image. */
  aspect?: [number, number];
  /** From 0 to 1. */
  quality?: number;
  source?: ImagePickerSource;
};

/** The first bytes of each JPEG, in base64. */
const JPEG = '/9j/';

const UNPREPARED = 'The selected photo could not be prepared. Please choose a different image.';

/** Answers nothing when the user changes their mind. Hand a failure to `showImagePickerError`. */
export async function pickImageForUpload({
  aspect = [16, 9],
  quality = 0.86,
  source = 'library',
}: PickOptions = {}): Promise<PickedImageUpload | undefined> {
  const image = await pick(source, { aspect, quality, base64: true });
  if (!image) return undefined;
  const { uri, fileName, mimeType, base64 } = image;
  if (!base64) throw new Error(UNPREPARED);
  return {
    uri,
    fileName: fileName ?? `kevrando-image.${extensionOf(uri)}`,
    // Phones hand out the content of any image as that of a JPEG.
    contentType: base64.startsWith(JPEG) ? 'image/jpeg' : (mimeType ?? contentTypeOf(uri)),
    base64,
  };
}

/** The address of the picked image, on the same terms. */
export async function pickImageUri({ aspect = [1, 1], quality = 0.86, source = 'library' }: PickOptions = {}) {
  return (await pick(source, { aspect, quality, base64: false }))?.uri;
}

/** An image for a support ticket, until it is uploaded. */
export type SupportImageDraft = PickedImageUpload & { id: string; sizeBytes: number };

const LARGEST_SUPPORT_IMAGE = 5 * 1024 * 1024;

/** The image is taken whole, on the same terms. */
export async function pickSupportImage(source: ImagePickerSource = 'library'): Promise<SupportImageDraft | undefined> {
  const image = await pick(source, { quality: 0.78, base64: true });
  if (!image) return undefined;
  const { uri, fileName, base64 } = image;
  if (!base64) throw new Error(UNPREPARED);
  const sizeBytes = byteSizeOf(base64);
  if (sizeBytes > LARGEST_SUPPORT_IMAGE) throw new Error('Each support image must be 5MB or smaller.');
  return {
    id: `${Date.now()}-${Math.random().toString(36).slice(2, 9)}`,
    uri,
    fileName: jpegName(fileName ?? '', 80, 'support-image'),
    contentType: 'image/jpeg',
    base64,
    sizeBytes,
  };
}

async function pick(source: ImagePickerSource, options: ImageOptions) {
  try {
    if (source === 'camera') {
      const permission = await ensureImagePermission(source);
      if (!permission.granted) throw new ImagePickerPermissionError(source, permission.canAskAgain);
    }
    return (await interruptedPick(options)) ?? (await pickImage(source, options));
  } catch (failure) {
    throw await explain(failure, source);
  }
}

/** What the user picked when the system ended the app meanwhile. That pick may not have asked for the content. */
async function interruptedPick({ base64 }: ImageOptions) {
  const image = await pendingImage();
  if (!image || !base64 || image.base64) return image;
  return { ...image, base64: await readImageContent(image.uri).catch(() => undefined) };
}

export const ensureImagePermission = (source: ImagePickerSource) =>
  ensurePermission(source === 'camera' ? 'camera' : 'media-library', {
    read: () => imagePermission(source),
    request: () => requestImagePermission(source),
    mayAsk: true,
  });

const soundsLikeRefusal = /permission|not.?allowed|access.?denied|user.?rejected/is;
const soundsLikeClash =
  /already.?present|currently.?present|view.?controller|another.?picker|operation.?in.?progress/is;

/** The phone's failure in words for the user. */
async function explain(failure: unknown, source: ImagePickerSource) {
  if (isPermissionError(failure) || isRetryableError(failure)) return failure;

  const { code, message } = (failure ?? {}) as { code?: unknown; message?: unknown };
  const text = [code, message].map((part) => (typeof part === 'string' ? part : '')).join(' ');
  if (soundsLikeRefusal.test(text)) {
    const permission = await imagePermission(source).catch(() => undefined);
    if (permission && !permission.granted) return new ImagePickerPermissionError(source, permission.canAskAgain);
  }
  if (soundsLikeClash.test(text)) {
    const wanted = source === 'camera' ? 'the camera was' : 'Photos was';
    return new ImagePickerRetryableError(
      source,
      `Another panel was still closing when ${wanted} requested. Please try again.`,
    );
  }
  if (source === 'camera') {
    const sentence = 'The camera could not be opened on this device. You can choose an existing photo instead.';
    return new Error(sentence, { cause: failure });
  }
  const sentence = phoneErrorText(failure, 'The photo library could not be opened. Please try again.');
  return new Error(sentence, { cause: failure });
}
