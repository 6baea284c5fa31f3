/*
 * Shows one investment in the tower at a time, chosen by the tabs. `choose` turns the place of a
 * tab into the id of a `Conf.TowerInvest` row, and `showFloors` draws banner, button and list from
 * that row and the model. The same method runs again whenever the model reports an update.
 */
import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { BaseTabPane } from '../../framework/view/BaseTabPane';
import { across, full } from '../../ui/kit/look';
import { TowerInvestCtrl } from './TowerInvestCtrl';
import { eTowerInvestEvent, TowerInvestModel } from './TowerInvestModel';

const skin = {
  self: { is: 'Self', ...full },
  paper: {
    is: 'Paper', left: 16, right: 16, top: 0, bottom: 16, parts: {
      banner: { is: 'Banner', left: 14, right: 14, top: 14, height: 200 },
      tabs: { is: 'BoxTabs', ...across, top: 228 },
      scroll: {
        is: 'ListBox', left: 26, right: 26, top: 302, bottom: 20, parts: {
          list: { is: 'List', rowClass: 'TowerInvestItem', column: { gap: 10 } },
        },
      },
      btnBuy: { is: 'PayButton', midX: 0, bottom: 24, width: 280 },
    },
  },
} satisfies Parts;

/** Investments in the tower: each pays for the floors that the player wins. */
export class TowerInvestView extends BaseTabPane<typeof skin> {
  static override skin: object = skin;
  /**
   * A key of `Conf.TowerInvest`, not the place of the tab; `choose` must set it before
   * `showFloors` looks up the row.
   */
  private id = 0;

  override onAdded(): void {
    const { tabs } = this.ui, rows = Object.entries(Conf.TowerInvest), model = TowerInvestModel.ins();
    // The first one that still pays, or that can be bought.
    const open = rows.findIndex(([id, { TowerLv }]) => model.getInfo(Number(id))?.rewards.length !== Object.keys(TowerLv).length);
    tabs.rows.replaceAll(rows.map(([, { Name }]) => Name));
    // An investment without a record counts as open, because undefined differs from any number of
    // floors. When all floors of all investments are taken, `open` is -1 and the first tab is
    // chosen.
    tabs.selectedIndex = Math.max(0, open);
    this.addEUIEvent(tabs, 'selected', ({ data }) => this.choose(data));
    this.choose(tabs.selectedIndex);
    this.refreshOn(this.showFloors, ...model.on(eTowerInvestEvent.UPDATE));
    // The answer redraws the floors but doesn't choose the tab again.
    TowerInvestCtrl.ins().requestTowerInvestMainUi();
  }

  private choose(index: number) {
    // The tabs were filled from the entries of the same table, so the index finds the same row
    // here.
    this.id = Number(Object.keys(Conf.TowerInvest)[index]);
    this.ui.scroll.scrollY = 0;
    this.showFloors();
  }

  private showFloors() {
    const { id, ui: { banner, btnBuy, scroll, list } } = this, model = TowerInvestModel.ins();
    const { Name, ChongZhiId, LimitTowerLv, TowerLv } = Conf.TowerInvest[id]!, isPaid = model.isPay(id);
    banner.source = `ui2/welfare/tower_invest_${id}.jpg`;
    banner.title = Name;
    banner.text = isPaid ? `已通关${model.lv}层` : '购买后，通关指定层数\n即可领取丰厚奖励';
    btnBuy.visible = !isPaid;
    scroll.bottom = isPaid ? 20 : 116;
    // With `LimitTowerLv` 50 and `lv` 40 the button gets the words 50层开启; from 50 on it gets none.
    btnBuy.show({ id: ChongZhiId, closed: model.lv < LimitTowerLv ? `${LimitTowerLv}层开启` : undefined });
    this.fillList(list, Object.entries(TowerLv).map(([floor, reward]) => ({ id, floor: Number(floor), reward })));
  }
}
