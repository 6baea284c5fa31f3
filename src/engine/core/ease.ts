/** How far a movement is (0 to 1) when that part of its time has passed. */
export type Ease = (t: number) => number;

export const ease = {
  linear: (t: number) => t,
} satisfies Record<string, Ease>;

export type EaseName = keyof typeof ease;
