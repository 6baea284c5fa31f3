/** What the spirit tower counts. */
export const TowerYLConst = {
  FIGHT_TYPE: 21,
  /** Won, fought for now, and above it; last the end of the tower. */
  TowerStatus: { PASS: 0, BATTLE: 1, UNLOCK: 2, TOP: 3 },
} as const;
