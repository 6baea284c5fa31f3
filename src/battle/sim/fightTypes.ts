/** Fight types that the code knows by name: what their battles do otherwise than all others, and then the other modes. */
export const FightType = {
  /** The battle behind the main screen: it never ends. */
  IDLE: 101,
  /** The opening story: told by commands. */
  DRAMA: 102,
  /** Damage to the enemies is counted as a whole. */
  TOTAL_HURT: 143,
  /** Surviving until the end is a win. */
  SURVIVE: 132,
  /** The camera stands still. */
  FIXED: 6,

  /** No mode, as where a battle is shown again. */
  NONE: 0,
  CAMPAIGN: 1,
  ARENA: 3,
  ADVENTURE_ARENA: 7,
  MAP_ADVENTURE: 10,
  FRIEND: 11,
  RELIC_WAR: 12,
  TEAM_ARENA: 32,
  GUILD_ADVENTURE: 35,
  GOD_COME: 39,
  ORE_WAR: 55,
  FOREIGN_LAND: 57,
  CHOOSE_ARENA: 66,
  SKY_PEAK: 69,
  KING_FIGHT: 83,
  /** Shows what a hero can do. */
  DEMO: 100,
  WORLD_TEAM: 136,
  TOP_TEAM: 137,
  APPOINTED: 159,
} as const;

/** Nobody walks in, and what the battle itself gives comes from the endless record. */
const ENDLESS: readonly number[] = [23, 41, 92];
export const isEndless = (fightType: number) => ENDLESS.includes(fightType);

/** After a lost battle of these the result has a retry button. */
export const LimitFightType: readonly number[] = [1, 21, 19, 13, 14, 15, 16, 17, 59, 60, 61, 62, 63];
export const TowerFightTypes: readonly number[] = [13, 14, 15, 16, 17, 59, 60, 61, 62, 63];
/** The tower of a second team. */
export const TowerMatchType: Readonly<Record<number, number>> = { 59: 13, 60: 14, 61: 15, 62: 16, 63: 17 };
export const clubMatchFightTypes: readonly number[] = [12, 144, 145];
/** So many battles live at once. */
export const MAX_FIGHT_COUNT = 5;

/** What the server is told about a finished battle. */
export const BATTLESTATE = { EXIT: 0, AGAIN: 1 } as const;

/** What the line-up that is saved for a fight type is there for: `ad_type` in messages. */
export const ATTACK = 1;
export const DEFENCE = 2;

/** The `result` of a battle that the player has won. */
export const WON = 1;
