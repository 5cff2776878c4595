/** Debug output is discarded in every build. */
export function debug(..._values: unknown[]): void {}

export function getLogger(_tag: string): (message: string, ...details: unknown[]) => void {
  return debug;
}
