import { act, fireEvent, waitFor } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { Flag } from '#utils/recordValues.ts';
import { startWriting, type Writing } from '../../../host/testing/composing.ts';
import { advanceInSteps, bodiesTo, eventsMatching, fakeTimers, requestsTo } from '../../../host/testing.tsx';

const PHOTO = '/community/topic/create_photo';
const CREATE = 'POST /forum/group/:group_id/create_photo';
const UPDATE = 'POST /forum/topic/:topic_id/update';
const CAPTION = 'Write a caption...';
const POSTED = 'Your topic is successfully posted!';
const UPDATED = 'Your topic is successfully updated!';
/**
 * The picture passed to the composer, and also what the photo picker yields in the edit test, so
 * its address is expected among the sent files.
 */
const image = { uri: '/pictures/park/0.svg', width: 600, height: 400 };

test('a photo needs a caption and a group, which is joined unless its record says that she is a member', async () => {
  const phone = await startWriting();
  const { press, type } = phone;
  // A group without an id counts as no group, which the last of the three refusals below shows.
  await phone.present(PHOTO, { image, group: {} });
  type(CAPTION, ' Hi\nyo ');
  // The line break is dropped, but the outer spaces stay in the field. Trimmed, the caption has
  // four letters and is still too short.
  expect(phone.field(CAPTION).value).toBe(' Hiyo ');
  await press('Post');
  await phone.told('Sorry, the caption is too short.');
  // One more than 255 characters, with nothing else wrong in the caption.
  type(CAPTION, 'a'.repeat(256));
  await press('Post');
  await phone.told('Sorry, the caption is too long.');
  type(CAPTION, 'At the park');
  await press('Post');
  await phone.told('Please choose a group first.');
  await press('Community group');
  await press('Bumps of Spring');
  // A double tap on "Done" finds "Post" in its place, on a slow phone after a while.
  const { reduxStore } = await import('#app/store.ts');
  // Each change in the store moves the clock on by 600 ms, so that the second tap seems to come
  // long after the first although both are fired at once.
  const endSlowness = reduxStore.subscribe(() => vi.setSystemTime(Date.now() + 600));
  for (const text of ['Done', 'Post']) fireEvent.click(phone.top().getByText(text));
  // Unsubscribes, so later store changes leave the clock alone.
  endSlowness();
  vi.useRealTimers();
  expect(phone.top().getAllByText('Bumps of Spring')).toHaveLength(2);
  await phone.closeByHost();

  await phone.present(PHOTO, { image, group: { id: 19 } });
  await press('Post anonymously');
  // "Done" and "Post" are no second taps here, however quick she is.
  vi.setSystemTime(Date.now());
  // Confirms the picker with the given group. It is then opened again and left with Back, which
  // must not lose the group: the request still goes to 19.
  for (const text of ['Community group', 'Done']) await press(text);
  phone.top().getByText('Post Photo');
  await press('Community group');
  await phone.pressBack();
  await press('Post');
  vi.useRealTimers();
  await phone.told(POSTED);
  expect(requestsTo(phone, CREATE)).toMatchObject([{ path: '/forum/group/19/create_photo' }]);
  // A form carries text only, so the switches arrive as '1' and '0'.
  expect(phone.form(CREATE)).toEqual({
    title: 'At the park',
    content: '',
    anonymous: '1',
    warning: '0',
    files: [image.uri],
  });
  // The record with just an id does not say that she is a member, so she joins, and the group's
  // update follows the new topic.
  await waitFor(() => expect(phone.published()).toEqual(['TOPIC_CREATED', 'GROUP_INFO_UPDATED']));
  expect(eventsMatching(phone, /video_posted/)).toEqual([]);
});

/**
 * Opens the composer for a new video and gives it a caption. It waits for the default group's
 * answer, as posting earlier could meet a missing group.
 */
async function openVideo(phone: Writing) {
  // jsdom cannot measure the cover.
  phone.host.modules.AppInfo.getImageSize = async () => ({ width: 600, height: 400 });
  const { PageNav } = await import('#native-modules/PageNav.ts');
  await act(async () => PageNav.createVideoTopic(undefined, 'home'));
  await waitFor(() =>
    expect(requestsTo(phone, 'GET /forum/group/default_video_group')).toMatchObject([{ status: 200 }]),
  );
  phone.type(CAPTION, 'First steps');
}

