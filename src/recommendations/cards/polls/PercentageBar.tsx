import { useState } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { J6Colors } from '#components/j6/J6Colors.ts';

interface Props {
  /** From 0 to 1. */
  percentage: number;
  color?: string;
  bgColor?: string;
  /** Half the bar's height unless given. */
  radius?: number;
  style?: StyleProp<ViewStyle>;
}

export function PercentageBar({ percentage, style, ...props }: Props) {
  const [height, setHeight] = useState(0);
  const { color = J6Colors.nivoPurple1, bgColor = J6Colors.nivoPurple3, radius = height / 2 } = props;
  return (
    <View
      style={[style, { borderRadius: radius, backgroundColor: bgColor }]}
      onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
    >
      <View
        style={{
          position: 'absolute',
          width: `${percentage * 100}%`,
          height,
          borderTopLeftRadius: radius,
          borderBottomLeftRadius: radius,
          backgroundColor: color,
        }}
      />
    </View>
  );
}
