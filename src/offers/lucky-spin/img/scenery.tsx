/*
 * Draws the page's background and decorations and the banner of the result popup. The background
 * and the banner share the same burst of rays, in a shade close to the colour behind it.
 */
import { Circle, Path, Rect } from 'react-native-svg';
import { picture } from '#img/picture.tsx';

/** Twelve wedges around a centre. */
function rays(x: number, y: number, length: number): string {
  // Gives the point at a step around the circle, in whole numbers. A step is 15 degrees, so 24
  // steps go round once.
  const tip = (step: number) => {
    const angle = (step * Math.PI) / 12;
    return `${Math.round(x + length * Math.cos(angle))} ${Math.round(y + length * Math.sin(angle))}`;
  };
  // A wedge spans an even step and the next odd one, which leaves an equal gap before the
  // following wedge. For centre 150, 78 and length 200, the first is M150 78L350 78L343 130z.
  return Array.from({ length: 12 }, (_, ray) => `M${x} ${y}L${tip(2 * ray)}L${tip(2 * ray + 1)}z`).join('');
}

/**
 * The rays are longer than the way to the farthest corner, about 631, so their tips stay out of
 * sight.
 */
export const Background = picture(414, 896, () => (
  <>
    <Rect width={414} height={896} fill="#3a2184" />
    <Path d={rays(207, 300, 900)} fill="#452a98" />
  </>
));

export const Star = picture(56, 56, () => (
  <>
    <Path d="M22 10q3 19 22 22-19 3-22 22-3-19-22-22 19-3 22-22z" fill="#ffe27a" />
    <Path d="M46 0q1.500 8.500 10 10-8.500 1.500-10 10-1.500-8.500-10-10 8.500-1.500 10-10z" fill="#ffffff" />
  </>
));

/** Has a gap in the middle for one word. */
export const DashLine = picture(280, 2, () => (
  <Path d="M0 1h105M280 1H175" stroke="#ffffff" strokeOpacity={0.5} strokeWidth={1.5} strokeDasharray="6 5" />
));

/**
 * The white disc is painted over the centre of the rays, and the popup lays the reward's icon on
 * it.
 */
export const CongratulationsBackground = picture(300, 157, () => (
  <>
    <Rect width={300} height={157} fill="#ffd35e" />
    <Path d={rays(150, 78, 200)} fill="#ffe08c" />
    <Circle cx={150} cy={78} r={52} fill="#ffffff" />
    <Path d="M38 30l10 8M250 118l12-6M70 122l-4 12" stroke="#ff4f86" strokeWidth={5} strokeLinecap="round" />
    <Path d="M246 34l8-10M26 90l12-2M222 76h1" stroke="#5b62d2" strokeWidth={5} strokeLinecap="round" />
  </>
));
