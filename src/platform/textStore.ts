import { createQueue } from './queue';

/** Takes texts of up to 2048 bytes, under keys of letters, digits, ".", "-" and "_". */
export type SmallStore = {
  read: (key: string) => Promise<string | null>;
  write: (key: string, text: string) => Promise<void>;
  delete: (key: string) => Promise<void>;
};

/**
 * Keeps texts of any length under any key in a store that takes only small ones.
 *
 * A long text lies in numbered pieces under keys of their own, and the entry under its own key names them. There are two
 * sets of such keys: a new text goes into the set that is not in use, and replaces the old one at the moment when that
 * one entry is written. So whatever interrupts it, there is the old text or the new one.
 */
export function createTextStore(store: SmallStore) {
  /** Each key has its own: a photo that can't be read must not keep a session from being stored. */
  const queues = new Map<string, ReturnType<typeof createQueue>>();

  function inTurn<Answer>(key: string, operation: (key: string) => Promise<Answer>) {
    const allowed = allowedKey(key);
    const queue = queues.get(allowed) ?? createQueue();
    queues.set(allowed, queue);
    return queue(() => operation(allowed));
  }

  async function readText(key: string) {
    const entry = await store.read(key);
    const pieces = parsePieces(entry);
    if (!pieces) return entry ?? undefined;
    const texts = await Promise.all(pieceKeys(key, pieces).map(store.read));
    return texts.includes(null) ? undefined : texts.join('');
  }

  async function writeText(key: string, text: string) {
    const texts = cut(text);
    const fits = texts.length === 1 && !parsePieces(text);
    const inUse = parsePieces(await readOrDelete(key))?.set;
    const pieces = { set: inUse === 'a' ? 'b' : 'a', count: fits ? 0 : texts.length };
    for (const [index, pieceKey] of pieceKeys(key, pieces).entries()) await store.write(pieceKey, texts[index]!);
    await store.write(key, fits ? text : `pieces ${pieces.set} ${pieces.count}`);
    // The text is safe now. What the store refuses to delete goes with the next text.
    await deleteRemains(key, pieces).catch(() => undefined);
  }

  async function deleteText(key: string) {
    await store.delete(key);
    await deleteRemains(key);
  }

  /** Deletes all pieces but those given, also the ones that an interrupted write has left behind. */
  async function deleteRemains(key: string, kept?: Pieces) {
    for (const set of ['a', 'b']) {
      const first = set === kept?.set ? kept.count : 0;
      let end = first;
      while ((await readOrDelete(pieceKey(key, set, end))) !== null) end += 1;
      // From the last one down: should this be interrupted, the rest can still be found by counting.
      while (end > first) await store.delete(pieceKey(key, set, (end -= 1)));
    }
  }

  /** Phones lose the means to read an entry now and then. It must not stand in the way of the next text for ever. */
  const readOrDelete = (key: string) =>
    store.read(key).catch(async () => {
      await store.delete(key);
      return '';
    });

  return {
    /** Answers nothing where there is no text. */
    readText: (key: string) => inTurn(key, readText),
    /** A write that fails leaves the old text. */
    writeText: (key: string, text: string) => inTurn(key, (allowed) => writeText(allowed, text)),
    deleteText: (key: string) => inTurn(key, deleteText),
  };
}

type Pieces = { set: string; count: number };

function parsePieces(entry: string | null): Pieces | undefined {
  const [, set, count] = /^pieces (a|b) (\d+)$/.exec(entry ?? '') ?? [];
  return set ? { set, count: Number(count) } : undefined;
}

const pieceKey = (key: string, set: string, index: number) => `${key}.piece-${set}${index}`;
const pieceKeys = (key: string, { set, count }: Pieces) =>
  Array.from({ length: count }, (_, index) => pieceKey(key, set, index));

/** The plain characters take one byte each, any other up to four. No cut goes through a character. */
const cut = (text: string) => text.match(/[ -~]{1,2000}|[^]{1,500}/gu) ?? [''];

/** Ids come from elsewhere, and end up in keys. */
const allowedKey = (key: string) => key.replace(/[^\w.-]/g, (character) => `_${character.charCodeAt(0).toString(16)}_`);
