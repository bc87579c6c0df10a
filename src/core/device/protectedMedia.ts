import { newestToken } from '@/core/api/client';
import { mediaHeaders } from '@/core/api/mediaHeaders';
import { resolveMediaUrl } from '@/core/config';
import { OvertakenError } from '@/core/session/OvertakenError';
import { canOpenDocument, openDocument, shareableAddress } from '@/platform/documentViewer';
import { cacheFolder, deleteFile, downloadFile, fileInfo, makeFolder, moveFile } from '@/platform/files';

import { clearTraces, DOCUMENTS, watchLoginEnd } from './traces';

const DAY = 86_400_000;

const UNOPENABLE = 'This document cannot be opened on this device.';

/**
 * Downloads a document that only its users may see, and opens it in another app. Fails with a sentence for the user. The
 * copy stays for that app to read, until the login ends or a day has passed.
 */
export async function openProtectedMedia(reference: string, accessToken: string, fileName = '') {
  const url = resolveMediaUrl(reference);
  if (!url || !cacheFolder) throw new Error(UNOPENABLE);
  const hasLoginEnded = watchLoginEnd();
  const target = `${await documentFolderIn(cacheFolder)}${newStamp()}-${safeName(fileName)}`;

  const { status, contentType } = await downloadFile(url, target, mediaHeaders(url, await newestToken(accessToken)));
  if (hasLoginEnded()) {
    await deleteFile(target);
    throw new OvertakenError();
  }
  if (status < 200 || status >= 300) {
    await deleteFile(target);
    throw new Error(`The protected document could not be downloaded (${status}).`);
  }
  const document = await withEnding(target, contentType);
  try {
    const address = await shareableAddress(document);
    if (!(await canOpenDocument(address))) throw new Error('No application is available to open this document.');
    await openDocument(address);
  } catch (failure) {
    await deleteFile(document);
    throw failure;
  }
}

/** Without the documents that are older than a day. What can't be prepared is replaced by the cache folder itself. */
async function documentFolderIn(cache: string) {
  const folder = cache + DOCUMENTS;
  try {
    await clearTraces(DAY);
    if (!(await fileInfo(folder))) await makeFolder(folder);
    return folder;
  } catch {
    return cache;
  }
}

let lastStamp = 0;

/** The time in milliseconds, or a little later: two documents of the same moment must not become one. */
const newStamp = () => (lastStamp = Math.max(Date.now(), lastStamp + 1));

/** Names come from records, and must not lead to another folder. The end tells other apps what the file holds. */
const safeName = (fileName: string) => fileName.replaceAll(/[^\w.-]/g, '-').slice(-100) || 'kevrando-document';

const endings: Partial<Record<string, [string, ...string[]]>> = {
  'application/pdf': ['.pdf'],
  'image/heic': ['.heic'],
  'image/jpeg': ['.jpg', '.jpeg'],
  'image/png': ['.png'],
  'image/webp': ['.webp'],
};

/** No app takes a file whose name doesn't say what it is. */
async function withEnding(file: string, contentType = '') {
  const fitting = endings[contentType.split(';')[0]!.trim().toLowerCase()];
  if (!fitting || fitting.some((ending) => file.toLowerCase().endsWith(ending))) return file;
  const named = file + fitting[0];
  await moveFile(file, named);
  return named;
}
