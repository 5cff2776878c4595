/** A drawn landscape of any size. */
export function samplePhoto(width: number, height: number, sky = '#cfe3f5'): string {
  const drawing = `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 4 3" preserveAspectRatio="xMidYMid slice"><path fill="${sky}" d="M0 0h4v3H0z"/><path fill="#7fae86" d="M0 3l1.300-1.400L2.200 3l.7-.8L4 3z"/><circle fill="#f6c65b" cx="3.100" cy=".8" r=".4"/></svg>`;
  return `data:image/svg+xml,${encodeURIComponent(drawing)}`;
}

/** A picture of the sample data, which the development server draws. */
export const picture = (kind: string, seed = 1): string => `/pictures/${kind}/${seed}.svg`;
