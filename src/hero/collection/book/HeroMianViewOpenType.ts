/** Through whom the pages of the handbook walk: all heroes that there are, or those whom the windows share. */
export const HeroMianViewOpenType = { Illustration: 0, Hero_List: 1 } as const;
