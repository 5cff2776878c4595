export const now = () => Math.floor(Date.now() / 1000);

/** The entry at an index, wrapping around at the end of the list. */
export const inTurn = <Entry>(entries: readonly Entry[], place: number) => entries[place % entries.length] as Entry;

export const hasKeyword = (text: string, keyword: string) => text.toLowerCase().includes(keyword.toLowerCase());
