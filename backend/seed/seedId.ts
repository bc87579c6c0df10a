import { hash } from 'node:crypto';

const beginnings = new Map<string, string>();

/**
 * The same version-4 UUID for the same name at every start, so that addresses and bookmarks keep working. What is made
 * along with it has the numbers from 1 on.
 */
export function seedId(name: string, number = 0) {
  let beginning = beginnings.get(name);
  if (!beginning) {
    beginning = hash('sha256', name).replace(/^(.{8})(.{4}).(.{3}).(.{3})(.{9}).*$/, '$1-$2-4$3-a$4-$5');
    beginnings.set(name, beginning);
  }
  return beginning + number.toString(16).padStart(3, '0');
}
