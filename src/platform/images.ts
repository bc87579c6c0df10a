import * as ImagePicker from 'expo-image-picker';

import { withSystemDialog } from './appState';
import { type Permission } from './permission';

export type ImageSource = 'camera' | 'library';

export type PickedImage = { uri: string; fileName?: string; mimeType?: string; base64?: string };

export type ImageOptions = {
  /** Width and height of the frame to which the user crops the image; without it the image stays whole. */
  aspect?: [number, number];
  /** From 0 to 1. */
  quality: number;
  base64: boolean;
};

const sources = {
  camera: {
    permission: ImagePicker.getCameraPermissionsAsync,
    requestPermission: ImagePicker.requestCameraPermissionsAsync,
    pick: ImagePicker.launchCameraAsync,
  },
  library: {
    permission: ImagePicker.getMediaLibraryPermissionsAsync,
    requestPermission: ImagePicker.requestMediaLibraryPermissionsAsync,
    pick: ImagePicker.launchImageLibraryAsync,
  },
};

export const imagePermission = async (source: ImageSource) => toPermission(await sources[source].permission());
export const requestImagePermission = async (source: ImageSource) =>
  toPermission(await withSystemDialog(sources[source].requestPermission));

/** Opens the camera or the library; answers nothing when the user closes it. */
export async function pickImage(source: ImageSource, { aspect, ...options }: ImageOptions) {
  return firstImage(
    await sources[source].pick({ ...options, aspect, allowsEditing: Boolean(aspect), mediaTypes: 'images' }),
  );
}

/** The image that was picked when the system had ended the app meanwhile. It is answered once. */
export async function pendingImage() {
  const result = await ImagePicker.getPendingResultAsync();
  if (result && 'code' in result) throw new Error(result.message);
  return result ? firstImage(result) : undefined;
}

/** Access to some photos alone is enough. */
const toPermission = (access: Permission & { accessPrivileges?: string }): Permission => ({
  granted: access.granted || access.accessPrivileges === 'limited',
  canAskAgain: access.canAskAgain,
});

function firstImage({ assets }: ImagePicker.ImagePickerResult): PickedImage | undefined {
  const asset = assets?.[0];
  if (!asset?.uri) return undefined;
  const { uri, fileName, mimeType, base64 } = asset;
  return { uri, fileName: fileName ?? undefined, mimeType, base64: base64 ?? undefined };
}
