import { BaseWin } from '../../framework/view/BaseWin';
import { ColorCokeItem } from './ColorCokeItem';

/** Cups whose colours are to be sorted. */
export class ColorCokeView extends BaseWin {
  cokeList: ColorCokeItem[] = [];
  readonly gameId: number = 0;
  /** Where the cups stand. */
  readonly cupY: number = 0;

  doNewCoke(): ColorCokeItem {
    return new ColorCokeItem();
  }
}
