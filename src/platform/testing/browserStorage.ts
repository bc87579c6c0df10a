/**
 * Gives Node what the browser's phone keeps its files and texts in. A test that touches them imports this before
 * anything else.
 */
const stored = new Map<string, Response>();

const store = {
  put: async (address: string, file: Response) => void stored.set(address, file),
  match: async (address: string) => stored.get(address)?.clone(),
  delete: async (address: string) => stored.delete(address),
  keys: async () => [...stored.keys()].map((url) => ({ url })),
};

const texts = new Map<string, string>();

const localStorage = {
  getItem: (key: string) => texts.get(key) ?? null,
  setItem: (key: string, text: string) => void texts.set(key, text),
  removeItem: (key: string) => void texts.delete(key),
};

const browser = {
  localStorage,
  location: { origin: 'http://phone.test' },
  caches: { open: async () => store },
  navigator: { serviceWorker: { controller: {} } },
};
for (const [name, value] of Object.entries(browser)) {
  Object.defineProperty(globalThis, name, { value, configurable: true });
}
