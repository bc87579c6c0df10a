import { appName } from '@/platform/buildFacts';
import { type ImageSource } from '@/platform/images';

export type ImagePickerSource = ImageSource;

const permissionMessages = {
  library: {
    canAsk: 'Allow photo access to choose an image.',
    refused: `Photo access is turned off for ${appName}. Open Settings and allow Photos access, then try again.`,
  },
  camera: {
    canAsk: 'Allow camera access to take a photo. You can also choose an existing photo instead.',
    refused: `Camera access is turned off for ${appName}. Open Settings and allow Camera access, then try again.`,
  },
};

/** The user has refused the camera or the photos. */
export class ImagePickerPermissionError extends Error {
  override name = 'ImagePickerPermissionError';
  readonly code = 'IMAGE_PICKER_PERMISSION_DENIED';

  constructor(
    readonly source: ImagePickerSource,
    /** The system would still show its question. */
    readonly canAskAgain: boolean,
  ) {
    super(permissionMessages[source][canAskAgain ? 'canAsk' : 'refused']);
  }
}

/** Another panel was in the way: the next try may succeed. */
export class ImagePickerRetryableError extends Error {
  override name = 'ImagePickerRetryableError';
  readonly code = 'IMAGE_PICKER_RETRYABLE';

  constructor(
    readonly source: ImagePickerSource,
    message: string,
  ) {
    super(message);
  }
}

// Both count by their shape as well: a failure may lose its type on the way.

type Fields<Type> = { [Field in keyof Type]?: unknown };

export function isPermissionError(failure: unknown): failure is ImagePickerPermissionError {
  const { code, source, canAskAgain, message } = (failure ?? {}) as Fields<ImagePickerPermissionError>;
  return (
    code === 'IMAGE_PICKER_PERMISSION_DENIED' &&
    (source === 'camera' || source === 'library') &&
    typeof canAskAgain === 'boolean' &&
    typeof message === 'string'
  );
}

export function isRetryableError(failure: unknown): failure is ImagePickerRetryableError {
  const { code, message } = (failure ?? {}) as Fields<ImagePickerRetryableError>;
  return code === 'IMAGE_PICKER_RETRYABLE' && typeof message === 'string';
}
