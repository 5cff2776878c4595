/*
 * Opens topic addresses on the test host and reads the page source back from the logged
 * impression. Each test first waits for the Upvote text, so the topic is on screen before the
 * events are read.
 */
import { expect, test } from 'vitest';
import { openPage } from '../../../host/testing.tsx';

// A filled page_source wins, home_gem counts by its name whatever its value, and an empty
// page_source falls through to the next matching name.
test.each([
  ['?page_source=home&home_gem=1', 'home'],
  ['?reply_id=3&home_gem=anything', 'home_gem'],
  ['?home_topic_gem_42=', 'home_topic_gem_42'],
  ['?ios%20topic%20view%20from%20tarvo%20apns=1', 'ios topic view from tarvo apns'],
  ['/day-12?page_source=&quiz=1', 'quiz'],
  ['?page_source=&other=1', ''],
])('a topic opened by "%s" comes from "%s"', async (rest, page_source) => {
  const phone = await openPage(`/community/topic/5001${rest}`);
  await phone.top().findByText('Upvote');
  expect(phone.eventsNamed('page_impression_forum_topic')).toMatchObject([{ page_source, category_id: 0 }]);
});

test("launch props override the URL's parameters", async () => {
  const phone = await openPage('/community/topic/5001?page_source=home', { props: { logCtx: { pageSource: 'hot' } } });
  await phone.top().findByText('Upvote');
  expect(phone.eventsNamed('page_impression_forum_topic')).toMatchObject([{ page_source: 'hot' }]);
});
