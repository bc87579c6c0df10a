import { writeFile } from './browserFiles';
import { cacheFolder, makeFolder, readAsBase64 } from './files';
import { randomId } from './randomId';

/** Keeps a file of the browser's phone for a while. Its address is the whole content where the browser keeps no files. */
export async function newFile(folderName: string, content: Blob, extension: string) {
  const name = `${randomId()}.${extension}`;
  if (!cacheFolder) return `data:${content.type};base64,${await readAsBase64(URL.createObjectURL(content))}#${name}`;
  const folder = `${cacheFolder}${folderName}/`;
  await makeFolder(folder);
  await writeFile(folder + name, content);
  return folder + name;
}
