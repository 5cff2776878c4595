/*
 * The white, rounded and softly shadowed look of a card.
 */
import type { ViewStyle } from 'react-native';

export const cardFrame: ViewStyle = {
  borderRadius: 12,
  backgroundColor: 'white',
  boxShadow: '0 2px 8px rgba(0, 0, 0, 0.12)',
};
