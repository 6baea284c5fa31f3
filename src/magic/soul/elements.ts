/** The four elements, as pieces have them for their sub-kind. */
export const ShenPoItemSubType = { YAN: 1601, FENG: 1602, SHUI: 1603, DI: 1604 } as const;
export const souls: readonly number[] = Object.values(ShenPoItemSubType);

/** The same as their pictures and the filters have them. */
export const ShenPoType = { ALL: 0, SHUI: 1, FENG: 2, DI: 3, YAN: 4, MAX_LEN: 5 } as const;

/** The tabs of the bag of soul pieces. */
export const ShenPoTabType = { SHENPO: 0, RESOLVE: 1, RESET: 2, MAX_LEN: 3 } as const;

/** What can wait on the soul disk of a hero. */
export const UniverRedType = {
  /** The plate can rise, and the core. */
  SHENPAN: 1, SHENPO: 2,
  /** A piece can be put on, strengthened, or replaced by a better one. */
  CANEQUIP: 3, CANUPEQUIP: 4, CANREPLACE: 5,
  EXPLORE: 6,
} as const;

const types = Object.fromEntries(
  (['YAN', 'FENG', 'SHUI', 'DI'] as const).map((name) => [ShenPoItemSubType[name], ShenPoType[name]]),
) as Partial<Record<number, number>>;

export const typeOfSubKind = (subKind: number): number | undefined => types[subKind];
export const subKindOfType = (type: number): number | undefined => souls.find((subKind) => types[subKind] === type);
