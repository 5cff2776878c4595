/** Hosts report versions as numbers or as texts: the leading digits count. */
export const versionNumber = (version: unknown): number => Number.parseInt(String(version), 10) || 0;
