/*
 * Drives the viewer by its Delete and Close buttons. Navigation calls and deletions go into one
 * list, so their order relative to each other is checked as well.
 */
import { fireEvent, render } from '@testing-library/react';
import { beforeAll, expect, test, vi } from 'vitest';
import { connectBus, recordNavigation, runOnPhone } from '../../../host/testing.tsx';
import { J6ImageViewer } from './J6ImageViewer.tsx';

beforeAll(connectBus);

const pictures = (container: HTMLElement) =>
  [...container.querySelectorAll('img')].map((image) => image.getAttribute('src'));

test('deletes the image on screen, and closes after the last one', () => {
  const calls = recordNavigation(runOnPhone());
  // void turns the number that push returns into undefined.
  const onDeleteImage = vi.fn((index: number) => void calls.push(['deleted', index]));
  const imgList = ['a', 'b', 'c'];
  const { container, getByLabelText } = render(
    <J6ImageViewer imgList={imgList} index={2} onDeleteImage={onDeleteImage} />,
  );
  fireEvent.click(getByLabelText('Delete'));
  expect(pictures(container)).toEqual(['a', 'b']);
  fireEvent.click(getByLabelText('Delete'));
  fireEvent.click(getByLabelText('Delete'));
  // Starting at index 2, each deletion removes the last image, so the reported indexes fall from 2
  // to 0. The page is told to close before the last deletion is reported.
  expect(calls).toEqual([['deleted', 2], ['deleted', 1], ['popOrDismiss'], ['deleted', 0]]);
  // The caller's own array must stay as it was.
  expect(imgList).toEqual(['a', 'b', 'c']);
});

test('without images it can still be closed', () => {
  const calls = recordNavigation(runOnPhone());
  const { getByLabelText, queryByLabelText } = render(<J6ImageViewer />);
  expect(queryByLabelText('Delete')).toBeNull();
  fireEvent.click(getByLabelText('Close'));
  expect(calls).toEqual([['popOrDismiss']]);
});
