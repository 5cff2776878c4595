/*
 * Plays users' journeys through the bundled app on a simulated phone with a simulated backend. A
 * test starts a phone, opens pages by URL, and presses or types by the visible text. It then
 * checks the texts on the screen, the computed layout or what the backend received. Two
 * accessibility tests belong to one system each, while the rest repeat for iOS and Android, and
 * the journeys in the inner group also for the release and development builds.
 */
import { describe, expect, inject, test } from 'vitest';
import { SAMPLE_VIDEO } from '../modules/sampleMedia.ts';
import { compileBytecode } from './bundle.ts';
import type { Box } from './Layout.ts';
import { type NativeView, reactProps, textViews } from './NativeView.ts';
import type { Phone } from './Phone.ts';
import { startPhone } from './startPhone.ts';

/** Opens a page that shows modals at once, and returns all views. */
async function openModals(phone: Phone): Promise<NativeView[]> {
  await phone.open('/debug/modal-demo');
  await phone.waitFor('Gift status history');
  // Lists each view before its children, so views of a later root or sibling come later in the
  // array. The escape test relies on this order.
  const all = (views: NativeView[]): NativeView[] => views.flatMap((view) => [view, ...all(view.children)]);
  return all([...phone.views.roots.values()].flat());
}

test("VoiceOver's escape gesture closes a modal", async () => {
  const phone = startPhone({ phone: 'ios' });
  const views = await openModals(phone);
  // Picks the last escape handler in tree order, which belongs to the uppermost modal. If no view
  // had one, the call itself would throw and fail the test.
  views.map((view) => reactProps(view).onAccessibilityEscape).findLast(Boolean)();
  // Gives the modal time to close before its title is looked for.
  await phone.wait(1000);
  expect(phone.texts()).not.toContain('Gift status history');
});

test('TalkBack cannot reach the page behind a modal', async () => {
  const views = await openModals(startPhone({ phone: 'android' }));
  const hidden = views.filter(({ props }) => props.importantForAccessibility === 'no-hide-descendants');
  const texts = textViews(hidden).map(({ text }) => text);
  // Proves that something is hidden at all. Without this check, the next one would also pass if no
  // view carried the property.
  expect(texts).toContain('SHOW-MODAL-BY-REGISTER');
  expect(texts).not.toContain('Gift status history');
});

