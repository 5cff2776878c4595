import { Hono } from 'hono';
import { matchParams } from '#utils/url.ts';
import { carSeats } from './carSeats.ts';
import { comments } from './comments.ts';
import { Community } from './community.ts';
import { PICTURES } from './data/pictures.ts';
import { discover } from './discover.ts';
import { gifting } from './gifting.ts';
import { goods } from './goods.ts';
import { groups } from './groups.ts';
import { guestPurchases } from './guestPurchases.ts';
import { inbox } from './inbox.ts';
import { instagram } from './instagram.ts';
import { offers } from './offers.ts';
import { partnerLeads } from './partnerLeads.ts';
import { people } from './people.ts';
import { productInterests } from './productInterests.ts';
import { recommendationFeeds } from './recommendationFeeds.ts';
import { registry } from './registry.ts';
import { registryGoods } from './registryGoods.ts';
import { registryPromos } from './registryPromos.ts';
import { search } from './search.ts';
import { articles } from './sites/articles.ts';
import { partners } from './sites/partners.ts';
import { shops } from './sites/shops.ts';
import { staticAssets } from './sites/staticAssets.ts';
import { stickers } from './stickers.ts';
import { topics } from './topics.ts';
import { transfer } from './transfer.ts';
import { weeklyReport } from './weeklyReport.ts';

/** The context that every handler gets with its request. */
export interface BackendEnv {
  Variables: {
    /** The id of the user whose token was sent; 0 without a token. */
    userId: number;
  };
}

/** A family of endpoints, rebuilt with the community at each reset. Paths begin with "/api". */
type Family = (community: Community) => Hono<BackendEnv>;

const families: Family[] = [
  topics,
  comments,
  people,
  groups,
  goods,
  discover,
  recommendationFeeds,
  productInterests,
  weeklyReport,
  inbox,
  instagram,
  search,
  stickers,
  offers,
  partnerLeads,
  registry,
  registryGoods,
  registryPromos,
  carSeats,
  gifting,
  guestPurchases,
  transfer,
  articles,
  shops,
  partners,
  staticAssets,
];

interface RequestEntry {
  method: string;
  path: string;
  /** The endpoint as `fault` names it: "GET /forum/topic/:id/replies". */
  endpoint: string;
  status: number | 'waiting' | 'no response';
  milliseconds: number;
  sent: string;
  received: string;
}

export type Fault =
  /** No response at all, as without a network. */
  | 'offline'
  /** A success with `{}` as its data. */
  | 'empty'
  /** A response with this HTTP status. */
  | { status: number }
  /** A refusal: an `rc` in the envelope, or in the data inside it. */
  | { rc: number; message?: string }
  | { innerRc: number; message?: string }
  /** The normal response, delayed; with `once`, later responses overtake it. */
  | { delay: number; once?: boolean };

const named = (method: string, path: string) => `${method} ${path.replace(/^\/api/, '')}`;
const envelope = (data: unknown, rc = 0, err_msg = '') => Response.json({ rc, err_msg, data });

/**
 * The stand-in for all our services: a function from a request to its response, with the state that users have changed.
 */
export class Backend {
  requests: RequestEntry[] = [];
  /** The sample data, with all changes since the last reset. */
  community!: Community;
  /** The base URL of the sample images and of uploaded files. */
  pictures = PICTURES;
  /** Makes an uploaded file available under `pictures`. */
  keepFile = async (_name: string, _file: Blob): Promise<void> => {};
  /** Every endpoint, as "POST /forum/topic/:id/like". */
  endpoints: string[] = [];
  readonly faults = new Map<string, Fault>();
  private app = new Hono<BackendEnv>();
  private readonly held = new Map<string, { gate: Promise<void>; once: boolean }>();
  private readonly watchers = new Set<() => void>();

  constructor() {
    this.reset();
  }

