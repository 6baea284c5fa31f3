/** An activity by what it is and its sub-type, as the first family counts: 102 is the same as 1002 and 2002. */
type Place = readonly [kind: number, sub: number];

/** An event: the icons of its buttons, and the activities behind each. Those that the server does not have are left out. */
export interface Plan {
  readonly buttons: readonly { readonly icon: string; readonly tabs: readonly Place[] }[];
}

/** How the events of a family follow each other. */
export interface Course {
  readonly plans: readonly Plan[];
  readonly days: number;
  /** The day of the first one that a new world finds. */
  readonly firstDay: number;
  /** After the first there is none. */
  readonly isOnce?: boolean;
}

const one = (...kinds: number[]): Place[] => kinds.map((kind) => [kind, 1]);

const stories: readonly Place[] = [[136, 1], [161, 2], [137, 1], [150, 1]];

/** By family. */
export const courses: Readonly<Record<number, Course>> = {
  1: {
    days: 14, firstDay: 3, plans: [
      {
        buttons: [
          { icon: 'feast', tabs: one(102, 103, 104, 101, 111, 106, 112, 114, 109, 113, 121, 124, 140, 145, 157, 128, 120) },
          { icon: 'stars', tabs: [...one(110, 118, 138, 133, 143, 153), ...stories] },
        ],
      },
      {
        buttons: [
          { icon: 'firework', tabs: one(147, 155, 146, 134, 148, 149, 154, 141, 179, 160, 135, 144, 180, 205, 117, 102, 103, 114, 131) },
          { icon: 'capsule', tabs: [...one(105, 130, 206, 158, 108, 125, 165, 156, 122, 159, 139, 138), ...stories] },
        ],
      },
    ],
  },
  /** The server's first weeks. */
  2: { days: 21, firstDay: 1, isOnce: true, plans: [{ buttons: [{ icon: 'lantern', tabs: one(102, 104, 101, 118, 133, 105, 117) }] }] },
  /** Guests of another world. */
  3: { days: 14, firstDay: 3, plans: [{ buttons: [{ icon: 'heart', tabs: [[136, 3], ...one(101, 152, 133, 121, 168)] }] }] },
};
