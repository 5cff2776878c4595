interface LocalFile {
  uri: string;
  name?: string;
  type?: string;
}

/** React Native's form: a file in it is a URI, which the native side opens when it sends the form. */
export class PhoneFormData {
  private readonly fields: [string, string | LocalFile][] = [];

  append(name: string, value: string | LocalFile): void {
    this.fields.push([name, value]);
  }

  getParts() {
    return this.fields.map(([fieldName, value]) => {
      const disposition = `form-data; name="${fieldName}"`;
      if (typeof value === 'string') {
        return { fieldName, headers: { 'content-disposition': disposition }, string: value };
      }
      const filename = encodeURIComponent((value.name ?? '').replaceAll('/', '_'));
      const headers = {
        'content-disposition': `${disposition}; filename="${filename}"`,
        'content-type': value.type ?? 'application/octet-stream',
      };
      return { fieldName, headers, ...value };
    });
  }
}

/** A part as the script passes it to the native side; Android gets the headers as pairs. */
export interface FormPart {
  fieldName: string;
  headers: Record<string, string> | [string, string][];
  string?: string;
  uri?: string;
}

/** The form as it leaves the phone: the files' contents under the parts' own headers. */
export async function encodeForm(parts: FormPart[], read: (uri: string) => Promise<ArrayBuffer | string>) {
  const boundary = `phone-${Date.now()}`;
  const pieces: (string | ArrayBuffer)[] = [];
  for (const { headers, uri, string = '' } of parts) {
    const lines = (Array.isArray(headers) ? headers : Object.entries(headers)).map((header) => header.join(': '));
    pieces.push(`--${boundary}\r\n${lines.join('\r\n')}\r\n\r\n`, uri ? await read(uri) : string, '\r\n');
  }
  pieces.push(`--${boundary}--\r\n`);
  return { type: `multipart/form-data; boundary=${boundary}`, body: await new Blob(pieces).arrayBuffer() };
}

/** The content of a file on the phone. Tests have no server for the sample files, so a path stands for its content. */
export async function readPhoneFile(uri: string): Promise<ArrayBuffer | string> {
  const path = uri.replace(/^file:\/\//, '');
  return path.startsWith('/') ? path : (await fetch(path)).arrayBuffer();
}

/** Encodes a request of the script as the phone's network layer would send it. */
export async function sentByPhone(init: RequestInit = {}): Promise<RequestInit> {
  const form: unknown = init.body;
  if (!(form instanceof PhoneFormData)) return init;
  const { type, body } = await encodeForm(form.getParts(), readPhoneFile);
  const headers = new Headers(init.headers);
  headers.set('Content-Type', type);
  return { ...init, headers, body };
}