  /** Restores the sample data. */
  reset(): void {
    const app = new Hono<BackendEnv>();
    app.use(async (context, next) => {
      context.set('userId', Number(/^token-of-(\d+)$/.exec(context.req.header('Authorization') ?? '')?.[1] ?? 0));
      await next();
    });
    this.community = new Community((name, file) => this.keepFile(name, file));
    for (const family of families) app.route('/', family(this.community));
    // Videos are uploaded straight to their URL, not through the API client.
    app.put('/uploads/:name', () => new Response());
    app.notFound((context) =>
      Response.json({ rc: 501, err_msg: `${context.req.method} ${context.req.path} is not built` }, { status: 501 }),
    );
    this.app = app;
    this.endpoints = app.routes.filter(({ method }) => method !== 'ALL').map(({ method, path }) => named(method, path));
    this.faults.clear();
    this.held.clear();
    this.requests = [];
    this.changed();
  }

  /** Makes an endpoint fail or respond late, until it is called again with null. */
  fault(endpoint: string, fault: Fault | null): void {
    if (fault) this.faults.set(endpoint, fault);
    else this.faults.delete(endpoint);
    this.changed();
  }

  /** Holds back the endpoint's next responses until the returned function is called; with `once`, only the first. */
  hold(endpoint: string, { once = false } = {}): () => void {
    let release = () => {};
    const gate = new Promise<void>((resolve) => {
      release = resolve;
    });
    this.held.set(endpoint, { gate, once });
    return () => {
      if (this.held.get(endpoint)?.gate === gate) this.held.delete(endpoint);
      release();
    };
  }

  fetch = async (input: RequestInfo | URL, init?: RequestInit): Promise<Response> => {
    const request = new Request(input, init);
    const { pathname, search } = new URL(request.url);
    const asked = named(request.method, pathname);
    const started = performance.now();
    const entry: RequestEntry = {
      method: request.method,
      path: pathname.replace(/^\/api/, '') + search,
      endpoint: this.endpoints.find((endpoint) => matchParams(asked, endpoint)) ?? asked,
      status: 'waiting',
      milliseconds: 0,
      sent: await request.clone().text(),
      received: '',
    };
    this.requests = [...this.requests, entry];
    this.changed();
    try {
      const response = await this.answer(request, asked);
      entry.received = await response.clone().text();
      entry.status = response.status;
      return response;
    } catch (error) {
      entry.status = 'no response';
      throw error;
    } finally {
      entry.milliseconds = Math.round(performance.now() - started);
      this.changed();
    }
  };

  watch(watcher: () => void): () => void {
    this.watchers.add(watcher);
    return () => this.watchers.delete(watcher);
  }

  private async answer(request: Request, asked: string): Promise<Response> {
    const of = <Value>(settings: Map<string, Value>) =>
      [...settings].find(([endpoint]) => matchParams(asked, endpoint)) ?? [];
    const [heldEndpoint = '', held] = of(this.held);
    if (held?.once) this.held.delete(heldEndpoint);
    const [endpoint = '', fault] = of(this.faults);
    const late = typeof fault === 'object' && 'delay' in fault ? fault : undefined;
    if (late?.once) this.fault(endpoint, null);
    // The request takes effect at once; only the response is delayed.
    const response = await this.respond(request, fault);
    await held?.gate;
    if (late) await new Promise((resolve) => setTimeout(resolve, late.delay));
    if (!response) throw new TypeError('Network request failed');
    const text = (await response.text())
      .replaceAll(PICTURES, this.pictures)
      .replaceAll(encodeURIComponent(PICTURES), encodeURIComponent(this.pictures));
    return new Response(text, response);
  }

  private respond(request: Request, fault?: Fault): Response | Promise<Response> | undefined {
    if (fault === 'offline') return undefined;
    if (fault === 'empty') return envelope({});
    if (fault && 'status' in fault) return new Response('', { status: fault.status });
    if (fault && 'rc' in fault) return envelope(null, fault.rc, fault.message);
    if (fault && 'innerRc' in fault) return envelope({ rc: fault.innerRc, msg: fault.message });
    return this.app.fetch(request);
  }

  private changed(): void {
    for (const watcher of this.watchers) watcher();
  }
}
