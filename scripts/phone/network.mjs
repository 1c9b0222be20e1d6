import { request as sendRequest } from 'node:http';

/** A phone's requests. They reach this computer only. */
export function createNetwork() {
  const underWay = new Set();

  /** Fails when the reply breaks off, and when there is none. Node's `fetch` would give up by itself. */
  async function request(address, { body, ...given }) {
    if (new URL(address).hostname !== 'localhost') throw new Error('There is no way to this host');
    // Node doesn't add it for a DELETE, whose body then never arrives.
    const length = body && { 'Content-Length': Buffer.byteLength(body) };
    const options = { ...given, headers: { ...given.headers, ...length }, agent: false };
    underWay.add(options);
    try {
      const reply = await new Promise((resolve, reject) => {
        sendRequest(address, options, resolve).on('error', reject).end(body);
      });
      const { statusCode: status, headers } = reply;
      return { status, headers, body: Buffer.concat(await reply.toArray()) };
    } finally {
      underWay.delete(options);
    }
  }

  return { request, isBusy: () => underWay.size > 0 };
}
