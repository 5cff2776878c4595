import { Hono } from 'hono';
import { matchParams } from '../src/utils/url.ts';
import { comments } from './comments.ts';
import { Community } from './community.ts';
import { PICTURES } from './data/pictures.ts';
import { discover } from './discover.ts';
import { gifting } from './gifting.ts';
import { goods } from './goods.ts';
import { groups } from './groups.ts';
import { inbox } from './inbox.ts';
import { offers } from './offers.ts';
import { people } from './people.ts';
import { registry } from './registry.ts';
import { search } from './search.ts';
import { stickers } from './stickers.ts';
import { topics } from './topics.ts';
import { webPages } from './webPages.ts';

/** What every handler knows of its request. */
export interface BackendEnv {
  Variables: {
    /** The person whose token came along; 0 without one. */
    userId: number;
  };
}

/** A family of endpoints, made anew at each reset like the community that it serves. Paths begin with "/api". */
export type Family = (community: Community) => Hono<BackendEnv>;

const families: Family[] = [
  topics,
  comments,
  people,
  groups,
  goods,
  discover,
  inbox,
  search,
  stickers,
  offers,
  registry,
  gifting,
  webPages,
];

export interface RequestEntry {
  method: string;
  path: string;
  status: number | 'no answer';
  milliseconds: number;
  sent: string;
  answered: string;
}

export type Fault =
  /** No answer at all, as without a network. */
  | 'offline'
  /** An answer with this HTTP status. */
  | { status: number }
  /** The service answers, and says no: `rc` of the envelope, or of the data inside it. */
  | { rc: number; message?: string }
  | { innerRc: number; message?: string }
  /** The right answer, late. */
  | { delay: number };

const envelope = (data: unknown, rc = 0, err_msg = '') => Response.json({ rc, err_msg, data });

/** The maker's services in one script: a function from a request to its answer, and what people have changed so far. */
export class Backend {
  requests: RequestEntry[] = [];
  /** The sample data, with what people have done since the last reset. */
  community!: Community;
  /** Where pages find the pictures of the sample data, and uploaded files. */
  pictures = PICTURES;
  /** Puts an uploaded file there. */
  keepFile = async (_name: string, _file: Blob): Promise<void> => {};
  private app = new Hono<BackendEnv>();
  private readonly faults = new Map<string, Fault>();
  private readonly held = new Map<string, Promise<void>>();
  private readonly watchers = new Set<() => void>();

  constructor() {
    this.reset();
  }

  /** Everything as it was at first. */
  reset(): void {
    const app = new Hono<BackendEnv>();
    app.use(async (context, next) => {
      context.set('userId', Number(/^token-of-(\d+)$/.exec(context.req.header('Authorization') ?? '')?.[1] ?? 0));
      await next();
    });
    this.community = new Community((name, file) => this.keepFile(name, file));
    for (const family of families) app.route('/', family(this.community));
    // Videos are sent to their address without the page's client.
    app.put('/uploads/:name', () => new Response());
    app.notFound((context) =>
      Response.json({ rc: 501, err_msg: `${context.req.method} ${context.req.path} is not built` }, { status: 501 }),
    );
    this.app = app;
    this.faults.clear();
    this.held.clear();
    this.requests = [];
    this.changed();
  }

  /** Makes an endpoint, as "POST /forum/topic/:id/like", misbehave until told otherwise. */
  fault(endpoint: string, fault: Fault | null): void {
    if (fault) this.faults.set(endpoint, fault);
    else this.faults.delete(endpoint);
  }

  /** Keeps the endpoint's next answers back until the returned function is called, so that answers can overtake. */
  hold(endpoint: string): () => void {
    let release = () => {};
    const gate = new Promise<void>((resolve) => {
      release = resolve;
    });
    this.held.set(endpoint, gate);
    return () => {
      if (this.held.get(endpoint) === gate) this.held.delete(endpoint);
      release();
    };
  }

  fetch = async (input: RequestInfo | URL, init?: RequestInit): Promise<Response> => {
    const request = new Request(input, init);
    const { pathname, search } = new URL(request.url);
    const started = performance.now();
    const sent = await request.clone().text();
    const entry: RequestEntry = {
      method: request.method,
      path: pathname.replace(/^\/api/, '') + search,
      status: 'no answer',
      milliseconds: 0,
      sent,
      answered: '',
    };
    try {
      const response = await this.answer(request, `${request.method} ${pathname.replace(/^\/api/, '')}`);
      entry.status = response.status;
      entry.answered = await response.clone().text();
      return response;
    } finally {
      entry.milliseconds = Math.round(performance.now() - started);
      this.requests = [...this.requests, entry];
      this.changed();
    }
  };

  watch(watcher: () => void): () => void {
    this.watchers.add(watcher);
    return () => this.watchers.delete(watcher);
  }

  private async answer(request: Request, endpoint: string): Promise<Response> {
    const of = <Value>(settings: Map<string, Value>) =>
      [...settings].find(([pattern]) => matchParams(endpoint, pattern))?.[1];
    await of(this.held);
    const fault = of(this.faults);
    if (fault === 'offline') throw new TypeError('Network request failed');
    if (fault && 'status' in fault) return new Response('', { status: fault.status });
    if (fault && 'rc' in fault) return envelope(null, fault.rc, fault.message);
    if (fault && 'innerRc' in fault) return envelope({ rc: fault.innerRc, msg: fault.message });
    if (fault) await new Promise((resolve) => setTimeout(resolve, fault.delay));
    const response = await this.app.fetch(request);
    return new Response((await response.text()).replaceAll(PICTURES, this.pictures), response);
  }

  private changed(): void {
    for (const watcher of this.watchers) watcher();
  }
}
