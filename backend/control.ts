import { gunzipSync } from 'node:zlib';
import type { HttpBindings } from '@hono/node-server';
import { RESPONSE_ALREADY_SENT } from '@hono/node-server/utils/response';
import { type Context, Hono, type MiddlewareHandler, type Next } from 'hono';
import { routePath } from 'hono/route';
import type { ContentfulStatusCode } from 'hono/utils/http-status';
import { refuse, tokenOf } from './routes/replies';
import { type Backend, createState } from './state';

/** What happens to the next requests that fit. What isn't set is as usual. */
export type Fault = {
  /** "/health" or, with a star for any text, "/api/*". */
  path: string;
  method?: string;
  /** Only the requests of one member, by name. */
  member?: string;
  /** How many requests it meets. Absent: all, until the faults are taken away. */
  times?: number;
  /** Milliseconds before the answer. */
  delay?: number;
  /** Answers so, without doing what was asked. */
  status?: number;
  body?: unknown;
  /** Never answers, ends the connection without an answer, or sends half or none of the text. */
  answer?: 'none' | 'cut off' | 'half' | 'empty';
  /** Does what was asked first, so that the fault meets only the answer. */
  booked?: boolean;
};

export type ReceivedRequest = {
  time: string;
  method: string;
  path: string;
  query: Record<string, string[]>;
  headers: Record<string, string>;
  /** The member's name, when somebody was signed in. */
  member?: string;
  body?: unknown;
  status?: number;
  /** The backend has no such call. */
  isUnknown?: true;
  /** What a fault made of the answer. */
  spoiled?: Fault['answer'];
};

const KEPT = 5000;

const fits = (path: string, pattern: string) =>
  new RegExp(`^${pattern.replaceAll(/[.+?^${}()|[\]\\]/g, '\\$&').replaceAll('*', '.*')}$`).test(
    path,
  );

/** Changes what the patch names and leaves the rest. Null takes a value away. */
export function merge(value: unknown, patch: unknown): unknown {
  if (!isRecord(patch)) return patch;
  const merged = isRecord(value) ? { ...value } : {};
  for (const [name, part] of Object.entries(patch))
    if (part === null) delete merged[name];
    else merged[name] = merge(merged[name], part);
  return merged;
}

const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

const LONGEST_TEXT = 100_000;

/** A photo is many megabytes of text, which the list of requests would keep and send again. */
const withoutPhotos = (_: string, value: unknown) =>
  typeof value === 'string' && value.length > LONGEST_TEXT ? `(${value.length} characters)` : value;

function parse(text: string, revive?: typeof withoutPhotos): unknown {
  try {
    return JSON.parse(text, revive);
  } catch {
    return text || undefined;
  }
}

/** Lets tests, and the start page, see and steer what the backend does. */
export function createControl(backend: Backend) {
  let faults: Fault[] = [];
  let received: ReceivedRequest[] = [];

  const nameOf = (token: string | undefined) =>
    Object.entries(backend.state.members).find(([, { user }]) => user.token === token)?.[0];

  const watch: MiddlewareHandler = async (c, next) => {
    const { method, path } = c.req;
    const member = nameOf(tokenOf(c));
    const request: ReceivedRequest = {
      time: new Date(backend.now()).toISOString(),
      method,
      path,
      query: c.req.queries(),
      headers: c.req.header(),
      member,
      body: method === 'GET' ? undefined : parse(await c.req.text(), withoutPhotos),
    };
    received = [...received.slice(1 - KEPT), request];

    const fault = faults.find(
      (one) =>
        fits(path, one.path) &&
        (!one.method || one.method === method) &&
        (!one.member || one.member === member),
    );
    if (fault?.times !== undefined) {
      fault.times -= 1;
      faults = faults.filter(({ times }) => times !== 0);
    }
    request.spoiled = fault?.answer;
    const answer = await answerWith(c, next, fault);
    if (answer) {
      // Else the headers of the answer that it replaces would stay.
      c.res = undefined;
      c.res = answer;
    }
    request.status = c.res.status;
    if (!fault && request.status === 404 && routePath(c) === '/api/*') request.isUnknown = true;
    if (answer !== RESPONSE_ALREADY_SENT) c.header('Date', new Date(backend.now()).toUTCString());
  };

  const routes = new Hono()
    .get('/state', (c) => c.json(backend.state))
    .patch('/state', async (c) => {
      backend.state = merge(backend.state, await c.req.json()) as Backend['state'];
      return c.json(backend.state);
    })
    .post('/reset', async (c) => {
      const { time } = (parse(await c.req.text()) ?? {}) as { time?: string };
      backend.state = createState(backend.restaurants, time);
      faults = [];
      received = [];
      return c.json({});
    })
    .get('/faults', (c) => c.json(faults))
    .post('/faults', async (c) => {
      faults.push(await c.req.json<Fault>());
      return c.json(faults);
    })
    .put('/faults', async (c) => {
      faults = await c.req.json<Fault[]>();
      return c.json(faults);
    })
    .delete('/faults', (c) => {
      faults = [];
      return c.json(faults);
    })
    .get('/requests', (c) => {
      const { path: pattern = '*', last = KEPT } = c.req.query();
      return c.json(received.filter(({ path }) => fits(path, pattern)).slice(-Number(last)));
    })
    .get('/charges', (c) =>
      c.json(
        Object.fromEntries(
          Object.entries(backend.state.members).map(([name, { ledger }]) => [name, ledger.charges]),
        ),
      ),
    )
    .get('/events', (c) =>
      c.json(
        received
          .filter(({ path }) => path.endsWith('/events'))
          .flatMap(({ body }) => (body as { events?: unknown[] }).events ?? []),
      ),
    );

  return { watch, routes };
}

async function answerWith(c: Context, next: Next, fault: Partial<Fault> = {}) {
  if (fault.booked) await next();
  if (fault.delay) await new Promise((resolve) => setTimeout(resolve, fault.delay));
  if (fault.answer === 'none') await new Promise(() => {});
  if (fault.answer === 'cut off') {
    (c.env as HttpBindings).incoming.socket.destroy();
    return RESPONSE_ALREADY_SENT;
  }
  if (fault.status !== undefined) {
    const status = fault.status as ContentfulStatusCode;
    return fault.body === undefined
      ? refuse(c, status, ['Uh Oh', 'A test asked for this failure.', 'planned_failure'])
      : c.json(fault.body, status);
  }
  if (!fault.booked) await next();
  if (fault.answer === 'half' || fault.answer === 'empty') {
    const { status, headers } = c.res;
    const sent = Buffer.from(await c.res.arrayBuffer());
    const text = String(headers.get('Content-Encoding') === 'gzip' ? gunzipSync(sent) : sent);
    return new Response(fault.answer === 'half' ? text.slice(0, text.length / 2) : '', {
      status,
      headers: { 'Content-Type': headers.get('Content-Type') ?? 'application/json' },
    });
  }
}
