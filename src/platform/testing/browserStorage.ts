/**
 * Gives Node what the browser's phone keeps its files in. A test that touches files imports this before anything else.
 */
const stored = new Map<string, Response>();

const store = {
  put: async (address: string, file: Response) => void stored.set(address, file),
  match: async (address: string) => stored.get(address)?.clone(),
  delete: async (address: string) => stored.delete(address),
  keys: async () => [...stored.keys()].map((url) => ({ url })),
};

const browser = {
  location: { origin: 'http://phone.test' },
  caches: { open: async () => store },
  navigator: { serviceWorker: { controller: {} } },
};
for (const [name, value] of Object.entries(browser)) Object.defineProperty(globalThis, name, { value });
