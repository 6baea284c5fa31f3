/** The ground of a notice: as large as what lies on it wants to be. */
export const tipFrame = {
  is: 'Picture',
  left: 0,
  right: 0,
  top: 0,
  bottom: 0,
  width: 0,
  height: 0,
  source: 'kit/tip',
} as const;
