/*
 * Builds the round icons for the share targets. Each is a white line drawing over a disc of its
 * own colour, and the stroke width can be overridden where an icon needs a heavier line.
 */
import { Circle, Path } from 'react-native-svg';
import { picture } from '#img/picture.tsx';

/** A white outline on a coloured disc. */
const disc = (color: string, outline: string, strokeWidth = 2.4) =>
  picture(48, 48, () => (
    <>
      <Circle cx={24} cy={24} r={24} fill={color} />
      <Path
        d={outline}
        fill="none"
        stroke="white"
        strokeWidth={strokeWidth}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
    </>
  ));

/**
 * Closed by `z`; the icons that extend it begin their part with an absolute M, independent of
 * where the bubble ended.
 */
const BUBBLE = 'M13 35l2-6a11 11 0 1 1 4 4z';

export const SmsIcon = disc(
  '#47c426',
  'M16 14h16a4 4 0 0 1 4 4v9a4 4 0 0 1-4 4H22l-6 5v-5a4 4 0 0 1-4-4v-9a4 4 0 0 1 4-4zM18 20h12M18 25h8',
);
export const MessengerIcon = disc('#3d8bff', `${BUBBLE}M19 26l4-5 3 4 4-4`);
export const WhatsAppIcon = disc('#1fb866', `${BUBBLE}M22 20l-1.500-1q-1.500 8 8.500 9l-1-2`);
export const MailIcon = disc(
  '#ffb020',
  'M15 15h18a3 3 0 0 1 3 3v12a3 3 0 0 1-3 3H15a3 3 0 0 1-3-3V18a3 3 0 0 1 3-3zM13 18l11 8 11-8',
);
/**
 * Each stroke is only 0.1 long, so its round caps at width 5 make it appear as a dot.
 */
export const MoreIcon = disc('#b9bac4', 'M15 24h.1M24 24h.1M33 24h.1', 5);
export const CommunityIcon = disc(
  '#5b62d2',
  'M20 15a4.500 4.500 0 1 0 .1 0zM12 34a8 7 0 0 1 16 0M29 16a4.500 4.500 0 0 1 0 8M32 28q4 2 4 6',
);
