/** What the tower counts and names. */
export const TowerConst = {
  /** Places on a floor: of the player's figure and of the monster, and where they move. */
  MeHeroPosition: { x: 210, y: 310 },
  MonsterPosition: { x: 520, y: 310 },
  MoveOutPosition: { x: 580, y: 310 },
  h_MoveRunPosition: { x: 315, y: 310 },
  m_MoveRunPosition: { x: 415, y: 310 },
  MoveWinPosition: { x: 350, y: 0 },
  /** So many players are shown on a floor, and so many rewards. */
  ShowPlayerNum: 5,
  MaxCustomRewardNum: 5,
  /** The last floor that one team fights for. */
  TwoTeamLayer: 800,
  TowerStatus: { PASS: 0, BATTLE: 1, UNLOCK: 2, TOP: 3, END: 4 },
  PlayerType: { GUILDMEMBER: 1, FRIEND: 2 },
  PassType: { FAST: 1, Low: 2, Near: 3 },
  BoxSataus: { YETGET: 1, NOTGET: 2 },
  AnimationType: { DEFAULT: 1, WIN: 2, ENTER: 3, ENDWIN: 4, CHALLENGE: 5 },
} as const;

/** The main tower; the others are 1 to 4. */
export const MAIN_TOWER = 5;

export const TowerModType = { NORMAL: 1, HARD: 2 } as const;

/** How far the guide of the sub-towers is: its window is due, then its finger. */
export const TowerChildGuideState = { None: 0, PopWin: 1, Click: 2 } as const;
