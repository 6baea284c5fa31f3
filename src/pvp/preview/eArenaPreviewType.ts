/** The events between players that the city announces. */
export const eArenaPreviewType = {
  CHAMPION: 1, KUAFU_CHAMPION: 2, SKYPEAK: 3, StarKing: 4, KingFight: 5, TopTeam: 7, GuildRelicPeak: 8,
} as const;
