// The app runs in a browser: this answers requests for the files that it keeps there, so that pictures can show them
// by their address, also after a reload.
self.addEventListener('install', () => self.skipWaiting());

const takeOver = (event) => event.waitUntil(self.clients.claim());
self.addEventListener('activate', takeOver);
self.addEventListener('message', takeOver);

self.addEventListener('fetch', (event) => {
  if (!event.request.url.startsWith(`${self.location.origin}/phone/`)) return;
  event.respondWith(caches.match(event.request.url).then((file) => file ?? new Response(null, { status: 404 })));
});
