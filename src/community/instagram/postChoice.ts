import type { IgPostRecord } from '#api/people.ts';

/** The `iid`s of the chosen posts by group id, in the order of their taps. A group without posts has no entry. */
export type PostChoice = Readonly<Record<string, string[]>>;

export function togglePost(choice: PostChoice, groupId: string, iid: string): PostChoice {
  const { [groupId]: own = [], ...others } = choice;
  const iids = own.includes(iid) ? own.filter((other) => other !== iid) : [...own, iid];
  return iids.length > 0 ? { ...others, [groupId]: iids } : others;
}

/** The records of the chosen posts by group id, without posts that are no longer in the timeline. */
export function chosenPosts(choice: PostChoice, timeline: IgPostRecord[]): Record<string, IgPostRecord[]> {
  return Object.fromEntries(
    Object.entries(choice).flatMap(([groupId, iids]) => {
      const posts = iids.flatMap((iid) => timeline.find((post) => post.iid === iid) ?? []);
      return posts.length > 0 ? [[groupId, posts]] : [];
    }),
  );
}
