/*
 * Draws the category icons as vector shapes on a canvas of 28 by 28. Within an icon the shapes are
 * painted in order, so a white mark has to follow the body that it lies on.
 */
import { Circle, Path, Rect } from 'react-native-svg';
import { picture } from '#img/picture.tsx';

/**
 * `fill: 'none'` is needed because SVG fills a path in black by default.
 */
const stroke = { fill: 'none', strokeWidth: 2, strokeLinecap: 'round', strokeLinejoin: 'round' } as const;

export const LogRemindersIcon = picture(28, 28, () => (
  <>
    <Rect x={3} y={4} width={22} height={21} rx={5} fill="#8c99ff" />
    <Path {...stroke} d="M9 2v5M19 2v5" stroke="#5b62d2" />
    <Path {...stroke} d="M9 16l3.5 3.5L19 12" stroke="#ffffff" />
  </>
));

export const PeriodIcon = picture(28, 28, () => (
  <>
    <Path d="M14 2q9 10 9 15.5a9 9 0 0 1-18 0Q5 12 14 2z" fill="#f8708a" />
    <Path {...stroke} d="M9.5 18a4.5 4.5 0 0 0 4 4.5" stroke="#ffffff" />
  </>
));

/**
 * Dashes of 0.1 with round caps of width 2 look like dots. One comes every 4.7 units, and the
 * circumference is about 75.4, so some 16 fit evenly.
 */
export const OvulationIcon = picture(28, 28, () => (
  <>
    <Circle {...stroke} cx={14} cy={14} r={12} stroke="#6fc456" strokeDasharray="0.1 4.6" />
    <Circle cx={14} cy={14} r={8} fill="#6fc456" />
    <Circle cx={16} cy={12} r={2.5} fill="#ffffff" />
  </>
));

/**
 * The paler bubble goes first, because the front one covers most of its slanted closing edge.
 */
export const CommunityIcon = picture(28, 28, () => (
  <>
    <Path d="M14 10h9a4 4 0 0 1 4 4v12l-4-3h-9a4 4 0 0 1-4-4z" fill="#a9def7" />
    <Path d="M5 3h11a4 4 0 0 1 4 4v6a4 4 0 0 1-4 4H6l-5 4V7a4 4 0 0 1 4-4z" fill="#45aee3" />
    <Path {...stroke} d="M6 8h9M6 12h5" stroke="#ffffff" />
  </>
));

export const AnnouncementsIcon = picture(28, 28, () => (
  <>
    <Path d="M6 16h5l1 8H8z" fill="#8c99ff" />
    <Path d="M5 9h5l11-6v20l-11-6H5a4 4 0 0 1 0-8z" fill="#5b62d2" />
    <Path {...stroke} d="M24 10q3 3 0 6" stroke="#8c99ff" />
  </>
));

export const ArticleIcon = picture(28, 28, () => (
  <>
    <Rect x={4} y={2} width={20} height={24} rx={4} fill="#ffc637" />
    <Path {...stroke} d="M9 9h10M9 14h10M9 19h6" stroke="#ffffff" />
  </>
));
