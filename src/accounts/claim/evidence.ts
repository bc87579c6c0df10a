/*
 * Picks the identity photo and shapes it for the upload. Neither function compares the size with
 * the limit, so the caller has to do that between the two.
 */
import { type DocumentUpload } from '@/core/api/records/upload';
import { pickImageForUpload } from '@/core/device/imagePicker';
import { type ImagePickerSource } from '@/core/device/imagePickerErrors';
import { documentUpload, jpegName, type PickedImageUpload } from '@/core/device/pickedImage';

/**
 * In bytes, 8388608.
 */
export const LARGEST_EVIDENCE = 8 * 1024 * 1024;

/** A photo of a government ID. */
export const pickEvidence = (source: ImagePickerSource) =>
  pickImageForUpload({ aspect: [4, 3], quality: 0.82, source });

/**
 * Name and type come after the spread, so they win over any that the photo brings.
 */
export const evidenceUpload = (photo: PickedImageUpload): DocumentUpload =>
  documentUpload({
    ...photo,
    fileName: jpegName(photo.fileName, 120, 'identity-evidence'),
    contentType: 'image/jpeg',
  });
