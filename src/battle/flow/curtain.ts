import { call, feature } from '../../framework/event/features';
import { Vclose } from '../../framework/view/ViewMgr';

/** What covers the screen between the line-up and the battle. */
export const curtain = {
  fall(): void {
    call('InBattleWin2.show2', 0.5, 8);
  },

  /** Calls when it has ended; at once where there is none. */
  whenOver(then: () => void): void {
    if (feature('InBattleWin2')) call('InBattleWin2.setCB', then);
    else then();
  },

  /** The battle does not begin: the player sees again where he was. */
  rise(): void {
    call('InBattleWin2.hide');
    Vclose('TransBgView');
  },
};
