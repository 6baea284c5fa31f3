import type { ConfigTeams } from './data/StartRecord';

/** Switches for trying out skills. All are off in play. */
export const TestConfig = {
  isTest: false,
  /** The seconds of a battle; 0 without a limit. */
  time: 0,
  /** Fighters cast nothing but what the test panel allows them. */
  skillTest: false,
  /** Rage skills come at any time. */
  rageSkill: false,
  /** Tells the developers which buffs come and go. */
  logtest: false,
  /** What every battle gives to its fighters besides: `ExtraSkillData`. */
  extraBuffSkll: [] as readonly number[],
  /** Who fights then: from "fight_cfg.json". */
  teams: {} as ConfigTeams,
};
