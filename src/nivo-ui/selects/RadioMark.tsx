/*
 * Draws a bordered circle of 18 with a purple disc of 12 inside while `checked` is true.
 */
import { Color } from '#nivo-ui/Color.ts';
import { CircleView } from '#nivo-ui/layout/CircleView.tsx';

export function RadioMark({ checked }: { checked?: boolean }) {
  return (
    <CircleView size={18} borderWidth={1} borderColor={Color.Border}>
      {checked && <CircleView size={12} color={Color.Purple} />}
    </CircleView>
  );
}
