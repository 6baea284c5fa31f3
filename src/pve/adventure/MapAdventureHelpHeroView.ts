import type { Parts } from '../../engine';
import { BaseWin } from '../../framework/view/BaseWin';
import { across } from '../../ui/kit/look';
import type { Helper } from '../maze/MazeMercenaryItemBtn';
import { MapAdventureModel } from './MapAdventureModel';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 760, title: '助战英雄', parts: {
      scroll: { is: 'ListBox', ...across, top: 84, bottom: 36, empty: '还没有英雄前来助战', parts: {
        list: { is: 'List', rowClass: 'MapAdventureHelpRenderer', column: { gap: 12 } },
      } },
    },
  },
} satisfies Parts;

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
