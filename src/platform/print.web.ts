import { cacheFolder, writeFile } from './browserFiles';

/** A browser can't write PDF by itself: the document stays HTML, and is shared as such. */
export async function printToPdf(html: string) {
  const address = `${cacheFolder}${crypto.randomUUID()}.html`;
  await writeFile(address, new Blob([html], { type: 'text/html' }));
  return address;
}
