/*
 * Lists the heroes who already help, then those on offer, and fills the list again when the model
 * dispatches INFO. Each row carries a flag for the hero's own window, where it decides whether the
 * hire button shows: false for helpers, true for offers.
 */
import { BaseWin } from '../../framework/view/BaseWin';
import { listWindow } from '../../ui/kit/listWindow';
import type { Helper } from '../maze/MazeMercenaryItemBtn';
import { MapAdventureModel } from './MapAdventureModel';

const skin = listWindow('助战英雄', 760, 'MapAdventureHelpRenderer', '还没有英雄前来助战\n沿着海图前进，途中可以雇到英雄');

/** Who helps on the map, and who could. */
export class MapAdventureHelpHeroView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  override initUI(): void {
    super.initUI();
    this.refreshOn(this.showHeroes, ...MapAdventureModel.ins().on('INFO'));
  }

  private showHeroes() {
    const { helpers, offer } = MapAdventureModel.ins();
    const rows = (heroes: typeof offer, showBtn: boolean): Helper[] => heroes.map((hero) => ({ hero, showBtn }));
    this.ui.list.rows.replaceAll([...rows(helpers, false), ...rows(offer, true)]);
  }
}
