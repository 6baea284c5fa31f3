/** The pages of the hero window by the numbers of their tabs, in the order that they stand in. */
export const HeroPage = { state: 0, rare: 1, potential: 5, soulJade: 7, godEquip: 3 } as const;
export const heroPages: readonly number[] = Object.values(HeroPage);

/** The pages of the handbook and of favour. */
export const BookPage = { book: 4, favour: 10, fashion: 11 } as const;
