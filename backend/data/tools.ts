export const now = () => Math.floor(Date.now() / 1000);

/** An entry for each place, beginning anew at the end of the list. */
export const inTurn = <Entry>(entries: readonly Entry[], place: number) => entries[place % entries.length] as Entry;
