import { call } from '../../framework/event/features';
import type { FightView } from '../view/FightView';

type After = (won: boolean, view: FightView | null) => void;

const legionBoss: After = (won, view) => {
  if (won && view && !(view as { isBigBoss?: boolean }).isBigBoss) call('LegionBossCtrl.checkPassRewardView');
};
const foreignLand: After = (won) => {
  if (!won) call('ForeignModel.dispatch', 'ARRAY_BACK_RESET');
};

/** What modes do when the result of their battle has been seen, by fight type. */
export const afterwards: Readonly<Record<number, After>> = {
  55: () => call('OreModel.dispatch', 'CHALLENGE_SUCCESS_EFFECT'),
  57: foreignLand,
  58: foreignLand,
  94: foreignLand,
  104: legionBoss,
  106: legionBoss,
  126: (won) => won && call('StellarTowerCtrl.returnFromFight'),
};
