import * as FileSystem from 'expo-file-system/legacy';

/** Addresses of folders end in "/". A phone may have neither. */
export const documentFolder = FileSystem.documentDirectory ?? undefined;
export const cacheFolder = FileSystem.cacheDirectory ?? undefined;

/** When the file or folder was last changed, in epoch milliseconds; nothing where there is none. */
export async function fileInfo(address: string) {
  const info = await FileSystem.getInfoAsync(address);
  return info.exists ? { modifiedAt: info.modificationTime * 1000 } : undefined;
}

/** The addresses of what lies in the folder. */
export async function listFolder(folder: string) {
  const names = await FileSystem.readDirectoryAsync(folder);
  return names.map((name) => folder + name);
}

/** Makes the folder and those above it, where missing. */
export const makeFolder = (folder: string) => FileSystem.makeDirectoryAsync(folder, { intermediates: true });

export const copyFile = (from: string, to: string) => FileSystem.copyAsync({ from, to });
export const moveFile = (from: string, to: string) => FileSystem.moveAsync({ from, to });

/** Deletes the file, or the folder with all that it holds; one that has gone already is no failure. */
export const deleteFile = (address: string) => FileSystem.deleteAsync(address, { idempotent: true });

export const readAsBase64 = (address: string) => FileSystem.readAsStringAsync(address, { encoding: 'base64' });

/** Writes the answer to the file whatever its status, which the caller has to judge. The file's folder must exist. */
export async function downloadFile(url: string, to: string, headers?: Record<string, string>) {
  // The package's plain download never ends when the connection breaks in the middle of the file.
  const { status, headers: answered } = (await FileSystem.createDownloadResumable(url, to, {
    headers,
  }).downloadAsync())!;
  return { status, contentType: new Headers(answered).get('Content-Type') ?? undefined };
}
