type Side = number | string | undefined;

/** Width over height of an image in a body; 1 unless both are positive whole numbers. */
export function aspectRatioOf(...sides: [width: Side, height: Side]): number {
  const [width = 0, height = 0] = sides.map((side) => Number.parseInt(String(side), 10));
  return width > 0 && height > 0 ? width / height : 1;
}
