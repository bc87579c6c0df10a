import { cacheFolder, deleteFile, documentFolder, fileInfo, listFolder } from '@/platform/files';
import { pendingImage } from '@/platform/images';

/** Of opened documents, picked images and printed receipts. Players' photos lie elsewhere, and stay. */
export const DOCUMENTS = 'kevrando-protected-media/';
/** Of receipts, which stay as long as the login. */
export const RECEIPTS = 'kevrando-receipts/';
const folders = [DOCUMENTS, 'ImagePicker/', 'Print/'];

/** A document that found no folder of its own. */
const isStray = (file: string) => /\/\d{13}-[^/]*$/.test(file);

let endings = 0;

/** Answers whether a login has ended since. What comes for it must then leave no trace. */
export function watchLoginEnd() {
  const before = endings;
  return () => endings !== before;
}

/**
 * Deletes what users leave in the phone's cache: at the end of a login all of it, for the next person may be another
 * one, else what is older than this age in ms. The receipts go with the login, too.
 */
export async function clearTraces(age?: number) {
  if (age === undefined) {
    endings += 1;
    // The next pick would answer with it.
    await pendingImage().catch(() => undefined);
    if (documentFolder) await deleteFile(documentFolder + RECEIPTS);
  }
  if (!cacheFolder) return;
  const files = (await listFolder(cacheFolder)).filter(isStray);
  for (const folder of folders.map((name) => cacheFolder + name)) {
    if (await fileInfo(folder)) files.push(...(await listFolder(folder)));
  }
  await Promise.all(
    files.map(async (file) => {
      const info = await fileInfo(file);
      if (info && info.modifiedAt <= Date.now() - (age ?? 0)) await deleteFile(file);
    }),
  );
}