describe.each(['ios', 'android'] as const)('%s', (system) => {
  test('Hermes compiles the release bundle', async () => {
    // The path comes from the global setup, which builds the bundles before the tests start.
    await expect(compileBytecode(inject('scripts')[system].release)).resolves.toMatch(/\.hbc$/);
  });

  // Each row holds a URL, a text that the page shows once the connection is back, and a text that
  // the first page, opened in the tunnel, must show in the end.
  test.each([
    ['/community', 'COMMUNITY RULES', 'Try again!'],
    ['/baby-registry', 'Crinkle cloth book', 'Crinkle cloth book'],
    ['/offers', 'Picked for today', 'retry'],
    ['/notification', 'New comment', 'Inbox'],
    ['/community/global-search', 'sleep regression', 'Search'],
  ])('after a tunnel %s opens again, and the page that lost its requests stops waiting', async (url, shows, left) => {
    const phone = startPhone({ phone: system });
    phone.setInTunnel(true);
    await phone.open(url);
    // Leaves the page in the tunnel for a while, so its requests are already lost when the
    // connection returns.
    await phone.wait(3000);
    phone.setInTunnel(false);
    await phone.open(url);
    await phone.waitFor(shows);
    // Closes the second page, so that the checks below see the first one, which never got its
    // answers.
    phone.host.close();
    // A minute lets the first page's pending requests run out, after which no spinner may remain.
    await phone.wait(60_000);
    expect(phone.spinners()).toEqual([]);
    expect(phone.texts()).toContain(left);
    // Aborted requests are expected here, but any other reported problem fails the test.
    expect(phone.takeProblems().filter((problem) => !problem.includes('ERR: Aborted'))).toEqual([]);
  });

  describe.each(['release', 'development'] as const)('%s', (build) => {
    test('stacks modals over a page', async () => {
      const phone = startPhone({ phone: system }, build);
      await phone.open('/debug/modal-demo');
      await phone.waitFor('Gift status: Order Placed');
      // Closes one modal and registers it anew, so the stack is checked after a removal as well as
      // at the start.
      await phone.press('Close');
      await phone.press('SHOW-MODAL-BY-REGISTER');
      await phone.waitFor('Gift status: Order Placed');
      const titles = ['test-modal', 'full-page-modal', 'Gift status history'];
      // Compares the order too, from the lowest modal to the uppermost; a title shown twice would
      // also fail.
      expect(phone.texts().filter((text) => titles.includes(text))).toEqual(titles);
    });

    test('onboards a newcomer, who joins a group, posts a photo, and finds it by search and on her profile', async () => {
      const phone = startPhone({ phone: system, account: 'newcomer' }, build);
      // Presses the texts one after another. Taking the last match matters where an earlier page
      // or control shows the same text.
      const pressAll = async (...texts: string[]) => {
        for (const text of texts) await phone.press(text, { last: true });
      };
      const isIos = system === 'ios';
      const title = 'Quince jam at week twenty';
      await phone.open('/community');
      await pressAll('Next', 'Next', '+ Follow all', 'Done');
      await phone.waitFor('FIRST TRIMESTER');

      // The way to the editor differs: iOS goes straight from "Post", while Android goes through
      // "Create" and "Create a Post".
      await pressAll('Browse groups', 'Feeding Friends', 'Join', ...(isIos ? ['Post'] : ['Create', 'Create a Post']));
      await phone.type('Topic title', title);
      await phone.type('Write something...', 'It is all that I want to eat.');
      await pressAll('Add photo', ...(isIos ? [] : ['Photo']), 'Post');
      await phone.waitFor('Be the first to comment!');
      // Leaves the topic and the group by the buttons that each system shows, to get back to the
      // home page before searching.
      await pressAll('Back', 'Back', isIos ? 'Close' : 'Back');
      await phone.waitFor('FEEDING FRIENDS');

      await phone.press('Search');
      // Searches in lower case for a word that the title starts with in upper case, so the match
      // must ignore case.
      await phone.type('Search', 'quince', { submit: true });
      await pressAll(title, 'Nell');
      await phone.waitFor('Posted in Feeding Friends');
      await phone.waitFor(title);
      // Checks the stored post rather than the screen: its image must point to an upload, not to a
      // file on the phone.
      expect(phone.backend.community.topicNamed(title).content).toMatch(/<img[^>]+\/uploads\//);
    });

    test('reads a topic with its comments, and votes', async () => {
      const phone = startPhone({ phone: system }, build);
      const { community } = phone.backend;
      const topic = community.topicNamed('Day 12 and the test');
      // Changes the backend's first reply before the page asks for it. If the topic had no reply,
      // nothing would be changed and the check for the text below would fail.
      Object.assign(community.repliesTo(topic.id)[0] ?? {}, { content: '<p>Good luck!</p>' });
      await phone.open(`/community/topic/${topic.id}`);
      expect(phone.texts()).toEqual(expect.arrayContaining([topic.title, 'Good luck!']));
      await phone.press('Upvote');
      expect(phone.texts()).toContain('Upvoted');
    });

    test('spins for a coupon, and opens it among the offers', async () => {
      const phone = startPhone({ phone: system }, build);
      await phone.open('/offers/lucky_spin');
      await phone.press('Start');
      await phone.wait(5000);
      // After five seconds the offer must still be withheld; twelve seconds after the press it
      // must be there. This catches a result that is revealed before the wheel has stopped.
      expect(phone.texts()).not.toContain('Use this offer now');
      await phone.wait(7000);
      await phone.press('Use this offer now');
      await phone.waitFor('Two for one bottles');
    });

    test("walks through the home's tabs", async () => {
      const phone = startPhone({ phone: system }, build);
      await phone.open('/community');
      await phone.wait(1000);
      // Each text belongs to the tab beside it, so waiting for it proves that the tab's own
      // content has loaded.
      for (const [tab, text] of [
        ['FOLLOWING', 'You follow Juno'],
        ['FEEDING FRIENDS', 'Weekly check-in'],
        ['COMMUNITY RULES', 'Selling and links'],
      ] as const) {
        await phone.press(tab);
        await phone.waitFor(text);
        // Lets the change of tabs settle before the next one is pressed.
        await phone.wait(1000);
      }
    });

    test('searches everything, and adds a found product to the registry', async () => {
      const phone = startPhone({ phone: system }, build);
      await phone.open('/community/global-search?tabs=products,topics,groups,articles');
      await phone.press('stroller');
      await phone.waitFor('Featherweight stroller');
      await phone.press('PRODUCTS');
      await phone.wait(1000);
      await phone.press('Add item');
      await phone.waitFor('1 product has been added');
      // Exactly one request: a missing ad event fails as much as one sent twice.
      expect(phone.backend.requests.filter(({ path }) => path.includes('ad_event'))).toHaveLength(1);
    });

    test.each(['root', 'presented'] as const)('in a %s stack, the list of tags ends at the keyboard', async (kind) => {
      const phone = startPhone({ phone: system }, build);
      // Opens a first page in a stack of the given kind, so that the topic opened next lies in
      // that stack.
      await phone.open('/debug/navigation-bar', {}, kind);
      await phone.open(`/community/topic/${phone.backend.community.topicNamed('A bottle for a baby').id}`);
      await phone.press('Tags');
      await phone.waitFor('Add tags');
      await phone.raiseKeyboard();
      // Collects the outermost scroll views in tree order and does not look inside them, so a
      // nested one is not returned.
      const scrollViews = (box?: Box): Box[] =>
        box?.view.type === 'RCTScrollView' ? [box] : (box?.children.flatMap(scrollViews) ?? []);
      // The newest container holds the topic, and its last scroll view is the list in the sheet,
      // which is drawn above the page.
      const tags = scrollViews(phone.views.containerOf(phone.host.containers.at(-1)?.rootTag ?? 0)).at(-1) as Box;
      // Without transforms: the sheet slides in on the native driver, which does not run here.
      const top = (box?: Box): number => (box ? box.frame.y + top(box.parent) : 0);
      // Adds the offsets of all ancestors to get the list's place on the screen. With a screen of
      // 800 and a keyboard of 300, the list must end at 500, give or take less than half a point.
      expect(top(tags) + tags.frame.height).toBeCloseTo(phone.screen.height - phone.screen.keyboardHeight, 0);
    });

    test('fits the toast for an added product on the screen', async () => {
      const phone = startPhone({ phone: system }, build);
      await phone.open('/community/topic/5016');
      await phone.press('Add to Registry');
      // The text must lie within the visible area; being somewhere in the view tree is not enough.
      expect(phone.isInSight('1 product has been added to your registry list!')).toBe(true);
    });

    // Each row names a page, the way it is opened, and a control at its lower edge that the
    // keyboard could cover.
    test.each([
      ['/community/topic/create', 'presented', 'Add sticker'],
      ['/community/reply/create', 'presented', 'Add sticker'],
      ['/community/comment/1', 'pushed', 'Reply'],
    ] as const)('keeps the tools of %s above the keyboard', async (url, kind, tool) => {
      const phone = startPhone({ phone: system }, build);
      await phone.open(url, {}, kind);
      await phone.raiseKeyboard();
      expect(phone.isInSight(tool)).toBe(true);
    });

    test("inside a sheet, keeps a reply's button and a price above the keyboard", async () => {
      const phone = startPhone({ phone: system }, build);
      // The presented search page forms the sheet, and the comment opened next goes into it, so
      // the keyboard meets a container that is not at the top of the screen.
      await phone.open('/baby-registry/search', {}, 'presented');
      await phone.open('/community/comment/1');
      await phone.raiseKeyboard();
      expect(phone.isInSight('Reply')).toBe(true);
      await phone.press('Back');

      await phone.type('Search', 'velvet moon', { submit: true });
      await phone.press("Can't find your product? Add it here!");
      await phone.type('Add product name', 'Velvet moon');
      await phone.type('Add product URL', 'https://moons.example/velvet');
      await phone.press('Save');
      // The placeholder stands for an empty price; pressing it opens the price field, which the
      // keyboard must not cover.
      await phone.press('--.--');
      await phone.raiseKeyboard();
      expect(phone.isInSight('Enter price')).toBe(true);
    });

    test("scrolls to the last of a product's stores", async () => {
      const phone = startPhone({ phone: system }, build);
      const goods = phone.backend.community.addGoods({ title: 'Velvet moon', link: 'https://moons.example/velvet' });
      const [offer] = goods.goods_items;
      // Copies one offer fourteen times, numbered 0 to 13, so the list is too long to show at
      // once. Each copy gets its own id and label, and this happens before the page fetches the
      // product.
      goods.goods_items = Array.from({ length: 14 }, (_, at) => ({
        ...(offer as NonNullable<typeof offer>),
        goods_item_uuid: `moon-${at}`,
        cta_text: `Buy at shop ${at}`,
      }));
      await phone.open(`/daily_essential/products/${goods.goods_uuid}`);
      await phone.press('Get It', { last: true });
      await phone.waitFor('Buy at shop 13');
      // Allows scrolling, but the last store must then be fully reachable and not stay cut off at
      // the end of the list.
      expect(phone.isInSight('Buy at shop 13', { afterScrolling: true })).toBe(true);
    });

    test('uploads a video, and posts it', async () => {
      const phone = startPhone({ phone: system }, build);
      const image = { uri: SAMPLE_VIDEO.cover, width: 600, height: 400 };
      await phone.open('/community/topic/create_photo', {
        image,
        videoPath: SAMPLE_VIDEO.path,
        tags: [{ tag: 'firsts' }],
      });
      await phone.type('Write a caption...', 'First steps');
      await phone.press('Post');
      await phone.waitFor('Upvote');
      const upload = phone.backend.requests.find(({ method }) => method === 'PUT');
      // Checks that the video's own file was sent, and that the server accepted it.
      expect(upload).toMatchObject({ sent: expect.stringContaining(SAMPLE_VIDEO.path), status: 200 });
      // The post must refer to the place of that upload, which links the two requests.
      expect(phone.backend.community.topicNamed('First steps').video_url).toContain(upload?.path);
    });

    test('opens a shipping address whose phone number and ZIP code arrived as numbers', async () => {
      const phone = startPhone({ phone: system, account: 'other' }, build);
      const [address] = Object.values(phone.backend.community.registries.get('102')?.br_shipping_infos ?? {});
      // Replaces the strings in the stored address with numbers before the page loads it. The page
      // has to turn 5550101234 into "(555) 010-1234" and show 97301 as text.
      Object.assign(address ?? {}, { phone: 5550101234, zip: 97301 });
      await phone.open('/baby-registry/setup/shipping');
      expect(phone.texts()).toEqual(expect.arrayContaining(['(555) 010-1234', '97301', 'Save']));
    });

    test('says that a page is missing, and goes back', async () => {
      const phone = startPhone({ phone: system }, build);
      // Gives the missing page something to go back to.
      await phone.open('/debug/navigation-bar');
      await phone.open('/no/such/page');
      // Compares the whole list of texts, so anything beyond the error page fails.
      expect(phone.texts()).toEqual(['Error', 'Page not found', 'Go Back']);
      await phone.press('Go Back');
      // Only the first page's container may remain, so going back has to close the error page
      // instead of opening another.
      expect(phone.host.containers).toHaveLength(1);
    });
  });
});
