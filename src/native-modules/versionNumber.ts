/** Hosts report versions as numbers or strings; only the leading digits are read. */
export const versionNumber = (version: unknown): number => Number.parseInt(String(version), 10) || 0;
