/*
 * Supplies the colours of the running app and converts colours to a given opacity. The app is
 * looked up on each call.
 */
import { AppInfo } from '#native-modules/AppInfo.ts';

const OSMA_COLORS = { navBarTint: '#5a62d2', lightBackground: '#F0FAFF', adsBackground: '#00b9ff0f' };

const APP_COLORS: Record<string, typeof OSMA_COLORS> = {
  brinet: { navBarTint: '#47c426', lightBackground: '#EDF9E9', adsBackground: '#47c42619' },
  pelk: { navBarTint: '#FFB800', lightBackground: '#FFF9E9', adsBackground: '#ffc72319' },
  tarvo: { navBarTint: '#fd4343', lightBackground: '#FFECEC', adsBackground: '#fd434319' },
};

/**
 * An app without an entry of its own gets the osma colours.
 */
const appColors = () => APP_COLORS[AppInfo.getCodeName()] ?? OSMA_COLORS;

export const navBarTintColor = (): string => appColors().navBarTint;
export const lightBackgroundColor = (): string => appColors().lightBackground;
export const adsBackgroundColor = (): string => appColors().adsBackground;

function channelsOf(color: string): (number | string)[] | undefined {
  // "rgba(10, 20, 30, 0.5)" contains the numbers 10, 20, 30, 0 and 5; the first three are the
  // channels.
  if (!color.startsWith('#')) return color.match(/\d+/g)?.slice(0, 3);
  const wide = color.replace(/^#(\w)(\w)(\w)$/, '#$1$1$2$2$3$3');
  // The pattern has no end anchor, so the alpha pair of an eight-digit colour is ignored.
  const pairs = /^#([0-9a-f]{2})([0-9a-f]{2})([0-9a-f]{2})/i.exec(wide)?.slice(1);
  return pairs?.map((pair) => Number.parseInt(pair, 16));
}

/** Converts a colour to "rgba(…)". One that cannot be parsed, such as a name, is returned unchanged. */
export function opacityColor(color: string, opacity: number): string {
  const channels = channelsOf(color);
  return channels?.length === 3 ? `rgba(${channels.join(', ')}, ${opacity})` : color;
}
