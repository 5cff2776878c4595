import { act, fireEvent, waitFor } from '@testing-library/react';
import { expect } from 'vitest';
import type { LaunchProps } from '#native-modules/host.ts';
import type { HostSettings } from '../modules/StandInHost.ts';
import { typeInto } from './gestures.ts';
import { startPhone } from './phones.tsx';
import { requestsTo } from './records.ts';

const HOME = '/no/page';

/** Starts a phone with one page open, and returns helpers that operate the composers and pickers opened over it. */
export async function startWriting(settings?: Partial<HostSettings>) {
  const phone = await startPhone(settings);
  const { host, top } = phone;
  await phone.open(HOME);
  const { NativeNavigator } = await import('#native-modules/NativeNavigator.ts');
  const field = (placeholder: string) => top().getByPlaceholderText<HTMLInputElement>(placeholder);
  return {
    ...phone,
    field,
    present: (url: string, props?: LaunchProps) => act(async () => NativeNavigator.safePresentURL(url, props)),
    type: (placeholder: string, value: string) => typeInto(field(placeholder), value),
    /** Finds a product in the open search sheet and chooses it. */
    async chooseProduct(title: string) {
      typeInto(await top().findByLabelText('Product name'), title);
      await top().findByText('Add it here!');
      const row = top().getAllByText(title).at(-1) as HTMLElement;
      await act(async () => void fireEvent.click(row));
    },
    /** The text parts of the last form sent to an endpoint, and the names of its files. */
    form(endpoint: string) {
      const sent = requestsTo(phone, endpoint).at(-1)?.sent ?? '';
      const texts = [...sent.matchAll(/; name="(\w+)"\r\n\r\n(.*)\r\n/g)].map(([, name, text]) => [name, text]);
      return { ...Object.fromEntries(texts), files: [...sent.matchAll(/filename="(.*?)"/g)].map(([, name]) => name) };
    },
    told: (text: string) => waitFor(() => expect(host.messages.at(-1)).toBe(text)),
    openUrls: () => host.containers.slice(1).map(({ url }) => url),
    /** The bus events of the pages, without those of the page stack. */
    published: () => host.published.map(({ name }) => name).filter((name) => !/page/i.test(name)),
    closeByHost: () => act(async () => host.close()),
  };
}

export type Writing = Awaited<ReturnType<typeof startWriting>>;
