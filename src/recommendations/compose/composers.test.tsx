/*
 * Drives the question, recommendation and product poll composers through a simulated phone and
 * backend. A test opens a composer by its URL, fills it in as a user would, and then checks the
 * requests, published events, logged events and open pages. Faults make a request fail, and holds
 * keep one pending so that a test can act in the middle of a save. Several tests post more than
 * once, so the order of faults, presses and checks matters.
 */
import { fireEvent, waitFor } from '@testing-library/react';
import { describe, expect, test, vi } from 'vitest';
import { startWriting, type Writing } from '../../../host/testing/composing.ts';
import {
  advanceInSteps,
  bodiesTo,
  eventsMatching,
  fakeTimers,
  publishedAs,
  requestsTo,
  typeInto,
} from '../../../host/testing.tsx';

const PRODUCT = 'GET /forum/goods/get_goods_by_uuid_v2';
const STROLLER = 'goods-trail-stroller';

/**
 * Looks for a disabled ancestor of the Post label, so it reads the state that the button exposes
 * to accessibility.
 */
const canPost = ({ top }: Writing) => top().getByText('Post').closest('[aria-disabled=true]') === null;

/** Lets a held post succeed, and the time pass after which its page would open. */
async function releaseAndSlideAway(release: () => void) {
  // Timers are faked before the reply is let through, because the 400 ms timer that opens the next
  // page is set after it. Advancing 1000 ms goes well past that, so a page that still has not
  // opened is not going to.
  fakeTimers();
  release();
  await advanceInSteps(1000);
}

/**
 * Goes through the whole dialog and waits for it to disappear, so the next press lands on the
 * composer. The opener is the prompt's text for the first tags and "Tags" once there are chips.
 */
async function addTags(phone: Writing, opener: string, value: string) {
  await phone.press(opener);
  typeInto(phone.top().getByPlaceholderText(/^Add tags to make/), value);
  await phone.press('Save');
  await waitFor(() => expect(phone.top().queryByText('Save')).toBeNull());
}

describe('a question', () => {
  const ASK = '/daily_essential/ask_question';
  const CREATE = 'POST /forum/topic/create_product_question';
  const TITLE = 'Add a title (E.g. "What is the best car seat of the year?")';

  test('needs a title and a tag, survives a refusal, and opens after the composer has closed', async () => {
    const phone = await startWriting();
    await phone.present(`${ASK}?page_source=bar&hash_tag=Bath`);
    // Spaces alone must not count as a title, so Post is still disabled below although tags have
    // been added.
    phone.type(TITLE, '   ');
    // Gives crib, toys and Car seat: both separators split, the empty part and the repeat are
    // dropped, and the shortest come first.
    await addTags(phone, 'Add tags (←required)', 'crib; Car seat,,crib , toys');
    expect(canPost(phone)).toBe(false);
    phone.type(TITLE, ' Which cot? ');
    await phone.pressLabel('Remove toys');
    await addTags(phone, 'Tags', 'Bath;Crib;crib');

    // The backend answers but refuses. The user is told the composer's own message, not the "No"
    // of the backend.
    phone.backend.fault(CREATE, { innerRc: 1, message: 'No' });
    await phone.press('Post');
    await phone.told('Failed to create question.');
    phone.backend.fault(CREATE, null);
    await phone.press('Post');
    // For a moment no page is open: the composer has gone and the topic waits for the slide to
    // end. Checking this first proves that the two do not overlap.
    await waitFor(() => expect(phone.openUrls()).toEqual([]));
    const topic = phone.backend.community.topicNamed('Which cot?');
    await waitFor(() => expect(phone.openUrls()).toEqual([`/community/topic/${topic.id}?page_source=add_question`]));

    // After toys is removed, crib and Car seat are left. Adding Bath, Crib and crib drops the
    // exact repeat but keeps Crib, since case counts. Sorting by length keeps the order of equals,
    // so the three tags of four letters stay as they were added, ahead of Car seat.
    const tags = '["crib","Bath","Crib","Car seat"]';
    const body = { title: 'Which cot?', content: '', anonymous: false, tags, have_answer: false };
    // The refused attempt and the second one send the same body, which shows that the refusal lost
    // none of the input.
    expect(bodiesTo(phone, CREATE)).toEqual([body, body]);
    expect(topic.tags_v2?.map(({ uuid }) => uuid)).toContain('bath');
    // No channel was given, so there is no opener to inform.
    expect(publishedAs(phone, 'TOPIC_CREATED')).toEqual([]);
    const params = { page_source: 'bar', hash_tag: 'Bath' };
    expect(eventsMatching(phone, /recom_(add|post)_question/)).toEqual([
      ['page_impression_product_recom_add_question', params],
      ...Array(2).fill(['button_click_product_recom_post_question', params]),
    ]);
  });

  // The channel id in the URL makes the opener responsible for showing the question.
  test('with a channel is sent once, and left to its opener', async () => {
    const phone = await startWriting({ phone: 'android' });
    await phone.present(`${ASK}?channel_id=7`);
    phone.type(TITLE, 'Which cot?');
    await addTags(phone, 'Add tags (←required)', 'a');
    await phone.pressLabel('Add photo');
    await phone.pressLabel('Photo');
    const release = phone.backend.hold(CREATE);
    await phone.press('Post');
    // The first request is still held, so this second press must not send another.
    await phone.press('Post');
    await waitFor(() => expect(requestsTo(phone, CREATE)).toHaveLength(1));
    // Back is pressed in the middle of the save and must leave the composer open.
    await phone.pressBack();
    expect(phone.openUrls()).toHaveLength(1);
    await releaseAndSlideAway(release);
    // Even after the slide time no topic page has opened, and there is still a single request.
    expect([phone.openUrls(), requestsTo(phone, CREATE).length]).toEqual([[], 1]);
    const { content, files } = phone.form(CREATE);
    // The image in the text points at the file sent in the same form.
    expect(content).toContain(`src="${files[0]}"`);
    expect(publishedAs(phone, 'TOPIC_CREATED')).toMatchObject([
      { topic: { title: 'Which cot?' }, channelId: '7', page_source: 'add_question' },
    ]);
  });
});

