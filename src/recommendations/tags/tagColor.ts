/*
 * Picks a tag's own colour, or a fixed one when that is missing or empty.
 */
import type { TagRecord } from '#api/records.ts';

export const tagColor = ({ color }: TagRecord) => color || '#736eff';
