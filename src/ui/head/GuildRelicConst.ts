/** What a place for a hero holds. */
export const GuildRelicConst = { HERO_ITEM_TYPE: { NOT_HERO: 1, HAVE_HERO: 2 } } as const;
