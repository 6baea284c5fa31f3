import type { battle } from '../../../build/types/messages';
import { WON } from '../../battle/sim/fightTypes';
import { Lang } from '../../framework/config/Lang';
import { Func } from '../../gate/Func';
import type { CutOutResult } from '../../battle/cutout/CmnCutOutView';
import { FH } from './FH';
import { ForeignModel } from './ForeignModel';

export const FOREIGN = 57;
/** Each team has a fight type of its own. */
export const FOREIGN_TEAMS = [FOREIGN, 58, 94] as const;
const LOST = 2;

/** What the small result shows of a battle that nobody has looked at. */
export function resultOf(result = 0, land?: Partial<battle.ForeignlandResult>): CutOutResult {
  const { selChap, selPass, fids } = ForeignModel.ins(), isWon = result === WON, showNext = !FH.checkLassPass(selChap, selPass);
  return {
    fName: `${Lang.FIGHT_NAME_FOREING}  ${selChap}-${selPass}`, fightType: FOREIGN, funId: Func.FOREIGN_LAND,
    state: isWon ? WON : LOST, fIds: fids, rew: (isWon && land?.pinfo) || [],
    showNext, showNextCD: isWon && showNext && FH.checkShowAutoNextTime(selChap, selPass),
  };
}