describe('a recommendation', () => {
  const RECOMMEND = '/daily_essential/create_recommendation';
  const REPLY = 'POST /forum/topic/:topic_id/create_reply';
  const TAG_GOODS = 'POST /forum/goods/user_add_tags_to_goods';
  const REVIEW = 'Write a review (Your review will help people make better choices)';

  // Covers a fixed product whose first load fails, followed by a review whose tag request fails.
  test('goes to the product’s topic with the photos that are left, even if its tags fail', async () => {
    const phone = await startWriting({ phone: 'android' });
    phone.backend.fault(PRODUCT, 'offline');
    await phone.present(`${RECOMMEND}?parent_page_id=4&goods_uuid=${STROLLER}`);
    await phone.top().findByText('Reload');
    phone.backend.fault(PRODUCT, null);
    await phone.press('Reload');
    await addTags(phone, 'Add tags (optional)', 'sturdy');
    // The product has loaded and a tag is added, but there is no review text yet.
    expect(canPost(phone)).toBe(false);
    phone.type(REVIEW, 'Rolls well');
    // The first photo is added from the prompt row. After that the row shows the grid, whose
    // button reads "Upload".
    for (const [index, opener] of ['Add life photos of the product', 'Upload', 'Upload'].entries()) {
      await phone.press(opener);
      await phone.pressLabel('Photo', index);
    }
    // Removes one of the three photos, so two files are expected in the form.
    await phone.pressLabel('Photo 1');
    await phone.pressLabel('Delete');
    await phone.pressLabel('Close');
    // The tag request fails while the reply succeeds. The review must still be posted, and its
    // page opened.
    phone.backend.fault(TAG_GOODS, 'offline');
    await phone.press('Post');
    await waitFor(() => expect(phone.openUrls()).toEqual([`/daily_essential/products/${STROLLER}`]));

    const { files, content: _, ...form } = phone.form(REPLY);
    expect([form.goods_uuid, files.length, files[0]]).toEqual(['', 2, '/pictures/sea/1.svg']);
    // No topic id was in the URL, so the reply goes to the product's own review topic.
    expect(requestsTo(phone, REPLY).map(({ path }) => path)).toEqual(['/forum/topic/80006/create_reply']);
    expect(bodiesTo(phone, TAG_GOODS)).toEqual([{ goods_uuid: STROLLER, new_tag_names: ['sturdy'] }]);
    const reply = phone.backend.community.replies.all().at(-1);
    const img = String.raw`<img src="[^"]+/uploads/[^"]+" data-width="\d+" data-height="\d+" />`;
    // The text comes first, followed by the two remaining photos, one to a line.
    expect(reply?.content).toMatch(new RegExp(String.raw`^<p>Rolls well</p>${img}\r?\n${img}$`));
    expect(publishedAs(phone, 'RECOMMENDATION_CREATED')).toEqual([
      {
        pageId: '4',
        page_source: 'add_recommend',
        goods_uuid: STROLLER,
        topicId: 80006,
        replyId: reply?.id,
        formType: 'review-recommendation',
      },
    ]);
    expect(phone.host.containers.at(-1)?.launchProps).toMatchObject({
      initialProps: { highlightedReplyId: reply?.id },
    });
    await phone.top().findByText('Rolls well');
    // The failed tag request is not reported to the user.
    expect(phone.host.messages).toEqual([]);
  });

  test('belongs to the product that is shown, and tags one that has no tags', async () => {
    const phone = await startWriting();
    const towel = phone.backend.community.goods.find(({ title }) => title === 'Hooded towel');
    // Empties the towel's tags in place, so that a review of it requires one. The stroller keeps
    // its tags and can be posted without any.
    towel?.tags.splice(0);
    await phone.present(`${RECOMMEND}?page_source=bar`);
    await phone.chooseProduct('Trail stroller');
    phone.type(REVIEW, 'Soft');
    await waitFor(() => expect(canPost(phone)).toBe(true));

    // The second product fails to load. The stroller must not remain as the target, or the review
    // would go to a product that is no longer shown.
    phone.backend.fault(PRODUCT, 'offline');
    await phone.press('Trail stroller');
    await phone.chooseProduct('Hooded towel');
    await waitFor(() => expect(phone.top().queryByLabelText('Loading')).toBeNull());
    expect(canPost(phone)).toBe(false);
    phone.backend.fault(PRODUCT, null);
    // The row has gone back to its prompt, and pressing it searches again.
    await phone.press('Add a product to recommend');
    await phone.chooseProduct('Hooded towel');
    await phone.top().findByText('Add tags (←required)');
    expect(canPost(phone)).toBe(false);
    await addTags(phone, 'Add tags (←required)', 'Bath');
    await phone.press('Post');
    await waitFor(() => expect(phone.openUrls()).toEqual([`/daily_essential/products/${towel?.goods_uuid}`]));
    // The reply goes to the towel's topic, although the stroller was chosen first.
    expect(requestsTo(phone, REPLY).map(({ path }) => path)).toEqual([
      `/forum/topic/${towel?.review_topic_id}/create_reply`,
    ]);
    expect(towel?.tags).toEqual([{ uuid: 'bath', tag_name: 'Bath' }]);
    expect(eventsMatching(phone, /recom_(add|post)_recommend/)).toEqual([
      ['page_impression_product_recom_add_recommendation', { page_source: 'bar' }],
      ['button_click_product_recom_post_recommend', { page_source: 'bar', tgt_uuid: towel?.goods_uuid }],
    ]);
  });

  // The second case answers with a product that failed to load, which is allowed because the
  // question supplies the topic.
  test.each([
    ['its product’s card', null, STROLLER],
    ['an empty card when the product did not load', 'offline', ''],
  ] as const)('as an answer needs no tag, and starts with %s', async (_, fault, goods_uuid) => {
    const phone = await startWriting();
    // Without tags, a review of this product would require one. Post being enabled below shows
    // that an answer does not.
    phone.backend.community.goods.find((goods) => goods.goods_uuid === STROLLER)?.tags.splice(0);
    phone.backend.fault(PRODUCT, fault);
    await phone.present(`${RECOMMEND}?topic_id=5019`);
    await phone.chooseProduct('Trail stroller');
    phone.type(REVIEW, 'This one');
    await waitFor(() => expect(canPost(phone)).toBe(true));
    const release = phone.backend.hold(REPLY);
    await phone.press('Post');
    await waitFor(() => expect(requestsTo(phone, REPLY)).toHaveLength(1));
    await releaseAndSlideAway(release);
    // An answer closes the composer and opens nothing after it, even once the slide time is over.
    expect(phone.openUrls()).toEqual([]);
    expect(bodiesTo(phone, REPLY)).toEqual([
      {
        reply_to: 0,
        content: `<div><goods-card goods-uuid="${goods_uuid}" /></div><p>This one</p>`,
        anonymous: false,
        product_link: '',
        product_title: '',
        product_platform_title: '',
        goods_uuid,
        goods_item_uuid: '',
      },
    ]);
    expect(publishedAs(phone, 'RECOMMENDATION_CREATED')).toMatchObject([
      { topicId: '5019', formType: 'question-answer' },
    ]);
    expect(phone.openUrls()).toEqual([]);
  });

  // No product is chosen here, yet Post works, since an answer needs just its question and some
  // text.
  test('of a guest fails and stays; the back key first closes the search sheet', async () => {
    const phone = await startWriting({ phone: 'android', account: 'guest' });
    await phone.present(`${RECOMMEND}?topic_id=5019`);
    await phone.top().findByLabelText('Product name');
    // The search sheet is open from the start, so the first back press must close it and leave the
    // composer in place.
    await phone.pressBack();
    await waitFor(() => expect(phone.top().queryByLabelText('Product name')).toBeNull());
    phone.type(REVIEW, 'This one');
    await phone.press('Post');
    await phone.told('Failed to post recommendation.');
    // Throws if the text is gone, so this line checks that the failed post kept it.
    phone.top().getByDisplayValue('This one');
    expect([phone.host.opened, phone.published()]).toEqual([[expect.stringContaining('signup')], []]);
  });

  test('takes eight photos', async () => {
    const phone = await startWriting({ phone: 'android' });
    await phone.present(`${RECOMMEND}?goods_uuid=${STROLLER}`);
    for (let count = 0; count < 8; count += 1) {
      await phone.pressLabel('Add photo');
      await phone.pressLabel('Photo');
    }
    // A ninth attempt. The open page is still just the composer, so no picker appeared, and the
    // grid has lost its "Upload" button.
    await phone.pressLabel('Add photo');
    expect([phone.openUrls().length, phone.top().queryByText('Upload')]).toEqual([1, null]);
    await phone.pressLabel('Photo 8');
    await phone.pressLabel('Delete');
    // Android drops a quick second press.
    vi.setSystemTime(Date.now() + 600);
    await phone.pressLabel('Delete');
    await phone.pressLabel('Close');
    // Two of the eight photos were deleted, which leaves six and brings "Upload" back.
    expect(phone.top().getAllByLabelText(/^Photo \d/)).toHaveLength(6);
    phone.top().getByText('Upload');
  });
});

