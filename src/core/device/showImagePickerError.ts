import { phoneErrorText } from '@/core/api/errorText';
import { showAlert } from '@/platform/alertDialog';
import { appName } from '@/platform/buildFacts';
import { openAppSettings } from '@/platform/links';

import { ensureImagePermission } from './imagePicker';
import {
  ImagePickerPermissionError,
  type ImagePickerSource,
  isPermissionError,
  isRetryableError,
} from './imagePickerErrors';

/** Tells why no image could be picked, with a way on where there is one. `retry` runs the whole pick again. */
export function showImagePickerError(failure: unknown, source: ImagePickerSource, retry: () => void) {
  if (handleImagePickerPermissionError(failure, retry)) return;
  const isCamera = source === 'camera';
  if (isRetryableError(failure)) {
    showAlert(isCamera ? 'Camera did not open' : 'Photos did not open', failure.message, [
      { text: 'Cancel', style: 'cancel' },
      { text: 'Try again', onPress: retry },
    ]);
    return;
  }
  const otherwise = isCamera
    ? 'The camera could not be opened. You can choose an existing photo instead.'
    : 'The photo library could not be opened. Please try again.';
  showAlert(isCamera ? 'Camera unavailable' : 'Could not open photos', phoneErrorText(failure, otherwise));
}

/** Answers whether the failure was about a permission, which it then has told. */
export function handleImagePickerPermissionError(failure: unknown, retry: () => void) {
  if (!isPermissionError(failure)) return false;
  const { source, canAskAgain, message } = failure;
  const label = source === 'camera' ? 'Camera' : 'Photos';
  showAlert(`${label} access needed`, message, [
    { text: 'Not now', style: 'cancel' },
    canAskAgain
      ? { text: 'Try again', onPress: () => void askAgain(source, retry) }
      : { text: 'Open Settings', onPress: () => void openSettings(label) },
  ]);
  return true;
}

/** The camera's pick asks by itself; that of the library doesn't. */
async function askAgain(source: ImagePickerSource, retry: () => void) {
  const permission = source === 'library' && (await ensureImagePermission(source).catch(() => undefined));
  if (permission && !permission.granted) {
    handleImagePickerPermissionError(new ImagePickerPermissionError(source, permission.canAskAgain), retry);
  } else retry();
}

const openSettings = (label: string) =>
  openAppSettings().catch(() =>
    showAlert('Open Settings manually', `Open your device Settings, select ${appName}, and allow ${label} access.`),
  );
