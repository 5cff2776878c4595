/*
 * Drives the ad components through a simulated host and checks both directions of the traffic.
 * Events are sent by calling the handler props of a native view, and the results are read from the
 * props that React passes back and from the DOM. The views of an ad are matched by number: a tag
 * in the props of one native view must lead to the element that carries the same data-tag.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react';
import { createRef } from 'react';
import { expect, test, vi } from 'vitest';
import type { NativeElement } from '../../../host/platform/nativeViews.tsx';
import { runOnPhone } from '../../../host/testing.tsx';
import type { AdRowHandle } from './AdCallToAction.tsx';
import { CommunityBannerAd, TopicDetailAd, TopicListAd } from './CommunityAds.ts';
import { DFPNativeAdRequest } from './DFPNativeAdRequest.tsx';

/**
 * The tests send the events for this ad unit by hand.
 */
const SILENT = { ad_unit_id: 'unit/silent' };
/**
 * There is no callToAction or body here, so the button shows its default label and the body's tag
 * stays null.
 */
const assets = { headline: 'Soft cotton', advertiser: 'Linden', hasMediaContent: true, mediaAspectRatio: 1.5 };

/**
 * Native views are found by the name under which the host registers them.
 */
const view = (name: string) => screen.getByTestId<NativeElement>(name);
const request = () => view('RNDFPNativeAdRequest');
/** Sends an event from the host's view. */
const report = (element: NativeElement, event: string, nativeEvent: object = {}) =>
  act(() => element.nativeProps[event]({ nativeEvent }));
/**
 * Goes through the outer request view, as the host does, so the ad passes through the state of the
 * row before it is rendered.
 */
const bringNativeAd = (nativeAd: object = assets) => report(request(), 'onNativeAdLoaded', { nativeAd });
/**
 * The attribute is the DOM's side of the tag numbers; a null result means that the number points
 * to no mounted view.
 */
const tagged = (tag: number) => document.querySelector<HTMLElement>(`[data-tag="${tag}"]`);

test('the host finds the parts of an ad by tags that follow the views', async () => {
  runOnPhone();
  render(<TopicListAd adConfig={SILENT} />);
  expect(request().nativeProps).toMatchObject({ adUnitID: 'unit/silent', nativeAdViewTag: null, bannerViewTag: null });

  bringNativeAd();
  const ad = view('RNGADUnifiedNativeAdView');
  expect(tagged(request().nativeProps.nativeAdViewTag)).toBe(ad);
  expect(tagged(ad.nativeProps.headlineViewTag)?.textContent).toBe('Soft cotton');
  expect(tagged(ad.nativeProps.callToActionViewTag)?.textContent).toBe('Learn More');
  expect(tagged(ad.nativeProps.mediaViewTag)).toBe(view('RNGADMediaView'));
  expect(ad.nativeProps.bodyViewTag).toBeNull();

  // The second ad has a video, for which the media view gets another tag. Keeping the old number
  // shows that the ad's props moved on to the new view and do not point to one that is gone.
  const thumbnail = ad.nativeProps.mediaViewTag;
  bringNativeAd({ ...assets, hasVideo: true, body: 'For warm nights' });
  expect(ad.nativeProps.mediaViewTag).not.toBe(thumbnail);
  expect(tagged(ad.nativeProps.mediaViewTag)).toBe(view('RNGADMediaView'));
  expect(tagged(ad.nativeProps.bodyViewTag)?.textContent).toBe('For warm nights');

  // A banner replaces the native ad, so the tag of the native ad must return to null while that of
  // the banner appears.
  report(request(), 'onBannerViewLoaded', { banner: { width: 300, height: 250 } });
  expect(request().nativeProps.nativeAdViewTag).toBeNull();
  expect(tagged(request().nativeProps.bannerViewTag)).toBe(view('RNDFPBannerContainerView'));
});

test.each(['ios', 'android'] as const)('the tag of an ad opens the menu of the host on %s', (phone) => {
  runOnPhone({ phone });
  render(<CommunityBannerAd adUnitID="unit/silent" />);
  bringNativeAd();
  const menu = vi.fn();
  // The detail of the event holds the arguments of the command: the number of the pressed tag on
  // Android, and an empty list on iOS.
  request().addEventListener('didClickMenu', (event) => menu((event as CustomEvent).detail));
  const tag = screen.getByRole('button', { name: 'SPONSORED' });
  fireEvent.click(tag);
  expect(menu).toHaveBeenCalledExactlyOnceWith(phone === 'android' ? [Number(tag.dataset.tag)] : []);
});

