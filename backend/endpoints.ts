import { type Context, Hono } from 'hono';
import type { UserRecord } from '#api/records.ts';
import type { Entities } from '#baby-registry/data/records.ts';
import type { BackendEnv } from './index.ts';

/** A request's query, body and path parameters in one. What came in the address or a form is text. */
// biome-ignore lint/suspicious/noExplicitAny: each endpoint knows its own fields
export type Fields = Record<string, any>;

/** By method and path; each gives the `data` of its answer, or an answer of another form. */
export type Endpoints = Record<string, (fields: Fields, me: UserRecord) => unknown>;

const RC_REQUIRE_SIGN_UP = 7000;

class Refusal extends Error {
  constructor(readonly envelope: object) {
    super('The service says no');
  }
}

/** The request arrived, and the action is not done: `msg` tells the user why. */
export function refuse(msg: string, rc = 1): never {
  throw new Refusal({ rc: 0, err_msg: '', data: { rc, msg } });
}
/** For what only members may do. */
export function membersOnly(me: UserRecord): void {
  if (me.is_guest) refuse('Please sign up to join in.', RC_REQUIRE_SIGN_UP);
}
/** The request itself is not allowed. */
export function deny(err_msg: string, rc = 403): never {
  throw new Refusal({ rc, err_msg });
}

/** The registry service wraps its answers in its own way; some stand beside `result`. */
export const registryAnswer = (result: unknown = null, entities: Partial<Entities> = {}, more: object = {}) =>
  Response.json({ rc: 0, err_msg: '', result, entities, ...more });

async function fieldsOf({ req }: Context): Promise<Fields> {
  const type = req.header('Content-Type') ?? '';
  const body = type.startsWith('multipart/')
    ? await req.parseBody({ all: true })
    : req.method !== 'GET' && (await req.json());
  return { ...req.query(), ...body, ...req.param() };
}

/** An app that answers these endpoints to people of the community. */
export function serve(people: Map<string, UserRecord>, endpoints: Endpoints): Hono<BackendEnv> {
  const app = new Hono<BackendEnv>();
  for (const [endpoint, answer] of Object.entries(endpoints)) {
    const [method = '', path = ''] = endpoint.split(' ');
    app.on(method, `/api${path}`, async (context) => {
      try {
        const fields = await fieldsOf(context);
        const me = people.get(String(context.get('userId'))) ?? deny('Please sign in.');
        if (Number(fields.user_id) && String(fields.user_id) !== String(me.id))
          deny('This is somebody else’s account.');
        const data = await answer(fields, me);
        return data instanceof Response ? data : Response.json({ rc: 0, err_msg: '', data });
      } catch (error) {
        if (error instanceof Refusal) return Response.json(error.envelope);
        throw error;
      }
    });
  }
  return app;
}
