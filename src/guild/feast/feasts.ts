import type { Tables } from '../../../build/types/tables';

/** The tables of a feast: its rules, what goes into the pot, and steps with rewards. */
export type Base = Tables['GluttonFeastBase'];
export type Foods = Tables['FeastFood'];
export type Steps = Tables['LevelReward'];

/** A feast of the player's guild alone: what it asks the server, its tables, and its windows. */
export const guildFeast = {
  /** The limited activity that says when it is, and what keeps that the player was invited. */
  actId: 33, saveCheckName: 'GUILDDISH',
  title: '帮派盛宴', moneys: [2], words: { pot: 'FEAST_POT', level: 'FEAST_LEVEL' },
  asks: {
    main: 2516, leave: 2518, submit: 2514, levels: 2512, gifts: 2513, clubs: 2515, members: 2517, notices: 2519, shop: 2522, buy: 2524,
  },
  pushes: { news: 2521, limit: 2525, shop: 2523 },
  tables: { base: 'GluttonFeastBase', foods: 'FeastFood', gifts: 'ContributReward', levels: 'LevelReward' },
  windows: {
    main: 'GuildDishWin', tasks: 'GuildDishTaskWin', gifts: 'GuildDishGXWin', levels: 'GuildDishLvRewardWin', members: 'GuildDishPerRewardWin',
    clubs: 'GuildDishRankWin', record: 'GuildDishRecordWin', invite: 'GuildDishRechatgeWin',
  },
} as const;

/** The feast of guilds of several servers. */
export const serversFeast = {
  actId: 34, saveCheckName: 'GUILDKFDISH',
  title: '跨服盛宴', moneys: [60, 2], words: { pot: 'FEAST_POT', level: 'FEAST_LEVEL' },
  asks: {
    main: 2575, leave: 2576, submit: 2572, levels: 2577, gifts: 2568, clubs: 2574, members: 2569, notices: 2571, shop: 2579, buy: 2581,
  },
  pushes: { news: 2573, limit: 2570, shop: 2580 },
  tables: { base: 'CGluttonFeastBase', foods: 'CFeastFood', gifts: 'CContributReward', levels: 'CLevelReward' },
  windows: {
    main: 'GuildDishKFWin', tasks: 'GuildDishTaskKFWin', gifts: 'GuildDishGXKFWin', levels: 'GuildDishLvRewardKFWin',
    members: 'GuildDishPerRewardKFWin', clubs: 'GuildDishRankKFWin', record: 'GuildDishRecordKFWin', invite: 'GuildDishRechatgeKFWin',
  },
} as const;

// It asks for the same under numbers of its own, and says for which tab. There are no tasks and no shop.
const inEvent = {
  asks: { ...guildFeast.asks, main: 2611, leave: 2604, submit: 2612, levels: 2613, gifts: 2605, members: 2608, notices: 2606 },
  pushes: { news: 2610, limit: 2609, shop: 0 },
} as unknown as Pick<typeof guildFeast, 'asks' | 'pushes'>;

/** The feast of a theme event: the guild prepares its festival. */
export const themeFeast = {
  ...inEvent, actId: 0, saveCheckName: '',
  title: '节日盛宴', moneys: [2], words: { pot: 'ZT_FEAST_POT', level: 'ZT_FEAST_LEVEL' },
  tables: { base: 'ThemFeastBase', foods: 'FeastFood', gifts: 'ThemContributReward', levels: 'ThemLevelReward' },
  windows: {
    ...guildFeast.windows, gifts: 'GuildDishGXZTWin', levels: 'GuildDishLvRewardZTWin', members: 'GuildDishPerRewardZTWin',
    clubs: 'GuildDishRankZTWin', record: 'GuildDishRecordZTWin',
  },
} as const;

export type Feast = typeof guildFeast | typeof serversFeast | typeof themeFeast;
