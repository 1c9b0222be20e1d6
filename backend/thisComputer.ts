import type { MiddlewareHandler } from 'hono';

export const isLoopback = (origin: string) =>
  /^https?:\/\/(localhost|127\.0\.0\.1|\[::1\])(:\d+)?$/.test(origin);

/**
 * Any web page that is open in a browser here can send requests to this port. Its `Origin` gives it
 * away or, when its own name has been pointed at this computer, the `Host`.
 */
export const onlyFromThisComputer: MiddlewareHandler = async (c, next) => {
  const asked = new URL(c.req.url).origin;
  const asking = c.req.header('Origin') ?? asked;
  if (isLoopback(asked) && isLoopback(asking)) return next();
  return c.text('The backend is steered only from its own computer, as "localhost".', 403);
};
