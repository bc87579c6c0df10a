/**
 * The files of the browser's phone. The browser stores each under its own address, and a service worker
 * (`public/phoneFiles.js`) answers requests for it, so that a picture shows a file by its address alone. Browsers offer
 * both only to pages on https or on the machine itself; elsewhere the phone has no folders.
 */
const home = 'caches' in globalThis ? `${location.origin}/phone/` : undefined;
export const documentFolder = home && `${home}documents/`;
export const cacheFolder = home && `${home}cache/`;

export const openStore = () => caches.open('phone-files');

export async function listAddresses() {
  const files = await (await openStore()).keys();
  return files.map((file) => file.url);
}

export async function isFolder(address: string) {
  if (address === documentFolder || address === cacheFolder) return true;
  return (await listAddresses()).some((other) => other.startsWith(address));
}

export async function writeFile(address: string, content: Blob) {
  const folder = address.replace(/[^/]+\/?$/, '');
  if (!(await isFolder(folder))) throw new Error(`There is no folder ${folder}.`);
  const headers = { 'Content-Type': content.type, 'Modified-At': String(Date.now()) };
  await (await openStore()).put(address, new Response(content, { headers }));
  await startServing();
}

/** Reads whatever the browser can load, such as a picture that belongs to the app. */
export async function readFile(address: string) {
  const isOurs = home && address.startsWith(home);
  const file = isOurs ? await (await openStore()).match(address) : await fetch(address);
  if (!file?.ok) throw new Error(`There is no file ${address}.`);
  return file.blob();
}

/** Ends when this page gets its files from the worker. After a forced reload it has to be told to serve the page. */
async function startServing() {
  const { serviceWorker } = navigator;
  if (serviceWorker.controller) return;
  const served = new Promise((resolve) => {
    serviceWorker.addEventListener('controllerchange', resolve, { once: true });
  });
  await serviceWorker.register('/phoneFiles.js');
  const { active } = await serviceWorker.ready;
  // oxlint-disable-next-line unicorn/require-post-message-target-origin -- that is for windows, not for workers
  active?.postMessage('serve this page');
  await served;
}
