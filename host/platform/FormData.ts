interface LocalFile {
  uri: string;
  name?: string;
  type?: string;
}

/** React Native's form: a file in it is an address, which the native side opens when it sends the form. */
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

/** What the phone's network layer sends for a request: a form goes out with its files, under its parts' own headers. */
export async function sentByPhone(init: RequestInit = {}): Promise<RequestInit> {
  const form: unknown = init.body;
  if (!(form instanceof PhoneFormData)) return init;
  const boundary = `phone-${Date.now()}`;
  const pieces: (string | ArrayBuffer)[] = [];
  for (const part of form.getParts()) {
    const headers = Object.entries(part.headers).map(([name, value]) => `${name}: ${value}\r\n`);
    const content = 'uri' in part ? await (await fetch(part.uri)).arrayBuffer() : part.string;
    pieces.push(`--${boundary}\r\n${headers.join('')}\r\n`, content, '\r\n');
  }
  pieces.push(`--${boundary}--\r\n`);
  const headers = new Headers(init.headers);
  headers.set('Content-Type', `multipart/form-data; boundary=${boundary}`);
  return { ...init, headers, body: await new Blob(pieces).arrayBuffer() };
}
