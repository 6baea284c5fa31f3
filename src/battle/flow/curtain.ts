import { Vclose, Vopen } from '../../framework/view/ViewMgr';
import { InBattleWin } from '../curtain/InBattleWin';
import { InBattleWin2 } from '../curtain/InBattleWin2';
import { TransBgView } from '../curtain/TransBgView';

const LEAST = 0.5;
const MOST = 8;

/** What covers the screen between the line-up and the battle. */
export const curtain = {
  fall(): void {
    InBattleWin2.show2(LEAST, MOST);
  },

  /** Calls when it has ended; at once where there is none. */
  whenOver(then: () => unknown): void {
    InBattleWin2.setCB(then);
  },

  /** Shows the empty battlefield of that map until the battle has opened. */
  cover(mapFolder: string): void {
    Vopen(TransBgView, mapFolder);
  },

  /** The battle does not begin: the player sees again where he was. */
  rise(): void {
    InBattleWin2.hide();
    InBattleWin.hide();
    Vclose(TransBgView);
  },
};
