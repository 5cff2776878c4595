import { type Context, Hono } from 'hono';
import type { UserRecord } from '#api/records.ts';
import type { Entities } from '#baby-registry/data/records.ts';
import type { BackendEnv } from './index.ts';

/** A request's query, body and path parameters, merged. Values from the URL or a form are strings. */
// biome-ignore lint/suspicious/noExplicitAny: each endpoint knows its own fields
export type Fields = Record<string, any>;

/** Handlers by method and path; each returns the `data` of its response, or a whole response. */
export type Endpoints = Record<string, (fields: Fields, me: UserRecord) => unknown>;

const RC_REQUIRE_SIGN_UP = 7000;

class Refusal extends Error {
  constructor(readonly envelope: object) {
    super('The service says no');
  }
}

/** Refuses an action with an inner `rc`; `msg` tells the user why. */
export function refuse(msg: string, rc = 1): never {
  throw new Refusal({ rc: 0, err_msg: '', data: { rc, msg } });
}
/** Responds to a guest with the request to sign up. */
export function membersOnly(me: UserRecord): void {
  if (me.is_guest) refuse('Please sign up to join in.', RC_REQUIRE_SIGN_UP);
}
/** Rejects the request with an `rc` in the envelope. */
export function deny(err_msg: string, rc = 403): never {
  throw new Refusal({ rc, err_msg });
}

/** The registry service's own envelope; some responses add fields beside `result`. */
export const registryResponse = (result: unknown = null, entities: Partial<Entities> = {}, more: object = {}) =>
  Response.json({ rc: 0, err_msg: '', result, entities, ...more });

async function fieldsOf({ req }: Context): Promise<Fields> {
  const type = req.header('Content-Type') ?? '';
  const body = type.startsWith('multipart/')
    ? await req.parseBody({ all: true })
    : req.method !== 'GET' && (await req.json());
  return { ...req.query(), ...body, ...req.param() };
}

/** Makes an app that serves these endpoints to the community's users. */
export function serve(people: Map<string, UserRecord>, endpoints: Endpoints): Hono<BackendEnv> {
  const app = new Hono<BackendEnv>();
  for (const [endpoint, handler] of Object.entries(endpoints)) {
    const [method = '', path = ''] = endpoint.split(' ');
    app.on(method, `/api${path}`, async (context) => {
      try {
        const fields = await fieldsOf(context);
        const me = people.get(String(context.get('userId'))) ?? deny('Please sign in.');
        if (Number(fields.user_id) && String(fields.user_id) !== String(me.id))
          deny('This is somebody else’s account.');
        const data = await handler(fields, me);
        return data instanceof Response ? data : Response.json({ rc: 0, err_msg: '', data });
      } catch (error) {
        if (error instanceof Refusal) return Response.json(error.envelope);
        throw error;
      }
    });
  }
  return app;
}
