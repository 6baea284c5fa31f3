/** How the events of a family follow each other. */
interface Course {
  /** The icons of each event's buttons: each activity says behind which of them it stands. */
  readonly events: readonly (readonly string[])[];
  readonly days: number;
  /** The day of the first one that a new world finds. */
  readonly firstDay: number;
  /** After the first there is none. */
  readonly isOnce?: boolean;
}

/** By family. */
const families = {
  1: { days: 14, firstDay: 3, events: [['feast', 'stars'], ['firework', 'capsule']] },
  /** The server's first weeks. */
  2: { days: 21, firstDay: 1, isOnce: true, events: [['lantern']] },
  /** Guests of another world. */
  3: { days: 14, firstDay: 3, events: [['heart']] },
} as const satisfies Readonly<Record<number, Course>>;

export const courses: Readonly<Record<number, Course>> = families;

type Button = (typeof families)[keyof typeof families]['events'][number][number];
/** The place of an activity among the tabs of each button behind which it stands. */
export type Places = Readonly<Partial<Record<Button, number>>>;
