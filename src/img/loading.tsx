import { Circle, G } from 'react-native-svg';
import { picture } from './picture.tsx';

/**
 * Sets each petal's opacity and radius, and serves as its React key, so the values must be
 * distinct.
 */
const PETALS = [1, 0.88, 0.76, 0.64, 0.52, 0.4, 0.28, 0.16];

/** A ring of fading petals; the caller rotates it. */
export const LoadingPicture = picture(
  64,
  64,
  (color) => (
    <G fill={color}>
      {PETALS.map((strength, index) => {
        // Petals fade anticlockwise from the top: index 2 gives -π/2, which is x 10, y 32.
        const angle = (-index * 2 * Math.PI) / PETALS.length;
        return (
          <Circle
            key={strength}
            cx={32 + 22 * Math.sin(angle)}
            cy={32 - 22 * Math.cos(angle)}
            r={3.5 + 3 * strength}
            fillOpacity={strength}
          />
        );
      })}
    </G>
  ),
  '#7165e3',
);
