export const J6Strings = {
  /** Stands for an author without a first name. */
  nivoFriend: 'Nivo Friend',
} as const;
