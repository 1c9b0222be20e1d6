/**
 * The client under React Native's `fetch`. By events it tells what becomes of a request, and it keeps the
 * body of a reply until the app reads it.
 */
export function modules({ system, storage, network, later, emit }) {
  const bodies = new Map();
  const underWay = new Map();
  let latestId = 0;

  function keep(body) {
    const blobId = `reply ${bodies.size}`;
    bodies.set(blobId, body);
    return { blobId, offset: 0, size: body.length };
  }

  async function send(id, address, { responseType, ...request }) {
    const controller = new AbortController();
    underWay.set(id, controller);
    try {
      const reply = await network.request(address, { ...request, signal: controller.signal });
      later(() => {
        emit('didReceiveNetworkResponse', [id, reply.status, reply.headers, address]);
        const body = responseType === 'blob' ? keep(reply.body) : reply.body.toString();
        emit('didReceiveNetworkData', [id, body]);
        emit('didCompleteNetworkResponse', [id, null, false]);
      });
    } catch (error) {
      later(() => emit('didCompleteNetworkResponse', [id, String(error), false]));
    } finally {
      underWay.delete(id);
    }
  }

  const sendRequest = {
    ios({ method, url, headers, data, responseType }, tellId) {
      const id = ++latestId;
      tellId(id);
      send(id, url, { method, headers, body: data.string, responseType });
    },
    android(method, url, id, headers, data, responseType) {
      const named = Object.fromEntries(headers);
      send(id, url, { method, headers: named, body: data.string, responseType });
    },
  };

  return {
    Networking: {
      sendRequest: sendRequest[system],
      abortRequest: (id) => underWay.get(id)?.abort(),
      clearCookies(done) {
        if (system === 'android') storage.pageCookies.clear();
        done(true);
      },
    },
    BlobModule: {
      getConstants: () => ({ BLOB_URI_SCHEME: 'blob', BLOB_URI_HOST: null }),
      createFromParts: (parts, id) =>
        bodies.set(id, Buffer.from(parts.map(({ data }) => data).join(''))),
    },
    FileReaderModule: {
      readAsText: async ({ blobId, offset, size }, encoding) =>
        new TextDecoder(encoding).decode(bodies.get(blobId).subarray(offset, offset + size)),
    },
  };
}
