import { fieldRule } from '#offers/components/useCheckedFields.ts';

// Each repeated group starts or ends with a separator. If it were optional, a text that does not match would take
// exponential time.
const WORDS = /\w+(?:[.-]\w+)*/.source;
const EMAIL = new RegExp(`^${WORDS}@${WORDS}\\.\\w{2,3}$`);

const NAMED_HOST = /(?:[a-z\d]+(?:-+[a-z\d]+)*\.)+[a-z]{2,}/.source;
const NUMBERED_HOST = /(?:\d{1,3}\.){3}\d{1,3}/.source;
const AFTER_HOST = /(?::\d+)?(?:\/[\w%.~+-]*)*(?:\?[\w;&%.~+=-]*)?(?:#[\w-]*)?/.source;
const WEBSITE = new RegExp(`^(?:https?://)?(?:${NAMED_HOST}|${NUMBERED_HOST})${AFTER_HOST}$`, 'i');

export const contactRules = {
  email: [fieldRule('*Please enter the email', Boolean), fieldRule('*inValid email', (text) => EMAIL.test(text))],
  product: [fieldRule('*Please enter the product name', Boolean)],
  website: [fieldRule('*Invalid website url', (text) => !text || WEBSITE.test(text))],
};
