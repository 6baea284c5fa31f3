/** What a place for a hero holds, and how many places a line-up has. */
export const GuildRelicConst = { HERO_ITEM_TYPE: { NOT_HERO: 1, HAVE_HERO: 2 }, TEAM_HERO_NUM: 5 } as const;
