/** The base URL of the sample images; in the browser it is replaced by the development server's. */
export const PICTURES = 'https://pictures.nivo.example';

/** The URL of a generated image. */
export const picture = (kind: string, seed: string | number) => `${PICTURES}/${kind}/${encodeURIComponent(seed)}.svg`;
