import { mediaHeaders } from '@/core/api/mediaHeaders';
import { resolveMediaUrl } from '@/core/config';
import { canOpenDocument, openDocument, shareableAddress } from '@/platform/documentViewer';
import { cacheFolder, copyFile, deleteFile, downloadFile, fileInfo, listFolder, makeFolder } from '@/platform/files';

const DAY = 86_400_000;

const UNOPENABLE = 'This document cannot be opened on this device.';

/**
 * Downloads a document that only its users may see, and opens it in another app. Fails with a sentence for the user. The
 * copy stays for that app to read, and goes with a later document.
 */
export async function openProtectedMedia(reference: string, accessToken: string, fileName = '') {
  const url = resolveMediaUrl(reference);
  if (!url || !cacheFolder) throw new Error(UNOPENABLE);
  const target = `${await documentFolderIn(cacheFolder)}${Date.now()}-${safeName(fileName)}`;

  const { status, contentType } = await downloadFile(url, target, mediaHeaders(url, accessToken));
  if (status < 200 || status >= 300) {
    await deleteFile(target);
    throw new Error(`The protected document could not be downloaded (${status}).`);
  }
  const document = await withExtension(target, contentType);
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
  const folder = `${cache}kevrando-protected-media/`;
  try {
    await deleteOld((await listFolder(cache)).filter((file) => /\/\d{13}-[^/]*$/.test(file)));
    if (await fileInfo(folder)) await deleteOld(await listFolder(folder));
    else await makeFolder(folder);
    return folder;
  } catch {
    return cache;
  }
}

const deleteOld = (files: string[]) =>
  Promise.all(
    files.map(async (file) => {
      const info = await fileInfo(file);
      if (info && info.modifiedAt < Date.now() - DAY) await deleteFile(file);
    }),
  );

/** Names come from records, and must not lead to another folder. The end tells other apps what the file holds. */
const safeName = (fileName: string) => fileName.replaceAll(/[^\w.-]/g, '-').slice(-100) || 'kevrando-document';

const extensions: Partial<Record<string, string>> = {
  'application/pdf': 'pdf',
  'image/jpeg': 'jpg',
  'image/png': 'png',
  'image/webp': 'webp',
};

/** No app takes a file whose name doesn't say what it is. */
async function withExtension(file: string, contentType = '') {
  const extension = extensions[contentType.split(';')[0]?.trim().toLowerCase() ?? ''];
  if (!extension || /\.\w{2,4}$/.test(file)) return file;
  const named = `${file}.${extension}`;
  await copyFile(file, named);
  await deleteFile(file);
  return named;
}