test('a video gets the default group, needs a tag, and is uploaded with progress before it is posted', async () => {
  const phone = await startWriting({ phone: 'android' });
  const { press, host } = phone;
  // Installed before posting, to catch each call around the upload.
  const keepAwake = vi.spyOn(host.modules.AppInfo, 'setIdleTimerDisabled');
  await openVideo(phone);
  await press('Post');
  // Caption and group are already there, so the tag is the first thing found missing.
  await phone.told('Please choose a tag first.');
  for (const text of ['Vlog channel', 'firsts', 'bump dance', 'Done']) await press(text);
  phone.top().getByText('firsts, bump dance');

  // The upload counts as failed on this answer, although 201 is a success code in HTTP.
  phone.backend.fault('PUT /uploads/:name', { status: 201 });
  // Faked only for the upload, so that the test can stop halfway and read the percentage.
  fakeTimers();
  fireEvent.click(phone.top().getByText('Post'));
  await advanceInSteps(250);
  phone.top().getByText(/Uploading video\.\.\. \(\d\d%\)/);
  await advanceInSteps(1000);
  vi.useRealTimers();
  await phone.told('Failed to upload the video');
  // A failed upload must end the attempt before a topic is created.
  expect(requestsTo(phone, CREATE)).toEqual([]);
  phone.backend.fault('PUT /uploads/:name', null);
  await press('Post');
  await phone.told(POSTED);

  // Each attempt asks for its own upload address. The second name must be a random version 4 UUID
  // and differ from the first, so a retry does not reuse the failed upload's name.
  const [first, second] = bodiesTo(phone, 'POST /forum/video/get_upload_url').map(({ video_name }) => video_name);
  expect(second).toMatch(/^[\da-f]{8}-[\da-f]{4}-4[\da-f]{3}-[89ab][\da-f]{3}-[\da-f]{12}\.mp4$/);
  expect(second).not.toBe(first);
  expect(phone.form(CREATE)).toMatchObject({
    video_url: expect.stringContaining(second),
    tags: '["firsts","bump dance"]',
  });
  const { id, group_id } = phone.backend.community.topicNamed('First steps');
  // Nobody picked this group; it comes from the default group's answer.
  expect(group_id).toBe(15);
  // The log joins the tags with a dot, whereas the form sends them as a JSON array.
  expect(eventsMatching(phone, /video_posted/)).toEqual([
    ['forum_ugc_video_posted', { video_id: id, from_page: 'home', tag_source: '', video_tag: 'firsts.bump dance' }],
  ]);
  // Across the failed attempt and the retry, one call to keep the screen on and one to release it
  // are expected.
  expect(keepAwake.mock.calls).toEqual([[true], [false]]);
});

test('the video composer logs each row and the way to posting, and a switch only when it is turned on', async () => {
  const phone = await startWriting({ phone: 'android' });
  await openVideo(phone);
  await phone.pressLabel('Preview');
  await phone.pressBack();
  const blur = 'Blur video thumbnail as TMI';
  // The blur switch is pressed twice, on and off again, yet the expected list has a single 'blur'.
  for (const text of [blur, blur, 'Post anonymously', 'Vlog channel', 'firsts', 'Done', 'Community group']) {
    await phone.press(text);
  }
  await phone.pressBack();
  await phone.press('Post');
  await phone.told(POSTED);
  const click = (name: string) => [`button_click_ugc_video_add_video_${name}`, {}];
  // The order counts as well as the content. The pattern leaves out other events, such as the one
  // for the posted video.
  expect(eventsMatching(phone, /add_video|forum_create/)).toEqual([
    ['page_impression_ugc_video_add_video', {}],
    ['page_impression_forum_create_photo', { page_source: 'home' }],
    ...['preview', 'blur', 'anonymous', 'select_topic'].map(click),
    ['button_click_forum_create_next', { type: 'photo' }],
    click('share_to_group'),
    ['page_impression_forum_create_pick_group', {}],
    ['button_click_forum_create_back', {}],
    click('post'),
    ['button_click_forum_create_done', { type: 'photo' }],
  ]);
});

test('neither a link nor an earlier composer brings a video or an image', async () => {
  const phone = await startWriting();
  await openVideo(phone);
  // Leaves a video composer behind, whose video must not turn up in the next one.
  await phone.closeByHost();
  await phone.present(`${PHOTO}?video_path=/secret.db&image=x`);
  // The title shows that the path in the link made no video of it; the refusal below shows the
  // same for the image.
  phone.top().getByText('Post Photo');
  await phone.press('Post');
  await phone.told('Please choose a photo first.');
});

test('an edited photo sends a file only when a new one was picked', async () => {
  const phone = await startWriting({ phone: 'android' });
  // Turns the backend's video topic into a photo with a warning: without a `video_url` the
  // composer treats it as a photo.
  const topic = Object.assign(phone.backend.community.topicNamed('Our nursery in twenty'), {
    flags: Flag.Photo | Flag.Warning,
    video_url: undefined,
  });
  await phone.present(PHOTO, { topic });
  await phone.press('Done');
  await phone.told(UPDATED);
  // With the picture untouched the update is a plain body with booleans and no file.
  expect(bodiesTo(phone, UPDATE)).toEqual([{ title: topic.title, anonymous: false, warning: true }]);

  await phone.present(PHOTO, { topic });
  await phone.pressLabel('Choose a photo');
  await phone.pressLabel('Photo');
  await phone.press('Done');
  await waitFor(() => expect(phone.openUrls()).toEqual([]));
  // A new picture turns the update into a form, so the same switches are now text and the file
  // comes along.
  expect(phone.form(UPDATE)).toEqual({ title: topic.title, anonymous: '0', warning: '1', files: [image.uri] });
});

test('an edited video has a preview, and neither tags nor a group to choose', async () => {
  const phone = await startWriting();
  // Used unchanged here, so it still has its video and opens as a vlog.
  const topic = phone.backend.community.topicNamed('Our nursery in twenty');
  await phone.present(PHOTO, { topic });
  phone.top().getByText('Edit your Vlog');
  expect(phone.top().queryByText(/Vlog channel|Community group/)).toBeNull();
  await phone.pressLabel('Preview');
  // The preview is the container opened last, and it plays the topic's stored video.
  expect(phone.host.containers.at(-1)?.launchProps).toMatchObject({ source: { uri: topic.video_url } });
  await phone.pressBack();
  await phone.press('Done');
  await phone.told(UPDATED);
  // Only the last two events are compared, as others may come before them.
  expect(phone.published().slice(-2)).toEqual(['TOPIC_UPDATED', 'TOPIC_INFO_UPDATED']);
});