test('a failed request keeps the previous ad, or hands the slot to Nativo permanently', () => {
  runOnPhone();
  const { rerender } = render(<TopicDetailAd adConfig={SILENT} />);
  bringNativeAd();
  report(request(), 'onAdFailedToLoad', { error: { message: 'No fill' } });
  expect(screen.getByText('Soft cotton')).toBeTruthy();

  // No second failure is sent. The row remembers the first one, so adding a section URL is enough
  // to replace the ad.
  rerender(<TopicDetailAd adConfig={{ ...SILENT, nativo_section_url: '/section' }} />);
  expect(screen.queryByText('Soft cotton')).toBeNull();
  expect(view('RNNativoAdView').nativeProps).toMatchObject({ sectionURL: '/section', adStyle: 'post' });
  // A reported height of 0 still leaves the view one pixel high.
  report(view('RNNativoAdView'), 'onSizeChange', { width: 414, height: 0 });
  expect(view('RNNativoAdView').style.height).toBe('1px');
});

test('the button fills to the given width, or to its own', async () => {
  runOnPhone();
  const row = createRef<AdRowHandle>();
  render(<TopicListAd ref={row} adConfig={SILENT} />);
  // There is no native ad yet, so this call must pass without effect or error.
  row.current?.playCTAAnimation();
  bringNativeAd({ callToAction: 'Buy' });
  // The label occurs three times: in the outlined button, in the solid fill and in the transparent
  // tagged view. Index 1 is the copy in the fill, and two parents up is the box whose width is
  // animated.
  const filled = () => screen.getAllByText('Buy')[1]?.parentElement?.parentElement?.style.width;
  // No width is given here; the layout event of the button starts the animation with the measured
  // 414.
  await waitFor(() => expect(filled()).toBe('414px'));
  act(() => row.current?.playCTAAnimation(200));
  expect(filled()).toBe('200px');
  act(() => row.current?.playCTAAnimation());
  expect(filled()).toBe('414px');
});

test('sizes reach the host as strings, and only the first valid size is sent', () => {
  runOnPhone();
  // The first size has no width and is dropped, so 300x250 becomes the first valid one. The text
  // size is kept as it is.
  const sizes = [{ width: 0, height: 50 }, { width: 300, height: 250 }, '320x50'];
  render(<DFPNativeAdRequest adUnitID="unit/silent" validAdSizes={sizes} dfpAdSizes={sizes} />);
  const { validAdSizes, dfpAdSizes, apsAdSize } = request().nativeProps;
  expect({ validAdSizes, dfpAdSizes, apsAdSize }).toEqual({
    validAdSizes: ['300x250'],
    dfpAdSizes: ['300x250', '320x50'],
    apsAdSize: undefined,
  });
  const onNativeAdLoaded = vi.fn();
  render(<DFPNativeAdRequest adUnitID="unit/silent" onNativeAdLoaded={onNativeAdLoaded} />);
  // The first render is still in the document, so the new request is the second match. The event
  // carries no ad and must not reach the callback.
  report(screen.getAllByTestId<NativeElement>('RNDFPNativeAdRequest')[1] as NativeElement, 'onNativeAdLoaded');
  expect(onNativeAdLoaded).not.toHaveBeenCalled();
});

test('a host without native ads shows a banner in their place, or nothing', () => {
  const host = runOnPhone();
  // Only the banner view is available, so the request component has to fall back to it.
  host.nativeViews = ['RNDFPBannerView'];
  const { container, rerender } = render(<TopicListAd adConfig={{ ...SILENT, ad_sizes: ['300x250'] }} />);
  expect(view('RNDFPBannerView').nativeProps).toMatchObject({ adUnitID: 'unit/silent', adSize: '300x250' });
  expect(container.textContent).toMatch(/^Sponsored/);

  host.nativeViews = [];
  rerender(<TopicListAd adConfig={{ ...SILENT }} />);
  expect(container.textContent).toBe('');
});
