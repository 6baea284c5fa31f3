/*
 * Shows in which temples a bone is to be found, using the window of ItemGetWayView with another
 * kind of row. On setup it listens for two events and asks for an overview. The overview is kept,
 * and a request goes out for each temple open in it; the news of a temple then fills the list from
 * FateTempleDiaoluo. Until then the list stays empty.
 */
import type { ItemData } from '../../../build/types/tables';
import { Conf } from '../../framework/config/Conf';
import { call, feature } from '../../framework/event/features';
import { Log } from '../../framework/util/Log';
import { Vopen } from '../../framework/view/ViewMgr';
import { TipEleAttrComponent } from '../tips/attr/TipEleAttrComponent';
import { TipsEleAttrItem_1 } from '../tips/attr/TipsEleAttrItem_1';
import { EleLine } from '../tips/EleLine';
import { ItemGetWayItemMYZL, type TempleWay } from './ItemGetWayItemMYZL';
import { ItemGetWayView } from './ItemGetWayView';

interface Entrance {
  temple: number;
  open: number;
}

/** Says in which temples a bone is to be found. */
export class ItemGetWayViewMYZL extends ItemGetWayView {
  /** The highest level of the temples that the player has seen. */
  maxLevel = 0;
  private entrances: readonly Entrance[] = [];

  static override showView(no: number): void {
    Vopen('ItemGetWayViewMYZL', no);
  }

  override initUI(): void {
    super.initUI();
    this.ui.list.rowClass = ItemGetWayItemMYZL;
    const model = feature('FateTempleModel');
    model?.onEv('FateTemple_OVER_INFO', this.setEntrances, this);
    model?.onEv('FateTemple_INFO', this.setTemples, this);
    // Asked after both listeners are set, so that an answer that comes at once is not missed.
    call('FateTempleCtrl.getOverInfo');
  }

  /** In place of the ways: what the bone adds. The temples follow when the server has told them. */
  override setItemWayList({ Star = 1 }: Partial<ItemData>): void {
    const { grpDesc, list, scroll } = this.ui;
    const levels: Record<number, Record<string, number>> | undefined = call('MYZLHelp.getRockAttrObj', this.sorter.item_no);
    // Where the levels lack this star, the lowest one stands in: with levels 2 and 3, Star 1 takes
    // those of 2.
    const attrs = levels?.[Star] ?? Object.values(levels ?? {})[0];
    list.rows.replaceAll([]);
    scroll.height = 200;
    if (!attrs) return grpDesc.clear();
    const attr = Object.entries(attrs).map(([key, value]) => ({ key, value, isDark: false }));
    // Both go in at 0, so the one added last ends up on top: attributes, line, then the
    // description from before.
    grpDesc.add(new EleLine(), 0);
    grpDesc.add(new TipEleAttrComponent({ attr, itemRenderer: TipsEleAttrItem_1 }), 0);
  }

  private setEntrances({ list }: { list: readonly Entrance[] }) {
    this.entrances = list;
    for (const { temple, open } of list) if (open) call('FateTempleCtrl.getTempleInfo', temple);
  }

  private setTemples({ maxLevel }: { maxLevel: number }) {
    const no = this.sorter.item_no;
    const { TempNo } = Conf.FateTempleDiaoluo[no] ?? {};
    this.maxLevel = maxLevel;
    if (!TempNo) return console.error(Log.LangLog[1130], no);
    // Only an entrance that says 0 is closed; a temple that is not in the overview counts as open.
    const isOpen = (temp: number) => this.entrances.find(({ temple }) => temple === temp)?.open !== 0;
    this.showWays(TempNo.map((temp): TempleWay => ({ temp, statue: isOpen(temp) ? 1 : 0 })));
  }
}
