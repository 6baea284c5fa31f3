import type { jet_throne, sent } from '../../../build/types/messages';
import { display } from '../../battle/battles';
import { rival } from '../../battle/foes';
import type { Player } from '../../Player';
import { refuse } from '../../Refusal';

const CHALLENGE = 53;
const TRIAL = 54;
const TRIAL_STAR = 6;

/** Opens the battle against a guardian. */
export function openGuardian(player: Player, { uid = 0, star_cnt = 1 }: Partial<jet_throne.C2s_Battle>): sent.battle.S2c_display {
  return display(player, star_cnt === TRIAL_STAR ? TRIAL : CHALLENGE, rival(player, uid + star_cnt), []);
}

/** The targets of those who become guardians. */
export const guardTargets = (_player: Player): Partial<jet_throne.S2c_TargetReward> => ({ reward_info: [] });

export function takeGuardTarget(_player: Player, _no: number): void {
  refuse(3008);
}
