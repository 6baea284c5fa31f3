/*
 * Shows the places of one hero as a list and opens the fitting window on a tap. refreshSoulJade
 * has to come first, since it sets the hero whom the tap handler relies on and fills the rows.
 */
import type { Parts } from '../../engine';
import { BaseView } from '../../framework/view/BaseView';
import { Vopen } from '../../framework/view/ViewMgr';
import type { HeroItemInfo } from '../../records/HeroItemInfo';
import { landInTurn } from '../../ui/kit/arriveNow';
import { HeroModel } from '../HeroModel';
import { type JadeSlot, SoulJadeModel } from './SoulJadeModel';

const skin = {
  self: { is: 'Self', width: 688, height: 290 },
  list: { is: 'List', rowClass: 'SoulJadePlace', reuse: false, grid: { columns: 2, gap: 480, gapY: 14 } },
} satisfies Parts;

/** The soul jades of a hero, to both sides of him. */
export class SoulJadeCom extends BaseView<typeof skin> {
  static override skin: object = skin;
  private hero: HeroItemInfo | null = null;

  refreshSoulJade(hero: HeroItemInfo): void {
    this.hero = hero;
    this.ui.list.rows.replaceAll(SoulJadeModel.ins().slotsOf(hero.Id));
  }

  /** The places come in one after the other. */
  panelAni(): void {
    const { list } = this.ui;
    // An index without a row yields an empty array, which flatMap drops.
    landInTurn(list.rows.items.flatMap((_, i) => list.rowAt(i) ?? []));
  }

  protected override addEvents(): void {
    this.addTouchList(this.ui.list, ({ item }) => this.onPlaceTap(item));
  }

  private onPlaceTap(slot: JadeSlot) {
    const { Id, HeroNo } = this.hero!;
    HeroModel.ins().currentHeroId = Id;
    // The order of arguments differs: the tip takes the hero's number before the id, the change
    // view the id before the number.
    if (slot.BagItem) Vopen('TipSoulJade', slot.BagItem, HeroNo, Id);
    else Vopen('SoulJadeChangeView', slot, Id, HeroNo);
  }
}
