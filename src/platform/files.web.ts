/*
 * Gives the browser the file functions of a phone, on top of a flat store of addresses. A folder
 * is an empty entry whose address ends in "/", and what belongs to it is found by comparing the
 * beginnings of addresses.
 */
import { isFolder, listAddresses, openStore, readFile, writeFile } from './browserFiles';

export { cacheFolder, documentFolder } from './browserFiles';

export async function fileInfo(address: string) {
  const file = await (await openStore()).match(address);
  return file && { modifiedAt: Number(file.headers.get('Modified-At')) };
}

export async function listFolder(folder: string) {
  if (!(await isFolder(folder))) throw new Error(`There is no folder ${folder}.`);
  const addresses = await listAddresses();
  // The rest of the address must be a single name. Under `photos/`, "a.png" and "old/" pass and
  // "old/b.png" doesn't; the folder's own entry leaves an empty rest and is dropped too.
  return addresses.filter((address) => address.startsWith(folder) && /^[^/]+\/?$/.test(address.slice(folder.length)));
}

export async function makeFolder(folder: string): Promise<void> {
  const above = folder.replace(/[^/]+\/$/, '');
  // Folders above come first, since `writeFile` refuses an address whose folder is missing. The
  // recursion stops at the document or cache folder, which count as folders without an entry.
  if (!(await isFolder(above))) await makeFolder(above);
  await writeFile(folder, new Blob());
}

export const copyFile = async (from: string, to: string) => writeFile(to, await readFile(from));

export async function moveFile(from: string, to: string) {
  await copyFile(from, to);
  // Comes last, so that a failed copy leaves the original in place.
  await deleteFile(from);
}

export async function deleteFile(address: string) {
  const store = await openStore();
  // With the slash added, deleting `photos` spares `photos-of-others/`.
  const folder = address.replace(/\/?$/, '/');
  const doomed = (await listAddresses()).filter((other) => other === address || other.startsWith(folder));
  await Promise.all(doomed.map((other) => store.delete(other)));
}

export async function readAsBase64(address: string) {
  const bytes = new Uint8Array(await (await readFile(address)).arrayBuffer());
  return btoa(Array.from(bytes, (byte) => String.fromCharCode(byte)).join(''));
}

export async function downloadFile(url: string, to: string, headers?: Record<string, string>) {
  const answer = await fetch(url, { headers });
  const content = await answer.blob();
  await writeFile(to, content);
  return { status: answer.status, contentType: content.type || undefined };
}
