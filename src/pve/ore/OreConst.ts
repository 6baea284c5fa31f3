/** What the contest for pillars counts with. */
export const OreConst = {
  /** So many tiers the map shows at once, and so many above his own a player can enter. */
  TIER_SHOW_NUM: 4,
  TIER_SHOW_TOP_NUM: 2,
  /** Where tiers stand on it, in turn. */
  TIER_X_POS: [275, 38],
  /** The colours of the types of tiers, as islands are named after them, and areas with all that stands there. */
  TierDBColorArr: ['qing', 'lan', 'zi', 'huang'],
  TierDBColorArr2: ['lv', 'lan', 'zi', 'cheng'],
} as const;

/** The fight types of the two teams. */
export const ORE_TEAMS = [55, 56] as const;
export const [ORE_FIGHT] = ORE_TEAMS;

/** What a battle is for. */
export const BattleState = { OCCUPY: 1, PLUNDER: 2, AID: 3 } as const;

/** What the records are of. */
export const ReportType = { REPORT: 1, AID: 2, MEET: 3 } as const;

/** What a battle is opened with: a spot, or the number of a report or of a request for aid and who has suffered. */
export interface OreBattleInfo {
  readonly BattleState: number;
  readonly TierNum?: number;
  readonly AreaNo?: number;
  readonly OreIndex?: number;
  readonly AidIndex?: number;
  readonly PlunderUid?: number;
}
