/*
 * Checks that Loaded survives content that throws while rendering, and that its Reload button
 * fetches new data and renders it.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import { Text } from 'react-native';
import { expect, test } from 'vitest';
import { runOnPhone } from '../../host/testing.tsx';
import { Loaded } from './Loaded.tsx';

test('content that cannot be rendered gives way to the error view, whose button loads it again', async () => {
  runOnPhone();
  const { useLoad } = await import('#utils/hooks/useLoad.ts');
  // The first response has an object for tags, so calling join on it throws during rendering.
  // Reload takes the second, whose array renders as "sleep,travel", while the title outside Loaded
  // stays.
  const responses = [{ tags: {} }, { tags: ['sleep', 'travel'] }];
  function Page() {
    const load = useLoad(async () => responses.shift() as { tags: string[] });
    return (
      <>
        <Text>Title</Text>
        <Loaded load={load}>{({ tags }) => <Text>{tags.join()}</Text>}</Loaded>
      </>
    );
  }
  render(<Page />);
  fireEvent.click(await screen.findByText('Reload'));
  await screen.findByText('sleep,travel');
  expect(screen.queryByText('Title')).not.toBeNull();
});
