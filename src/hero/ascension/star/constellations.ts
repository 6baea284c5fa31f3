type Place = readonly [x: number, y: number];

/** Where the stars of each map stand, from the first to the last. */
export const constellations: readonly (readonly Place[])[] = [
  // The dragon winds its way up.
  [[70, 330], [170, 372], [266, 314], [330, 222], [430, 248], [520, 174], [566, 70]],
  // The tiger leaps.
  [[76, 120], [164, 62], [262, 112], [336, 204], [300, 318], [420, 364], [556, 300]],
  // The bird spreads its wings.
  [[60, 78], [158, 170], [268, 232], [320, 352], [372, 232], [482, 170], [580, 78]],
  // The tortoise in its shell.
  [[320, 82], [182, 126], [110, 240], [200, 354], [440, 354], [530, 240], [458, 126]],
  // The dipper, which the sky turns around.
  [[64, 74], [156, 104], [240, 150], [336, 196], [362, 322], [524, 352], [566, 214]],
];
