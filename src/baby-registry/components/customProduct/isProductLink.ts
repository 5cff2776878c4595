// The host is checked label by label, because one pattern for all of it would backtrack on a long address.
const ADDRESS = /^(?:https?:\/\/)?([a-z\d.-]+)(?::\d+)?(?:\/[-\w%.~+=/]*)?(?:\?[-\w;&%.~+=]*)?(?:#[-\w]*)?$/i;
const IP_ADDRESS = /^\d{1,3}(?:\.\d{1,3}){3}$/;

const isLabel = (label: string) => label !== '' && !label.startsWith('-') && !label.endsWith('-');

export function isProductLink(text: string): boolean {
  const host = ADDRESS.exec(text)?.[1] ?? '';
  const labels = host.split('.');
  const topLevel = labels.pop() ?? '';
  return IP_ADDRESS.test(host) || (labels.length > 0 && labels.every(isLabel) && /^[a-z]{2,}$/i.test(topLevel));
}
