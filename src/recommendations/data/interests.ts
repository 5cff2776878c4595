import { getUserInterestProdRecommTags } from '#api/recommendations.ts';

/** Whether the user has still to choose her interests. A refused check keeps nobody out. */
export async function needsOnboarding(): Promise<boolean> {
  const { rc, result } = await getUserInterestProdRecommTags();
  return rc === 0 && !result?.tag_uuids?.length;
}
