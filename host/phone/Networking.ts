/*
 * Answers the script's requests through a function instead of a real network, and emits progress,
 * response and failure back as events. On iOS the id is chosen here, on Android the script brings
 * it; both then take the same sending path. The set of ids in flight ties this together: an abort
 * removes an id, which silences its later events. Blobs are kept as text in one map, shared by
 * uploads, responses and the file reader.
 */
import { encodeForm, type FormPart } from '../platform/FormData.ts';

type Emit = (name: string, args: unknown[]) => void;
type Respond = (request: Request) => Promise<Response>;

interface RequestData {
  string?: string;
  formData?: FormPart[];
  /** A file to upload. */
  uri?: string;
  blob?: BlobData;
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

/** The phone's network: passes the script's requests to `respond`. A file's URI stands in for its content. */
export class Networking {
  /** Ids of the requests in flight. */
  readonly pending = new Set<number>();
  isInTunnel = false;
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
        // An unknown blob id gives undefined, which `join` turns into an empty string.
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

  private async send(id: number, query: Query): Promise<void> {
    const { method, url, data, responseType } = query;
    // A lost request never enters `pending`, so Phone does not wait for it. Requests already in
    // flight still finish.
    if (this.isInTunnel) return;
    this.pending.add(id);
    // Checks the id at each event, because an abort can come during any await below.
    const report = (name: string, ...args: unknown[]) => {
      if (this.pending.has(id)) this.emit(name, [id, ...args]);
    };
    try {
      const headers = new Headers(query.headers);
      const form = data.formData && (await encodeForm(data.formData, async (uri) => uri));
      if (form) headers.set('content-type', form.type);
      // The first that is not null or undefined wins. An empty string wins too, but then no
      // progress is sent.
      const body = form?.body ?? data.string ?? data.uri ?? (data.blob && this.blobs.get(data.blob.blobId));
      // Any other URL is answered with its own text, without calling `respond`.
      const isLocalFile = !url.startsWith('http');
      const response = await (isLocalFile
        ? new Response(url)
        : this.respond(new Request(url, { method, headers, body })));
      if (body) {
        const { size } = new Blob([body]);
        // For 11 bytes this reports 5 of 11, then 11 of 11.
        for (const sent of [Math.floor(size / 2), size]) report('didSendNetworkData', sent, size);
      }
      report('didReceiveNetworkResponse', response.status, Object.fromEntries(response.headers), url);
      const text = await response.text();
      const blobId = `response-${id}`;
      if (responseType === 'blob') this.blobs.set(blobId, text);
      report('didReceiveNetworkData', responseType === 'blob' ? { blobId, offset: 0, size: text.length } : text);
      report('didCompleteNetworkResponse', null, false);
    } catch (error) {
      report('didCompleteNetworkResponse', String(error), false);
    }
    // Reached after success and failure alike. Phone's flush goes on only once no id is left.
    this.pending.delete(id);
  }
}
