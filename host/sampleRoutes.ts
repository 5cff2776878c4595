/*
 * Gathers the samples of the features under the headings of a list, and finds the launch props for
 * a URL. The order of the groups carries through to `allSamples`, and with it to the search in
 * `samplePropsOf()`.
 */
import type { LaunchProps } from '#native-modules/host.ts';
import { carSeatQuizSamples } from './samples/carSeatQuiz.ts';
import { composerSamples } from './samples/composers.ts';
import { debugSamples } from './samples/debug.ts';
import { homeSamples } from './samples/home.ts';
import { inboxSamples } from './samples/inbox.ts';
import { offerSamples } from './samples/offers.ts';
import { onboardingSamples } from './samples/onboarding.ts';
import { peopleSamples } from './samples/people.ts';
import { recommendationSamples } from './samples/recommendations.ts';
import { registryHomeSamples } from './samples/registryHome.ts';
import { registryIntroSamples } from './samples/registryIntro.ts';
import { registryItemSamples } from './samples/registryItems.ts';
import { registrySetupSamples } from './samples/registrySetup.ts';
import { registryShopSamples } from './samples/registryShop.ts';
import { registryWebSamples } from './samples/registryWeb.ts';
import type { Sample } from './samples/Sample.ts';
import { searchSamples } from './samples/search.ts';
import { topicSamples } from './samples/topics.ts';

/** The samples by feature. Every route has at least one. */
export const sampleRoutes: Record<string, Sample[]> = {
  'Community home': homeSamples,
  Inbox: inboxSamples,
  'Onboarding and Instagram': onboardingSamples,
  Topics: topicSamples,
  'People and groups': peopleSamples,
  'Registry home': registryHomeSamples,
  Recommendations: recommendationSamples,
  Offers: offerSamples,
  'Registry: first visit': registryIntroSamples,
  Search: searchSamples,
  Writing: composerSamples,
  'Registry: items and gifts': registryItemSamples,
  'Registry: car-seat quiz': carSeatQuizSamples,
  'Registry: setup': registrySetupSamples,
  'Registry: shopping': registryShopSamples,
  'Registry: web pages': registryWebSamples,
  'Developer pages': debugSamples,
};

/**
 * One flat list in group order, without the headings. The route test goes through it, so a sample
 * file counts there only once it is entered above.
 */
export const allSamples = Object.values(sampleRoutes).flat();

/** The launch props that go with a sample's URL. */
export function samplePropsOf(url: string): LaunchProps | undefined {
  // The whole URL must be equal, query included. Where samples share a URL, as two in
  // `composerSamples` do, the first decides, even if it has no props. An unknown URL gives
  // undefined.
  return allSamples.find((sample) => sample.url === url)?.props;
}
