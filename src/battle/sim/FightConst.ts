import { Conf } from '../../framework/config/Conf';
import { ASSIST } from '../../records/places';

/** Numbers and names that the battle and its windows share. */
export const FightConst = {
  /** Milliseconds of one step. A battle knows no other time: faster means more steps a frame. */
  FRAME_INTERVAL: 1000 / 60,
  TIME_SCALE_2: 1.4,
  TIME_SCALE_4: 2.8,
  KILL_RAGE_ADD: 200,
  FIELD_MAX_NUM: 5,
  /** The position of an assist that waits. */
  FIELD_POS_ASSIT: ASSIST,
  /** So far outside their positions the fighters come in. */
  ENTER_DISTANCE: 360,
  HERO_RANG_MAX: 1000,
  /** How much too far away a fighter may stand before he walks. */
  FIGHT_MOVE_R: 50,
  MAX_HIT_POINTS: 20,
  /** Knocks are smaller in the idle battle. */
  IDLE_SCALE: 0.95,
  /** The size that battles are laid out for, whatever the screen. */
  STAGE_WIDTH: 720,
  STAGE_HEIGHT: 1440,

  ACTION_STAND: 'loading',
  ACTION_STAND1: 'loading1',
  ACTION_ATTACK: 'singleattack',
  ACTION_ATTACK1: 'singleattack1',
  ACTION_SKILL: 'attack',
  ACTION_SKILL1: 'attack1',
  ACTION_RAGESKILL: 'bigskill',
  ACTION_RAGESKILL2: 'bigskill2',
  ACTION_MOVE: 'run',
  ACTION_MOVE1: 'run1',
  ACTION_BEHIT: 'behit',
  ACTION_DEAD: 'dead',
  ACTION_DEATH: 'death',
  ACTION_FLOAT: 'float',
  ACTION_FLOAT_BEHIT: 'float_behit',
  ACTION_UP1: 'up1',
  ACTION_UP2: 'up2',
  ACTION_JUMP: 'jump',
  ACTION_ACK_SET: ['singleattack', 'singleattack1'] as readonly string[],
  ACTION_SKILL_SET: ['attack', 'attack1'] as readonly string[],
  ACTION_RAGE_SET: ['bigskill', 'bigskill2'] as readonly string[],
  ACTION_SCALE_SET: ['singleattack', 'singleattack1', 'attack', 'bigskill', 'bigskill2', 'run'] as readonly string[],

  EVENT_COLOR_GREEN: { r: 62, g: 220, b: 0 },
  EVENT_COLOR_RED: { r: 255, g: 108, b: 0 },
  EVENT_COLOR_GRAY: { r: 122, g: 122, b: 122 },

  /** Percent more and less damage between camps, and the milliseconds of a battle; filled by `init`. */
  FIGHT_ARGS: [] as number[],
  init(): void {
    this.FIGHT_ARGS.splice(0, 3, 10, 10, 90000);
  },

  /** Where fighters stand, by position less 1. */
  get A_POS() { return Conf.arraySystemCnf.A_POS; },
  get B_POS() { return Conf.arraySystemCnf.B_POS; },
  get IDLE_A_POS() { return Conf.arraySystemCnf.IDLE_A_POS; },
  get IDLE_B_POS() { return Conf.arraySystemCnf.IDLE_B_POS; },
  get ARRAY_A_POS() { return Conf.arraySystemCnf.ARRAY_A_POS; },
  get ARRAY_B_POS() { return Conf.arraySystemCnf.ARRAY_B_POS; },
  get ARRAY_POS() { return Conf.arraySystemCnf.ARRAY_POS; },
};
