/** Window size and insets of an iOS device in points, upright. */
export interface IosDimension {
  name: string;
  /**
   * Insets can differ between rows of one size, so the order of the rows decides the result: 414
   * by 896 gives a top of 48 from its first row, though a later one has 44, and 375 by 812 gives
   * 44, not 50.
   */
  safeArea: { left: number; top: number; right: number; bottom: number };
  size: { width: number; height: number };
}

/**
 * The four numbers are width, height, top and bottom. They share one type, so the compiler does
 * not notice a swap. The side insets are 0 because the device is upright.
 */
const device = (name: string, width: number, height: number, top: number, bottom: number): IosDimension => ({
  name,
  safeArea: { left: 0, top, right: 0, bottom },
  size: { width, height },
});

/** Looked up by size alone, so the first row of a size wins. */
export const IosDimensions: readonly IosDimension[] = [
  device('iPhone 11 Pro', 375, 812, 44, 34),
  device('iPod touch (7th generation)', 320, 568, 20, 0),
  device('iPhone 8 Plus', 414, 736, 20, 0),
  device('iPhone 11', 414, 896, 48, 34),
  device('iPhone SE (2nd generation)', 375, 667, 20, 0),
  device('iPhone 12', 390, 844, 47, 34),
  device('iPad Pro (9.7-inch)', 768, 1024, 20, 0),
  device('iPad Air (4th generation)', 820, 1180, 24, 20),
  device('iPhone 13', 390, 844, 47, 34),
  device('iPhone 12 Pro', 390, 844, 47, 34),
  device('iPhone 11 Pro Max', 414, 896, 44, 34),
  device('iPhone 12 mini', 375, 812, 50, 34),
  device('iPad mini (6th generation)', 744, 1133, 24, 20),
  device('iPhone 13 mini', 375, 812, 50, 34),
  device('iPhone 13 Pro Max', 428, 926, 47, 34),
  device('iPad Pro (11-inch) (3rd generation)', 834, 1194, 24, 20),
  device('iPhone 13 Pro', 390, 844, 47, 34),
  device('iPad (9th generation)', 810, 1080, 20, 0),
  device('iPhone 8', 375, 667, 20, 0),
  device('iPhone 12 Pro Max', 428, 926, 47, 34),
  device('iPad Pro (12.9-inch) (5th generation)', 1024, 1366, 24, 20),
];
