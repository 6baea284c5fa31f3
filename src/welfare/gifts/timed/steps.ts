/** How far apart two rows of steps are. */
export const PITCH = 294;
const ACROSS = 346;
const MOST = 12;

/** The steps wind downwards: to the right, down, back to the left, down. `turn` is the way from each to the next. */
export const PLACES = Array.from({ length: MOST }, (_, i) => {
  const row = i >> 1, isSecond = i % 2 === 1, isRight = isSecond !== (row % 2 === 1);
  return { x: isRight ? ACROSS : 20, y: row * PITCH + 6, turn: isSecond ? 90 : isRight ? 180 : 0 };
});
