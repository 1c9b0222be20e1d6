/** A phone's requests. They reach this computer only. */
export function createNetwork() {
  const underWay = new Set();

  async function request(address, { signal, ...options } = {}) {
    if (new URL(address).hostname !== 'localhost') throw new TypeError('Network request failed');
    // The app's signal is one of the phone's own, which Node doesn't know.
    const controller = new AbortController();
    signal?.addEventListener('abort', () => controller.abort());
    if (signal?.aborted) controller.abort();
    underWay.add(controller);
    try {
      const reply = await fetch(address, { ...options, signal: controller.signal });
      // A phone hands a reply over when all of it has come.
      await reply.clone().arrayBuffer();
      return reply;
    } finally {
      underWay.delete(controller);
    }
  }

  return { fetch: request, isBusy: () => underWay.size > 0 };
}
