import { Path, Text } from 'react-native-svg';
import { picture } from '#img/picture.tsx';

/** The fold at the lower left is the 6 points that hang out of the card. */
const ribbon = (label: string, width: number) =>
  picture(width, 28, () => (
    <>
      <Path d="M0 22h6v6z" fill="#b9820a" />
      <Path d={`M3 0H${width}l-7 11 7 11H0V3a3 3 0 0 1 3-3z`} fill="#ffc637" />
      <Text x={(width - 4) / 2} y={15} fontSize={11} fontWeight="700" textAnchor="middle" fill="#5c4100">
        {label}
      </Text>
    </>
  ));

export const TopProductRibbon = ribbon('TOP PRODUCT', 112);
export const TopBrandRibbon = ribbon('TOP BRAND', 98);
export const TopCategoryRibbon = ribbon('TOP CATEGORY', 120);
