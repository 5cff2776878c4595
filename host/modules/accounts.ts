import type { UserRecord } from '#api/records.ts';

export interface Account {
  user: UserRecord;
  /** Identifies the caller to the stand-in back ends. */
  token: string;
}

export type AccountName = 'member' | 'guest' | 'other' | 'newcomer';

export const accounts: Record<AccountName, Account> = {
  member: {
    token: 'token-of-101',
    user: {
      id: 101,
      first_name: 'Maya',
      email: 'maya@example.org',
      birthday: 694310400,
      profile_image: '/pictures/face/101.svg',
      has_registry_feature: 1,
    },
  },
  guest: { token: 'token-of-900', user: { id: 900, first_name: 'Guest', is_guest: true, status: 2 } },
  other: {
    token: 'token-of-102',
    user: {
      id: 102,
      first_name: 'Ines',
      email: 'ines@example.org',
      birthday: 599616000,
      profile_image: '/pictures/face/102.svg',
      has_registry_feature: 1,
    },
  },
  newcomer: {
    token: 'token-of-130',
    user: {
      id: 130,
      first_name: 'Nell',
      email: 'nell@example.org',
      profile_image: '/pictures/face/130.svg',
      has_registry_feature: 1,
    },
  },
};

/**
 * The initial storage of a phone. Every account but the newcomer has picked its interests, so only she gets the
 * onboarding.
 */
export const storedMarks = Object.values(accounts)
  .filter((account) => account !== accounts.newcomer)
  .map(({ user }) => [`PickYourInterests-${user.id}`, 'shown'] as const);
