/*
 * Tests the text store against an in-memory store that enforces limits on keys and sizes and can
 * fail after a chosen number of calls. The tests look both at what the text store answers and at
 * the entries left beneath it, so that forgotten pieces show up. Interruptions are tried at one
 * call after another, until the operation gets through.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';

import { createTextStore } from './textStore';

/** A store with the phone's limits. After so many calls it fails; the first one to fail may have taken effect. */
function createSmallStore() {
  const entries = new Map<string, string>();
  // `calls` is how many calls still succeed. With 2, the third brings it to -1 and fails, though
  // with `takesEffect` its change is made first; later ones fail without effect.
  const limit = { calls: Infinity, takesEffect: false };
  const call = <Answer>(run: () => Answer) => {
    limit.calls -= 1;
    if (limit.calls >= 0) return run();
    if (limit.calls === -1 && limit.takesEffect) run();
    throw new Error('The store is out of order.');
  };
  const store = {
    read: async (key: string) => {
      const text = call(() => entries.get(key) ?? null);
      // Reading a damaged entry fails, while overwriting or deleting it works.
      assert.notEqual(text, 'damaged');
      return text;
    },
    write: async (key: string, text: string) => {
      assert.match(key, /^[\w.-]+$/);
      assert.ok(Buffer.byteLength(text) <= 2048);
      // A cut through the middle of an emoji would leave half a surrogate pair on each side.
      assert.ok(text.isWellFormed());
      call(() => entries.set(key, text));
    },
    delete: async (key: string) => void call(() => entries.delete(key)),
  };
  return { entries, limit, store };
}

/**
 * One repeat in `longer` has 10 UTF-16 units but 24 bytes, so 500 make 12000 bytes: pieces
 * measured by `length` would exceed the limit.
 */
const texts = {
  short: '{"accessToken":"a"}',
  long: 'x'.repeat(9000),
  longer: 'नमस्ते 🏏 '.repeat(500),
  'like an own entry': 'pieces a 3',
  empty: '',
};

test('any text comes back as it was, and leaves nothing behind', async () => {
  const { entries, store } = createSmallStore();
  const { readText, writeText, deleteText } = createTextStore(store);
  // There and back, so that each text replaces its neighbour in both directions, long over short
  // and short over long.
  for (const text of [...Object.values(texts), ...Object.values(texts).toReversed()]) {
    await writeText('session', text);
    assert.equal(await readText('session'), text);
  }
  await writeText('session', texts.short);
  // A short text is one entry under its own key, and the pieces of the longer text before it are
  // gone.
  assert.deepEqual([...entries], [['session', texts.short]]);
  await writeText('session', texts.long);
  await deleteText('session');
  assert.equal(entries.size, 0);
  assert.equal(await readText('session'), undefined);
});

test('a write that is interrupted anywhere leaves the old text or the new one, and no lasting remains', async () => {
  for (const [before, after] of [
    [texts.short, texts.long],
    [texts.long, texts.longer],
    [texts.longer, texts.long],
    [texts.longer, texts.short],
  ] as const) {
    for (const takesEffect of [false, true]) {
      let isDone = false;
      for (let calls = 0; !isDone; calls += 1) {
        const { entries, limit, store } = createSmallStore();
        await createTextStore(store).writeText('session', before);
        // The limit starts only now, so the old text is complete.
        Object.assign(limit, { calls, takesEffect });
        // A new text store over the same entries, as after a restart: it can rely on nothing but
        // what was stored.
        const failed = await createTextStore(store)
          .writeText('session', after)
          .then(
            () => false,
            () => true,
          );
        // A counter that is not negative means that no call failed: the write has been interrupted
        // at each of its calls, and the loop can end.
        isDone = limit.calls >= 0;
        limit.calls = Infinity;

        const { readText, writeText } = createTextStore(store);
        const text = await readText('session');
        // A write that reports success must have left the new text; only a failed one may leave
        // the old.
        assert.ok(text === after || (failed && text === before));
        if (failed && !takesEffect) assert.equal(text, before);
        await writeText('session', texts.long);
        // 9000 bytes in pieces of at most 2048 make 5, besides the entry under the key itself.
        // More would be remains of the interrupted write.
        assert.equal(entries.size, 1 + 5);
      }
    }
  }
});

test('a deletion that is interrupted anywhere can be made again', async () => {
  for (let calls = 0, isDone = false; !isDone; calls += 1) {
    const { entries, limit, store } = createSmallStore();
    const { readText, writeText, deleteText } = createTextStore(store);
    await writeText('session', texts.long);
    limit.calls = calls;
    await deleteText('session').catch(() => undefined);
    isDone = limit.calls >= 0;
    limit.calls = Infinity;
    // Half a deletion must not make reading fail or answer a part of the text.
    assert.ok([texts.long, undefined].includes(await readText('session')));
    await deleteText('session');
    assert.equal(entries.size, 0);
  }
});

test('entries that the phone can no longer read are replaced or deleted like others', async () => {
  const { entries, store } = createSmallStore();
  const { readText, writeText, deleteText } = createTextStore(store);
  const damage = async () => {
    await writeText('session', texts.long);
    for (const key of entries.keys()) entries.set(key, 'damaged');
  };
  await damage();
  await assert.rejects(readText('session'));
  await writeText('session', texts.short);
  assert.deepEqual([...entries], [['session', texts.short]]);
  await damage();
  await deleteText('session');
  assert.equal(entries.size, 0);
});

test('calls at the same time take effect in their order', async () => {
  const { readText, writeText } = createTextStore(createSmallStore().store);
  // None waits for another here: the first read must see the first text, although the write needs
  // several calls and another write follows.
  const [, first, , second] = await Promise.all([
    writeText('session', texts.long),
    readText('session'),
    writeText('session', texts.longer),
    readText('session'),
  ]);
  assert.equal(first, texts.long);
  assert.equal(second, texts.longer);
});

test('keys with other characters stay apart', async () => {
  const { readText, writeText } = createTextStore(createSmallStore().store);
  // The store takes neither "/" nor ":" in keys. If both were replaced by the same character, the
  // second text would overwrite the first.
  await writeText('photo.a/b', 'first');
  await writeText('photo.a:b', 'second');
  assert.equal(await readText('photo.a/b'), 'first');
});

test('a text that the phone never hands out holds up no other', async () => {
  const { store } = createSmallStore();
  const read = (key: string) => (key === 'photo' ? new Promise<never>(() => {}) : store.read(key));
  const { readText, writeText } = createTextStore({ ...store, read });
  // This read never ends, so it isn't awaited. One queue shared by all keys would leave the next
  // write waiting forever.
  void readText('photo');
  await writeText('session', texts.short);
  assert.equal(await readText('session'), texts.short);
});
