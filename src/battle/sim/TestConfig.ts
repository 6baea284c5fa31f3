import type { ConfigTeams } from './data/StartRecord';

/** Switches for trying out skills. All are off in play. */
export const TestConfig = {
  isTest: false,
  /** Fighters cast nothing but what the test panel allows them. */
  skillTest: false,
  /** Rage skills come at any time. */
  rageSkill: false,
  /** Who fights then: from "fight_cfg.json". */
  teams: {} as ConfigTeams,
};
