interface SourceMap {
  sources: string[];
  mappings: string;
}

const DIGITS = 'ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789+/';
const maps = new Map<string, Promise<SourceMap>>();

/** Decodes the base64 VLQ numbers of a source map's segment. */
function numbersIn(segment: string): number[] {
  const numbers: number[] = [];
  let value = 0;
  let shift = 0;
  for (const character of segment) {
    const digit = DIGITS.indexOf(character);
    value += (digit & 31) << shift;
    shift += 5;
    if (digit & 32) continue;
    numbers.push(value & 1 ? -(value >> 1) : value >> 1);
    value = 0;
    shift = 0;
  }
  return numbers;
}

/** The source file and line of a position in a bundle. */
function find({ sources, mappings }: SourceMap, line: number, column: number): string {
  let source = 0;
  let sourceLine = 1;
  let found = '';
  for (const [index, segments] of mappings.split(';', line).entries()) {
    let start = 0;
    for (const segment of segments.split(',')) {
      const [columns = 0, toSource = 0, toLine = 0] = numbersIn(segment);
      start += columns;
      source += toSource;
      sourceLine += toLine;
      if (index === line - 1 && start < column) found = `${sources[source]}:${sourceLine}`;
    }
  }
  return found;
}

/** The first line of the pages' code in a stack trace, as "src/api/client.ts:82". */
export async function firstSourceLine(stack: string): Promise<string | undefined> {
  for (const [, url = '', line, column] of stack.matchAll(/(https?:\S+?\.js)\S*?:(\d+):(\d+)/g)) {
    if (!maps.has(url))
      maps.set(
        url,
        fetch(`${url}.map`).then((response) => response.json()),
      );
    const place = find((await maps.get(url)) as SourceMap, Number(line), Number(column));
    const [ours] = /\bsrc\/.+/.exec(place.includes('node_modules') ? '' : place) ?? [];
    if (ours) return ours;
  }
}
