/*
 * Builds small round icons, each from one colour and one outline path. The colour serves both the
 * faint disc and the line.
 */
import { Circle, Path } from 'react-native-svg';
import { picture } from '#img/picture.tsx';

const badge = (color: string, outline: string) =>
  picture(36, 36, () => (
    <>
      <Circle cx={18} cy={18} r={18} fill={color} opacity={0.16} />
      <Path d={outline} fill="none" stroke={color} strokeWidth={2} strokeLinecap="round" strokeLinejoin="round" />
    </>
  ));

/**
 * Ends at the point 22,13, which matters to a path appended with a relative move.
 */
const CALENDAR = 'M10 12h16v14H10zM14 9v4m8-4v4';

export const ThreeMustHaveIcon = badge('#ff538d', 'M18 26c-7-5-8-8-8-11 0-4 6-6 8-1 2-5 8-3 8 1 0 3-1 6-8 11z');
/**
 * The capital M is absolute, so this line starts at 10,17 wherever the calendar ended.
 */
export const DueDateIcon = badge('#ff7e52', `${CALENDAR}M10 17h16`);
export const EmailIcon = badge('#4697e8', 'M9 12h18v13H9zm0 1 9 7 9-7');
export const ImportIcon = badge('#2dca73', 'M18 9v12m-4-4 4 4 4-4M10 22v4h16v-4');
export const NameIcon = badge('#736eff', 'M18 10a4 4 0 1 0 .1 0zM11 26c1-6 13-6 14 0');
export const OnboardingQuestionIcon = badge('#d54fad', 'M14 15c0-6 8-6 8-1 0 3-4 3-4 7m0 4v.5');
export const PrivacyIcon = badge('#207f5e', 'M11 17h14v9H11zm3 0v-3a4 4 0 0 1 8 0v3');
export const RegistryDetailIcon = badge('#5b62d2', 'M11 9h14v18H11zm4 5h6m-6 4h6m-6 4h3');
export const ShippingInfoIcon = badge('#ff9900', 'm9 18 9-8 9 8M12 16v10h12V16m-8 10v-5h4v5');
/**
 * The small m is relative: from 22,13 it moves to 15,19, where the tick begins.
 */
export const ShowerDateIcon = badge('#ec6c5b', `${CALENDAR}m-7 6 2 3 4-5`);
