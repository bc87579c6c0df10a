import { createHash } from 'node:crypto';

/** The same version-4 UUID for the same name at every start, so that addresses and bookmarks keep working. */
export function seedId(name: string) {
  const hash = createHash('sha256').update(name).digest('hex');
  const part = (from: number, length: number) => hash.slice(from, from + length);
  return `${part(0, 8)}-${part(8, 4)}-4${part(12, 3)}-a${part(15, 3)}-${part(18, 12)}`;
}
