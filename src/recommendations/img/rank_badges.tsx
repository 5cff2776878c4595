import { Path, Text } from 'react-native-svg';
import { picture } from '#img/picture.tsx';

/** The fold at the lower left is the 7 points that hang out of the product's image. */
const badge = (label: string, color: string, fold: string) =>
  picture(32, 26, () => (
    <>
      <Path d="M0 20h7v6z" fill={fold} />
      <Path d="M3 0h19a10 10 0 0 1 0 20H0V3a3 3 0 0 1 3-3z" fill={color} />
      <Text x={15} y={14.5} fontSize={12} fontWeight="700" textAnchor="middle" fill="white">
        {label}
      </Text>
    </>
  ));

export const No1Badge = badge('#1', '#f2a900', '#b9820a');
export const No2Badge = badge('#2', '#9aa4b8', '#6f7a90');
export const No3Badge = badge('#3', '#cf8b58', '#9c6236');
