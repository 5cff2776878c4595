import { act, fireEvent } from '@testing-library/react';
import type { Phone } from './phones.tsx';
import { pause } from './waits.ts';

/** Replaces the text of a field. */
export const typeInto = (field: Element, text: string) => void fireEvent.change(field, { target: { value: text } });

/** Types a text into the only field of the container on top. */
export const typeText = ({ top }: Phone, text: string) => typeInto(top().getByRole('textbox'), text);

/** Types a text into the only field of the container on top, and presses the return key. */
export async function submitText(phone: Phone, text: string): Promise<void> {
  const field = await phone.top().findByRole('textbox');
  fireEvent.focus(field);
  typeInto(field, text);
  await act(async () => void fireEvent.keyDown(field, { key: 'Enter' }));
}

const listAround = (inside: Element) => inside.closest('[class*="r-overflowY"]') as HTMLElement;

/** Longer than a list throttles its scroll events, and than it waits before it renders further rows. */
const SCROLL_STEP_MS = 60;

async function scrollList(list: Element, offset: number): Promise<void> {
  fireEvent.scroll(list, { target: { scrollTop: offset } });
  await pause(SCROLL_STEP_MS);
  // The list's timer starts a second one, which a busy machine has not run yet.
  await pause(0);
}

/** Scrolls the list around this element in steps: rows are rendered, and pages loaded, as the end comes near. */
export async function scrollListToEnd(inside: Element): Promise<void> {
  const list = listAround(inside);
  for (let step = 0; step < 7; step += 1) await scrollList(list, list.scrollHeight + step);
}

export const scrollListToStart = (inside: Element) => scrollList(listAround(inside), 0);

/** Pulls a list of the container on top down to refresh it; the first list, unless `index` names another. */
export const pullToRefresh = (phone: Phone, index = 0) =>
  act(async () => void phone.top().getAllByTestId('refresh-control')[index]?.dispatchEvent(new Event('refresh')));
