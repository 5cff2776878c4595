/*
 * Pins down which links `mayFollowLink` passes and which it refuses, including schemes disguised
 * by spaces, capitals or a line break.
 */
import { expect, test } from 'vitest';
import { mayFollowLink } from './contentLinks.ts';

test.each([
  'https://www.example.com/a?b=c:d#e',
  'HTTP://example.com',
  'mailto:ann@example.com',
  'tel:+15550100',
  'sms:5550100',
  'www.example.com/a:b',
  '/community/topic/12?page_source=x',
  '/community/debugging',
])('%s may be followed', (url) => expect(mayFollowLink(url)).toBe(true));

test.each([
  '',
  null,
  'javascript:alert(1)',
  ' JavaScript:alert(1)',
  'java\nscript:alert(1)',
  'file:///etc/hosts',
  'callback-bridge://7',
  'otherapp://pay',
  '/debug/rn-dev-server',
  '/community/__debug__?x=1',
  'https://www.nivo.example/debug/beta-bundles',
  'anything/community/debug#x',
])('%j does nothing', (url) => expect(mayFollowLink(url)).toBe(false));
