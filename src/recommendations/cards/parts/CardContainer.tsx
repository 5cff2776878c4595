import type { ReactNode } from 'react';
import { Platform, View } from 'react-native';
import { appStyles } from '#components/base/appStyles.ts';

export function CardContainer({ children }: { children?: ReactNode }) {
  const { cardShadow, card } = cardFrameStyles();
  return (
    <View style={cardShadow}>
      <View style={card}>{children}</View>
    </View>
  );
}

/** The frame has two layers, because a view that clips its content clips its shadow too. */
export const cardFrameStyles = appStyles(() => ({
  cardShadow: {
    marginTop: 18,
    marginHorizontal: 16,
    borderRadius: 16,
    backgroundColor: 'white',
    ...(Platform.OS === 'android'
      ? { elevation: 24, shadowColor: 'rgba(0, 0, 0, 0.3)' }
      : { boxShadow: '0 0 10px rgba(0, 0, 0, 0.1)' }),
  },
  card: { borderRadius: 16, overflow: 'hidden' },
}));
