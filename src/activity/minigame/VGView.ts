import { BaseWin } from '../../framework/view/BaseWin';

/** The window that several small games share: each says which one it is. */
export class VGView extends BaseWin {
  readonly gameModel: number = 1;
  readonly gameId: number = 0;
}