describe('a product poll', () => {
  const CREATE = 'POST /forum/group/create_product_poll';
  const ask = ({ top }: Writing, value: string) => typeInto(top().getByPlaceholderText(/^Tap here to enter/), value);
  // Both empty slots have the same text, so they are told apart by position: 0 is the first side
  // and 1 the second.
  const pressSlot = async ({ top }: Writing, index: number) =>
    fireEvent.click((await top().findAllByText('Add a Product'))[index] as HTMLElement);

  // The poll is opened rather than presented, which puts it on the stack as a pushed page.
  test('is checked in order, keeps each product on its side, and closes also when it was pushed', async () => {
    const phone = await startWriting();
    await phone.open('/daily_essential/create_product_poll?page_source=bar');
    // Nine characters once trimmed, which is too short; the ten of "Which one?" pass. The title is
    // complained about first, although both products are missing too.
    ask(phone, ' 123456789 ');
    await phone.press('Post');
    await phone.told('Sorry, the title is too short.');
    ask(phone, ' Which one? ');
    // With the product request held, the second slot has a choice that has not loaded, and Post
    // still counts it as missing.
    const loaded = phone.backend.hold(PRODUCT);
    await pressSlot(phone, 1);
    await phone.chooseProduct('Trail stroller');
    await phone.press('Post');
    await phone.told('Please add both products for the poll.');
    // The first side is filled last, so the options checked below show that order follows the side
    // and not the time of choosing.
    await pressSlot(phone, 0);
    loaded();
    await phone.chooseProduct('Trail stroller');
    await waitFor(() => expect(phone.top().queryByText('Add a Product')).toBeNull());
    await phone.press('Post');
    await phone.told('Please select a different item.');
    fireEvent.click(phone.top().getAllByText('Edit')[0] as HTMLElement);
    await phone.chooseProduct('Hooded towel');
    await phone.top().findByLabelText('Hooded towel');

    // Unlike the question composer, the poll shows the backend's own message.
    phone.backend.fault(CREATE, { innerRc: 3, message: 'Not today' });
    await phone.press('Post');
    await phone.told('Not today');
    phone.backend.fault(CREATE, null);
    const created = phone.backend.hold(CREATE);
    await phone.press('Post');
    // Close is pressed while the request is pending, and the composer has to stay until the answer
    // arrives.
    await phone.pressLabel('Close');
    expect(phone.openUrls()).toHaveLength(1);
    created();
    await phone.told('Your topic is successfully posted!');
    const topic = phone.backend.community.topicNamed('Which one?');
    expect(phone.openUrls()).toEqual([`/community/topic/${topic.id}`]);
    expect(JSON.stringify(phone.host.containers.at(-1)?.launchProps)).toContain('"create-topic"');
    expect(bodiesTo(phone, CREATE).at(-1)).toEqual({
      title: 'Which one?',
      options: `[{"goods_uuid":"goods-hooded-towel"},{"goods_uuid":"${STROLLER}"}]`,
      content: '',
      anonymous: false,
      warning: false,
    });
    // toEqual allows no further defined fields, so the event carries no channel.
    expect(publishedAs(phone, 'TOPIC_CREATED')).toEqual([{ topic: expect.objectContaining({ id: topic.id }) }]);
    expect(eventsMatching(phone, /poll_create/)).toEqual([
      ['page_impression_baby_registry_poll_create', { page_source: 'bar' }],
    ]);
  });
});
