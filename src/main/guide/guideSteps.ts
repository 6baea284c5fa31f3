/** Numbers in a group that are no steps: the guide goes somewhere by itself. */
export const Jump = {
  /** Hide the guide, and wait until the next step is called for. */
  CLOSEGUIDEID: 99999,
  /** The group is reported as soon as it comes here. */
  GUIDESEND: 99998,
  /** To the line-up of the campaign, and into its battle. */
  JUMPARRAY: 99997,
  JUMPFIGHT: 99996,
  /** To the campaign, and to the city. */
  JUMPCAMP: 99995,
  JUMPAIR: 20079,
} as const;

const jumps: readonly number[] = Object.values(Jump);
export const isJump = (step: number): boolean => jumps.includes(step);

/** Points at the campaign: whoever comes back had left the result that a lesson began on. */
export const TOUCHCAMP = 20143;
/** Lead to the guardian and to the city; who is there already needs no showing. */
export const TO_GUARDIAN = 20052;
export const TO_CITY = 20075;

/** Lets a hero rise by a level. */
export const TO_RISE = 20035;

/** The step on the result of a level of the campaign, by the level. */
export const nextBattle: Readonly<Record<number, number>> = {
  1010001: 20003, 1010002: 20008, 1010003: 20028, 1010004: 20032, 1010005: 20046, 1010006: 20051, 1010010: 20060,
};
/** The same the other way round. */
export const nextBattle1: Readonly<Record<number, number>> = Object.fromEntries(
  Object.entries(nextBattle).map(([level, step]) => [step, Number(level)]),
);

/** Lessons about a shop, which must be open. */
export const limitShopGuideGroup: Readonly<Record<number, number>> = { 7002: 1017, 7003: 1019, 7004: 1020, 7005: 1018 };

/** Hints that go when any window opens. */
export const specialGuideStepIds: readonly number[] = [20149, 20181];

/** Hints that code knows by name. */
export const Hint = { STRONGER: 3901, CAMPAIGN: 5001, GODDESS: 5501 } as const;

/** The bar at the foot of the main screen, where steps lead from one window to another. */
export const BAR = 'MainBottomNavBar';
