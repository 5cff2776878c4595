import { readPhoneFile } from './FormData.ts';

const STEPS = 4;
const STEP_MS = 150;

/** React Native's request, as far as uploads use it: the body is a local file, and sending it takes a moment. */
export class PhoneXMLHttpRequest {
  status = 0;
  onloadend: (() => void) | null = null;
  readonly upload: { onprogress: ((event: { loaded: number; total: number }) => void) | null } = { onprogress: null };
  private readonly headers = new Headers();
  private target = { method: 'GET', url: '' };
  private isOver = false;

  open(method: string, url: string): void {
    this.target = { method, url };
  }

  setRequestHeader(name: string, value: string): void {
    this.headers.set(name, value);
  }

  send(file: { uri: string }): void {
    this.transfer(file.uri).then(
      (status) => this.end(status),
      () => this.end(0),
    );
  }

  abort(): void {
    this.end(0);
  }

  private async transfer(uri: string): Promise<number> {
    // Taken now, because a test may have started another phone by the last step.
    const { fetch } = globalThis;
    const body = await new Response(await readPhoneFile(uri)).arrayBuffer();
    const total = body.byteLength;
    for (let step = 1; step <= STEPS; step += 1) {
      await new Promise((resolve) => setTimeout(resolve, STEP_MS));
      if (this.isOver) return 0;
      this.upload.onprogress?.({ loaded: (total * step) / STEPS, total });
    }
    const { method, url } = this.target;
    return (await fetch(url, { method, headers: this.headers, body })).status;
  }

  private end(status: number): void {
    if (this.isOver) return;
    this.isOver = true;
    this.status = status;
    this.onloadend?.();
  }
}
