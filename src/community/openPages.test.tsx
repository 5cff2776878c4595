import { within } from '@testing-library/react';
import { expect, test } from 'vitest';
import type { PhoneSystem } from '../../host/modules/StandInHost.ts';
import { type Phone, responded, startPhone } from '../../host/testing.tsx';

type Texts = ReturnType<typeof within>;

interface Case {
  what: string;
  beneath(phone: Phone): string;
  above(phone: Phone): string;
  change(phone: Phone): Promise<void>;
  check(beneath: Texts): void;
}

const cases: Case[] = [
  {
    what: 'an unfollowed profile',
    beneath: () => '/community/user/101/following',
    above: () => '/community/user/103',
    change: (phone) => phone.press('FOLLOWING'),
    check: (beneath) => void beneath.getByText('Follow'),
  },
  {
    what: 'an unfollowed profile, on its other page',
    beneath: () => '/community/user/103',
    above: () => '/community/user/103',
    change: (phone) => phone.press('FOLLOWING'),
    check: (beneath) => void beneath.getByText('FOLLOW'),
  },
];

const phones: PhoneSystem[] = ['ios', 'android'];
test.each(phones.flatMap((phone) => cases.map((each) => ({ ...each, phone }))))(
  'on $phone the page beneath shows $what',
  async ({ phone: system, beneath, above, change, check }) => {
    const phone = await startPhone({ phone: system });
    for (const page of [beneath, above]) {
      await phone.open(page(phone));
      await responded(phone);
    }
    await change(phone);
    await responded(phone);
    check(within(phone.screen.container.querySelector('.container') as HTMLElement));
    expect(phone.host.containers).toHaveLength(2);
  },
);
