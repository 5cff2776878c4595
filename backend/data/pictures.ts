/** Where the sample data's pictures stand; the browser's page puts its own server's address in place of this one. */
export const PICTURES = 'https://pictures.nivo.example';

/** The address of a drawn picture. */
export const picture = (kind: string, seed: string | number) => `${PICTURES}/${kind}/${encodeURIComponent(seed)}.svg`;
