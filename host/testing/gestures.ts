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

/** Lets a list measure its rows, wait, and render further ones. Each is a timer, and a busy machine keeps their order. */
async function renderRows(): Promise<void> {
  await pause(0);
  await pause(SCROLL_STEP_MS);
  await pause(0);
}

async function scrollList(list: Element, offset: number): Promise<void> {
  fireEvent.scroll(list, { target: { scrollTop: offset } });
  await renderRows();
}

/**
 * Scrolls the list around this element in steps: rows are rendered, and pages loaded, as the end comes near. A list
 * renders the rows at its new place first, so the gesture ends when those in between have followed.
 */
export async function scrollListToEnd(inside: Element): Promise<void> {
  const list = listAround(inside);
  for (let step = 0; step < 7; step += 1) await scrollList(list, list.scrollHeight + step);
  for (let height = 0; height !== list.scrollHeight; ) {
    height = list.scrollHeight;
    await renderRows();
  }
}

export const scrollListToStart = (inside: Element) => scrollList(listAround(inside), 0);

/** Pulls a list of the container on top down to refresh it; the first list, unless `index` names another. */
export const pullToRefresh = (phone: Phone, index = 0) =>
  act(async () => void phone.top().getAllByTestId('refresh-control')[index]?.dispatchEvent(new Event('refresh')));
