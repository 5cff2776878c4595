/*
 * Defines what a partner supplies to get its own lead form: service calls, texts, pictures and
 * rows of inputs. It also builds the form's logger, which binds a partner and a campaign once, so
 * that callers pass just an event name and its own params.
 */
import type { ReactNode } from 'react';
import type { ViewStyle } from 'react-native';
import type { PartnerPrefillInfo } from '#baby-registry/data/BR_APIClient.ts';
import type { SizedPicture } from '#img/picture.tsx';
import type { EventParams } from '#logging/EventParams.ts';
import { AppInfo } from '#native-modules/AppInfo.ts';
import type { J6PubSubEvents } from '#native-modules/J6PubSubEvents.ts';
import type { LeadKey } from './leadInputs.ts';

/** The props that the opener of a partner's form passes. */
export interface CampaignProps {
  /** Identifies the campaign, and the user's data at the partner. */
  token?: string;
  pageSource?: string;
  utm_source?: string;
  utm_medium?: string;
  utm_campaign?: string;
  utm_content?: string;
  utm_term?: string;
}

/** Everything that differs between the partners' forms. */
export interface Partner {
  logType: string;
  /** Used when the pre-fill fails. */
  defaultGroupType?: string;
  /**
   * Lists of providers keyed by state. useLeadInputs looks them up with the stored state value, so
   * the keys must have the same form as that value.
   */
  getPayers?(): Promise<{ result?: { payers?: Record<string, string[]> } }>;
  postImpression?(token?: string, pageSource?: string): Promise<unknown>;
  getPreFillInfo(token: string): Promise<{ result?: PartnerPrefillInfo }>;
  postLead(lead: object): Promise<unknown>;
  submittedEvent: (typeof J6PubSubEvents)[keyof typeof J6PubSubEvents];
  Logo: SizedPicture;
  TopPicture: SizedPicture;
  topPictureMargins?: ViewStyle;
  benefitsTitle: string;
  benefits: ReactNode;
  renderLuckyDraw(info: PartnerPrefillInfo): ReactNode;
  inputRows: LeadKey[][];
  consent: ReactNode;
  successHeadline: string;
  nextStepsTitle: string;
  nextSteps: ReactNode;
}

/**
 * Picks out the UTM fields by name, so the token and page source stay behind. A field that the
 * campaign lacks is still present as a key, with the value undefined.
 */
export function extractUtmData({ utm_source, utm_medium, utm_campaign, utm_content, utm_term }: CampaignProps) {
  return { utm_source, utm_medium, utm_campaign, utm_content, utm_term };
}

export type LogFormEvent = (name: string, params?: EventParams) => void;

/**
 * The event's params are spread last and win over the common ones: an event with its own
 * page_source replaces the campaign's.
 */
export const formLogger =
  (partner: Partner, campaign: CampaignProps): LogFormEvent =>
  (name, params) =>
    AppInfo.log(name, {
      log_type: partner.logType,
      token: campaign.token,
      page_source: campaign.pageSource,
      ...extractUtmData(campaign),
      ...params,
    });
