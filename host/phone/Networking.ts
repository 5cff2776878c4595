import { encodeForm, type FormPart } from '../platform/FormData.ts';

type Emit = (name: string, args: unknown[]) => void;
type Respond = (request: Request) => Promise<Response>;

interface RequestData {
  string?: string;
  formData?: FormPart[];
}

interface Query {
  method: string;
  url: string;
  headers: HeadersInit;
  data: RequestData;
  responseType: string;
}

interface BlobData {
  blobId: string;
}

/** The phone's network: hands the script's requests to `respond`, and keeps what `fetch` gets until it is read. */
export class Networking {
  /** Requests that are on their way. */
  readonly pending = new Set<number>();
  answeredAt = 0;
  private lastId = 0;
  private readonly blobs = new Map<string, string>();

  constructor(
    private readonly emit: Emit,
    private readonly respond: Respond,
  ) {}

  readonly blobModules = {
    BlobModule: {
      getConstants: () => ({ BLOB_URI_SCHEME: 'content', BLOB_URI_HOST: 'blobs' }),
      addNetworkingHandler: () => {},
      createFromParts: (parts: { data: string | BlobData }[], id: string) => {
        const texts = parts.map(({ data }) => (typeof data === 'string' ? data : this.blobs.get(data.blobId)));
        this.blobs.set(id, texts.join(''));
      },
      release: (id: string) => void this.blobs.delete(id),
    },
    FileReaderModule: { readAsText: async ({ blobId }: BlobData) => this.blobs.get(blobId) },
  };

  readonly ios = {
    sendRequest: (query: Query, callback: (id: number) => void) => {
      this.lastId += 1;
      callback(this.lastId);
      this.send(this.lastId, query);
    },
    abortRequest: (id: number) => void this.pending.delete(id),
  };

  readonly android = {
    sendRequest: (
      method: string,
      url: string,
      id: number,
      headers: [string, string][],
      data: RequestData,
      responseType: string,
    ) => {
      this.send(id, { method, url, headers, data, responseType });
    },
    abortRequest: (id: number) => void this.pending.delete(id),
  };

  private async send(id: number, { method, url, headers, data, responseType }: Query): Promise<void> {
    this.pending.add(id);
    const answer = (name: string, ...args: unknown[]) => {
      this.answeredAt = performance.now();
      if (this.pending.has(id)) this.emit(name, [id, ...args]);
    };
    try {
      const sent = new Headers(headers);
      // A file's address stands for its content.
      const form = data.formData && (await encodeForm(data.formData, async (uri) => uri));
      if (form) sent.set('content-type', form.type);
      const response = await this.respond(new Request(url, { method, headers: sent, body: form?.body ?? data.string }));
      answer('didReceiveNetworkResponse', response.status, Object.fromEntries(response.headers), url);
      const text = await response.text();
      const blobId = `response-${id}`;
      if (responseType === 'blob') this.blobs.set(blobId, text);
      answer('didReceiveNetworkData', responseType === 'blob' ? { blobId, offset: 0, size: text.length } : text);
      answer('didCompleteNetworkResponse', null, false);
    } catch (error) {
      answer('didCompleteNetworkResponse', String(error), false);
    }
    this.pending.delete(id);
  }
}
