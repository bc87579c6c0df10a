import { createStore } from '@/core/store';
import { copyFile, deleteFile, documentFolder, fileInfo, listFolder, makeFolder } from '@/platform/files';
import { createQueue } from '@/platform/queue';
import { deleteText, readText, writeText } from '@/platform/secureStore';

import { readImageContent } from './imageContent';
import { pickImageUri } from './imagePicker';
import { type ImagePickerSource } from './imagePickerErrors';
import { contentTypeOf, extensionOf, type PickedImageUpload } from './pickedImage';

/**
 * The photo that this device keeps for a player. For a player without a login it is the only one, so nothing touches a
 * photo before another one is in its place. The player's record says which file is the photo; a change that was
 * interrupted may leave others of the player, which go with the next one.
 */

const photoFolder = documentFolder && `${documentFolder}kevrando-profile-photos/`;

const recordKey = (playerId: string) => `kevrando.player.profilePhoto.${playerId}`;
/** Says which photo has been that of the player's login: gone from there, it goes here, too. */
const uploadKey = (playerId: string) => `kevrando.player.uploadedPhoto.${playerId}`;

/** Whose photo has changed last. Its listeners hear of each change. */
export const photoChanges = createStore({ playerId: '' });

/** One change ends before the next begins, or the files of one would be remains to the other. */
const inTurn = createQueue();

/** The photo's address. */
export async function readPlayerProfilePhoto(playerId: string | null | undefined) {
  return playerId ? readText(recordKey(playerId)) : undefined;
}

/** A square photo, on the terms of `pickImageUri`. */
export const pickPlayerProfilePhoto = (source?: ImagePickerSource) => pickImageUri({ source });

/** Keeps a copy of the picked image, which may be the login's photo already, and answers the copy's address. */
export const savePlayerProfilePhoto = (playerId: string, pickedUri: string, isUploaded = false) =>
  inTurn(async () => {
    const photo = photoFolder ? await copyTo(photoFolder, playerId, pickedUri) : pickedUri;
    if (isUploaded) await noteUploadedPhoto(playerId, photo);
    await writeText(recordKey(playerId), photo);
    photoChanges.change({ playerId });
    await deleteFiles(playerId, photo).catch(() => undefined);
    return photo;
  });

export const noteUploadedPhoto = (playerId: string, photo: string) => writeText(uploadKey(playerId), photo);

export const wasPhotoUploaded = async (playerId: string, photo: string) =>
  (await readText(uploadKey(playerId))) === photo;

/** Deletes the player's photo, whichever it is or only this one. */
export async function deletePlayerProfilePhoto(playerId: string | null | undefined, only?: string) {
  if (!playerId) return;
  await inTurn(async () => {
    if (only && (await readPlayerProfilePhoto(playerId)) !== only) return;
    await deleteFiles(playerId);
    await deleteText(recordKey(playerId));
    await deleteText(uploadKey(playerId));
    photoChanges.change({ playerId });
  });
}

/** The photo as the backend takes it; none in a format that it doesn't take. */
export async function readPlayerProfilePhotoUpload(playerId: string): Promise<PickedImageUpload | undefined> {
  const uri = await readPlayerProfilePhoto(playerId);
  if (!uri || !['jpg', 'png', 'webp'].includes(extensionOf(uri))) return undefined;
  const base64 = await readImageContent(uri).catch(() => undefined);
  return base64
    ? { uri, fileName: `player-profile.${extensionOf(uri)}`, contentType: contentTypeOf(uri), base64 }
    : undefined;
}

async function copyTo(folder: string, playerId: string, uri: string) {
  await makeFolder(folder);
  const addressAt = (time: number) => `${folder}${fileStart(playerId)}${time}.${extensionOf(uri)}`;
  let time = Date.now();
  while (await fileInfo(addressAt(time))) time += 1;
  await copyFile(uri, addressAt(time));
  return addressAt(time);
}

/** What lies outside the folder belongs to the phone's gallery. */
async function deleteFiles(playerId: string, kept?: string) {
  if (!photoFolder || !(await fileInfo(photoFolder))) return;
  const start = photoFolder + fileStart(playerId);
  const files = (await listFolder(photoFolder)).filter(
    (file) => file !== kept && file.startsWith(start) && /^\d+\.\w+$/.test(file.slice(start.length)),
  );
  await Promise.all(files.map(deleteFile));
}

/** Ids come from elsewhere: none may lead to another folder, or to the photo of another player. */
const fileStart = (playerId: string) =>
  `${playerId.replaceAll(/[^\w-]/g, (character) => `~${character.charCodeAt(0)}~`)}-`;
