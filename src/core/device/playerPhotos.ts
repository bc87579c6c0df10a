import { copyFile, deleteFile, documentFolder, makeFolder, readAsBase64 } from '@/platform/files';
import { deleteText, readText, writeText } from '@/platform/secureStore';

import { pickImageUri } from './imagePicker';
import { type ImagePickerSource } from './imagePickerErrors';
import { contentTypeOf, extensionOf, type PickedImageUpload } from './pickedImage';

/**
 * The photo that this device keeps for a player. For a player without a login it is the only one, so nothing deletes a
 * photo before another one is in its place.
 */

const photoFolder = documentFolder && `${documentFolder}kevrando-profile-photos/`;

const recordKey = (playerId: string) => `kevrando.player.profilePhoto.${playerId}`;

/** The photo's address. */
export async function readPlayerProfilePhoto(playerId: string | null | undefined) {
  return playerId ? readText(recordKey(playerId)) : undefined;
}

/** A square photo, on the terms of `pickImageUri`. */
export const pickPlayerProfilePhoto = (source?: ImagePickerSource) => pickImageUri({ source });

/** Keeps a copy of the picked image, and answers the copy's address. */
export async function savePlayerProfilePhoto(playerId: string, pickedUri: string) {
  const previous = await readPlayerProfilePhoto(playerId);
  const photo = photoFolder ? await copyTo(photoFolder, playerId, pickedUri) : pickedUri;
  await writeText(recordKey(playerId), photo);
  await deleteCopy(previous).catch(() => undefined);
  return photo;
}

async function copyTo(folder: string, playerId: string, uri: string) {
  await makeFolder(folder);
  // Ids come from elsewhere, and must not lead to another folder.
  const photo = `${folder}${playerId.replaceAll(/[^\w-]/g, '_')}-${Date.now()}.${extensionOf(uri)}`;
  await copyFile(uri, photo);
  return photo;
}

/** What lies elsewhere belongs to the phone's gallery. */
async function deleteCopy(uri: string | undefined) {
  if (photoFolder && uri?.startsWith(photoFolder)) await deleteFile(uri);
}

export async function deletePlayerProfilePhoto(playerId: string | null | undefined) {
  if (!playerId) return;
  const photo = await readPlayerProfilePhoto(playerId);
  await deleteCopy(photo);
  await deleteText(recordKey(playerId));
}

/** The photo as the backend takes it; none in a format that it doesn't take. */
export async function readPlayerProfilePhotoUpload(playerId: string): Promise<PickedImageUpload | undefined> {
  const uri = await readPlayerProfilePhoto(playerId);
  if (!uri || !['jpg', 'png', 'webp'].includes(extensionOf(uri))) return undefined;
  const base64 = await readAsBase64(uri).catch(() => undefined);
  return base64
    ? { uri, fileName: `player-profile.${extensionOf(uri)}`, contentType: contentTypeOf(uri), base64 }
    : undefined;
}
