import { styleq as original } from 'styleq';

type Style = Record<string, unknown>;

function withNulls(style: Style): Style {
  if (style.$$css || !Object.values(style).includes(undefined)) return style;
  return Object.fromEntries(Object.entries(style).map(([key, value]) => [key, value ?? null]));
}

/**
 * The style merger of react-native-web, with the phones' rule that a key set to `undefined` removes an earlier value.
 * styleq itself does so only for null.
 */
export const styleq = {
  factory: ({ transform }: { transform(style: Style): Style }) =>
    original.factory({ transform: (style: Style) => transform(withNulls(style)) }),
};
