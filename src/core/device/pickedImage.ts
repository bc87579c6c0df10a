import { type DocumentUpload, type ImageUpload } from '@/core/api/records/upload';

/** An image of this device, ready for upload. */
export type PickedImageUpload = {
  uri: string;
  fileName: string;
  /** Its media type. */
  contentType: string;
  base64: string;
};

export const imageUpload = ({ fileName, contentType, base64 }: PickedImageUpload): ImageUpload => ({
  file_name: fileName,
  content_type: contentType,
  image_base64: base64,
});

/** A document is sent as a photo of it. */
export const documentUpload = ({ fileName, contentType, base64 }: PickedImageUpload): DocumentUpload => ({
  file_name: fileName,
  content_type: contentType,
  file_base64: base64,
});

/** Of content in base64. */
export const byteSizeOf = (base64: string) =>
  Math.max(0, Math.floor((base64.length * 3) / 4) - (/=*$/.exec(base64)?.[0].length ?? 0));

/** Its name without the ending of its format, which may be another one by now. */
export const jpegName = (fileName: string, longest: number, nameless: string) =>
  `${
    fileName
      .trim()
      .replace(/\.[^/.]+$/, '')
      .slice(0, longest) || nameless
  }.jpg`;

export function extensionOf(uri: string) {
  const extension = /\.([^.]*)$/.exec(uri.split('?')[0] ?? '')?.[1]?.toLowerCase() ?? '';
  return ['png', 'webp', 'heic', 'heif'].includes(extension) ? extension : 'jpg';
}

export const contentTypeOf = (uri: string) => `image/${extensionOf(uri).replace('jpg', 'jpeg')}`;
