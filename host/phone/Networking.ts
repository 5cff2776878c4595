import { encodeForm, type FormPart } from '../platform/FormData.ts';

type Emit = (name: string, args: unknown[]) => void;
export type Respond = (request: Request) => Promise<Response>;

interface RequestData {
  string?: string;
  formData?: FormPart[];
}

/** The phone's `Networking` module: hands the script's requests to `respond`. */
export class Networking {
  /** Requests that are on their way. */
  readonly pending = new Set<number>();
  private lastId = 0;

  constructor(
    private readonly emit: Emit,
    private readonly respond: Respond,
  ) {}

  readonly ios = {
    sendRequest: (
      query: { method: string; url: string; headers: Record<string, string>; data: RequestData },
      callback: (id: number) => void,
    ) => {
      this.lastId += 1;
      callback(this.lastId);
      this.send(this.lastId, query.url, query.method, query.headers, query.data);
    },
    abortRequest: (id: number) => void this.pending.delete(id),
  };

  readonly android = {
    sendRequest: (method: string, url: string, id: number, headers: [string, string][], data: RequestData) => {
      this.send(id, url, method, headers, data);
    },
    abortRequest: (id: number) => void this.pending.delete(id),
  };

  private async send(id: number, url: string, method: string, headers: HeadersInit, data: RequestData) {
    this.pending.add(id);
    const answer = (name: string, ...args: unknown[]) => {
      if (this.pending.has(id)) this.emit(name, [id, ...args]);
    };
    try {
      const sent = new Headers(headers);
      // A file's address stands for its content.
      const form = data.formData && (await encodeForm(data.formData, async (uri) => uri));
      if (form) sent.set('content-type', form.type);
      const response = await this.respond(new Request(url, { method, headers: sent, body: form?.body ?? data.string }));
      answer('didReceiveNetworkResponse', response.status, Object.fromEntries(response.headers), url);
      answer('didReceiveNetworkData', await response.text());
      answer('didCompleteNetworkResponse', null, false);
    } catch (error) {
      answer('didCompleteNetworkResponse', String(error), false);
    }
    this.pending.delete(id);
  }
}
