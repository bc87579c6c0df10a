import { randomUUID } from 'node:crypto';

const pushToken = async () => Response.json({ data: { expoPushToken: 'ExponentPushToken[test]' } });

/** The modules behind React Native's `fetch`. An answer reaches the app when its last byte is there, or not at all. */
export function networkModules(emit: (event: string, body: unknown[]) => void) {
  const underWay = new Map<number, AbortController>();
  const received = new Map<string, string>();

  async function exchange(id: number, url: string, request: RequestInit) {
    const cancel = new AbortController();
    underWay.set(id, cancel);
    try {
      const isPushService = url.startsWith('https://exp.host/');
      const answer = await (isPushService ? pushToken() : fetch(url, { ...request, signal: cancel.signal }));
      emit('didReceiveNetworkResponse', [id, answer.status, Object.fromEntries(answer.headers), url]);
      const text = await answer.text();
      const blobId = randomUUID();
      received.set(blobId, text);
      emit('didReceiveNetworkData', [id, { blobId, offset: 0, size: text.length }]);
      emit('didCompleteNetworkResponse', [id, null]);
    } catch (error) {
      emit('didCompleteNetworkResponse', [id, String(error)]);
    } finally {
      underWay.delete(id);
    }
  }

  const nothing = () => undefined;
  return {
    isWaiting: () => underWay.size > 0,
    Networking: {
      addListener: nothing,
      removeListeners: nothing,
      sendRequest: (
        method: string,
        url: string,
        id: number,
        headers: [string, string][],
        { string: body }: { string?: string },
      ) => void exchange(id, url, { method, headers, body }),
      abortRequest: (id: number) => underWay.get(id)?.abort(),
    },
    BlobModule: {
      getConstants: () => ({ BLOB_URI_SCHEME: 'content', BLOB_URI_HOST: 'x' }),
      addNetworkingHandler: nothing,
      createFromParts: nothing,
      release: (blobId: string) => void received.delete(blobId),
    },
    FileReaderModule: { readAsText: async ({ blobId }: { blobId: string }) => received.get(blobId) },
  };
}
