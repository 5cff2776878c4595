export const J6Strings = {
  /** The name shown for an author without a first name. */
  nivoFriend: 'Nivo Friend',
} as const;
