/*
 * Serves the sign-up forms of two partners, with one shared builder for their prefill and lead
 * endpoints. A prefill with a token returns the sample campaign and the caller's own email and
 * name; without one the form is empty. A lead leaves a mark for its user and partner, which blocks
 * a second sign-up.
 */
import type { PartnerPrefillInfo } from '#baby-registry/data/BR_APIClient.ts';
import type { Community } from './community.ts';
import { deny, type Endpoints, registryResponse, serve } from './endpoints.ts';

const PAYERS = {
  AL: ['Gulf Coast Health', 'Heartland Mutual'],
  CA: ['Golden Poppy Care', 'Heartland Mutual', 'Pacific Family Plan'],
  NY: ['Heartland Mutual', 'Hudson Health'],
};

const CAMPAIGN: PartnerPrefillInfo = {
  group: { type: 'article', asset: '', bg: ['#f3efff'] },
  how_to: 'Send this form to enter. Read the **rules of the draw** first.',
  how_to_link: 'https://partners.nivo.example/lucky-draw',
};

/** The partners' lead forms. Any token names the one sample campaign. */
export const partnerLeads = ({ people, marks }: Community) => {
  // The partner's name goes into both the paths and the mark, so signing up with one partner
  // leaves the other open.
  const formOf = (partner: string): Endpoints => ({
    [`GET /baby_registry/third_party/${partner}/prefill_info`]: ({ token }, me) =>
      registryResponse(
        token ? { ...CAMPAIGN, form_data: { email: me.email, fname: me.first_name } } : { form_data: {} },
      ),
    [`POST /baby_registry/third_party/${partner}/leads`]: ({ email }, me) => {
      if (!email) deny('Please enter your email.', 400);
      // Comes after the email check and before the mark is set: a form without an email gets 400
      // and can be sent again, a repeated one gets 409.
      if (marks.get(me.id, 'lead', partner)) deny('You have already signed up.', 409);
      marks.set(me.id, 'lead', partner);
      return registryResponse();
    },
  });

  return serve(people, {
    ...formOf('aeroflow'),
    ...formOf('similac'),
    'GET /baby_registry/third_party/aeroflow/payers': () => registryResponse({ payers: PAYERS }),
    'POST /baby_registry/third_party/aeroflow/impression': () => registryResponse(),
  });
};
