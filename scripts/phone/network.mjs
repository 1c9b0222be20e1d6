/** A phone's requests. They reach this computer only. */
export function createNetwork() {
  const underWay = new Set();

  /** Fails when the reply breaks off, and when there is none. */
  async function request(address, { headers, ...options }) {
    if (new URL(address).hostname !== 'localhost') throw new Error('There is no way to this host');
    underWay.add(options);
    try {
      // On a busy computer Node takes a connection that the server has just closed.
      const reply = await fetch(address, {
        ...options,
        headers: { ...headers, connection: 'close' },
      });
      return {
        address: reply.url,
        status: reply.status,
        headers: Object.fromEntries(reply.headers),
        body: Buffer.from(await reply.arrayBuffer()),
      };
    } finally {
      underWay.delete(options);
    }
  }

  return { request, isBusy: () => underWay.size > 0 };
}
