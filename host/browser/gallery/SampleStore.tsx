/*
 * Provides sample users and a Redux store that holds them, for cells that read their data from the
 * store. The users serve twice: sections pass them as props, and the store lists the same objects
 * by id. Its state is fixed, so what a section shows doesn't depend on earlier actions.
 */
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { applyMiddleware, legacy_createStore } from 'redux';
import type { UserRecord } from '#api/records.ts';
import { runThunks } from '#app/shell/ConfigureStore.ts';
import { UserTypes } from '#utils/recordValues.ts';

export const picture = (kind: string, seed = 1) => `/pictures/${kind}/${seed}.svg`;

/**
 * Large enough to need shortening or separators. Users without these counts show how a view copes
 * when they are absent.
 */
const counts = { followers_count: 1234, posts_count: 56, upvote_count: 98_765 };

/**
 * Ids must differ, since the store keys the users by them and a later one would replace an earlier
 * one. `satisfies` checks the records but keeps the exact fields of each person.
 */
export const people = {
  viewer: {
    id: 1,
    first_name: 'Maya',
    profile_image: picture('face', 1),
    bio: 'Expecting our first in May',
    ...counts,
  },
  stranger: {
    id: 2,
    first_name: 'Ines',
    profile_image: picture('face', 2),
    bio: 'Mum of Teo',
    is_gifter: 1,
    ...counts,
  },
  friend: { id: 3, first_name: 'Tamsin', is_ambassador: 1, is_following: true, bio: 'Mum of Wren', ...counts },
  quietFriend: { id: 4, first_name: 'Birgit', profile_image: 'null', is_following: true },
  expert: {
    id: 5,
    first_name: 'Maximiliana-Konstanze Featherstonehaugh the Younger',
    type: UserTypes.Expert,
    bio: 'Midwife for 19 years. Ask me anything, twice if you like, and then once more',
    signature_on: 1,
    background_image: picture('sea', 3),
  },
  waiting: { id: 6, first_name: 'Juno', is_being_followed: true },
  nameless: { id: 7, signature_on: 1 },
} satisfies Record<string, UserRecord>;

/**
 * The reducer returns the given state whatever the action, so a plain action changes nothing.
 */
export const storeOf = (state: object) => legacy_createStore(() => state, applyMiddleware(runThunks));

const store = storeOf({
  currentUser: people.viewer,
  entities: { users: Object.fromEntries(Object.values(people).map((user) => [user.id, user])) },
});

export const SampleStore = ({ children }: { children: ReactNode }) => <Provider store={store}>{children}</Provider>;
