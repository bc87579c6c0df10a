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

export function extensionOf(uri: string) {
  const extension = /\.([^.]*)$/.exec(uri.split('?')[0] ?? '')?.[1]?.toLowerCase() ?? '';
  return ['png', 'webp', 'heic', 'heif'].includes(extension) ? extension : 'jpg';
}

export const contentTypeOf = (uri: string) => `image/${extensionOf(uri).replace('jpg', 'jpeg')}`;
