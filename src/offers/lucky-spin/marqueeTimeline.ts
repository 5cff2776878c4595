export const MARQUEE_ROW_HEIGHT = 18;

const CHARACTER_WIDTH = 7;
const VISIBLE_WIDTH = 180;
const UNITS_PER_SECOND = 21;
const HOLD = 1.3 * UNITS_PER_SECOND;
const SCROLL_UP = 0.7 * UNITS_PER_SECOND;

/**
 * Lays the messages out on one axis, on which a unit is a point of sideways scrolling. Each message holds, scrolls left
 * by what does not fit, holds again, and scrolls up.
 */
export function marqueeTimeline(messages: readonly string[]) {
  const column = { inputRange: [0], outputRange: [0] };
  let distance = 0;
  const rows = messages.map((text, index) => {
    const width = text.length * CHARACTER_WIDTH;
    const excess = Math.max(0, width - VISIBLE_WIDTH);
    const scrollsLeftAt = distance + HOLD;
    const scrollsUpAt = scrollsLeftAt + excess + HOLD;
    distance = scrollsUpAt + SCROLL_UP;
    column.inputRange.push(scrollsUpAt, distance);
    column.outputRange.push(-MARQUEE_ROW_HEIGHT * index, -MARQUEE_ROW_HEIGHT * (index + 1));
    const sideways = { inputRange: [scrollsLeftAt, scrollsLeftAt + excess], outputRange: [0, -excess] };
    return { text, width, sideways: excess > 0 ? sideways : undefined };
  });
  return { rows, column, distance, duration: (distance / UNITS_PER_SECOND) * 1000 };
}
