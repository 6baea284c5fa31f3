/*
 * Shows what one hero wears as a two-column list and moves the cells in from the sides.
 * refreshEquipView sets the hero, and bag events run showPieces again for that same hero. Data is
 * put off by one frame and the tween by three, so rows filled in the same go are there before they
 * are moved.
 */
import { type Group, type Parts, type RowClass, Tween } from '../../../engine';
import { BagModel } from '../../../bag/BagModel';
import { delayFrame } from '../../../framework/event/marks';
import { BaseView } from '../../../framework/view/BaseView';
import type { HeroItemInfo } from '../../../records/HeroItemInfo';
import { ItemKind } from '../../../records/itemKinds';
import { PotentialEqItem, type PotentialPlace } from './PotentialEqItem';
import { PLACES } from './PotentialHelp';
import { PotentialModel } from './PotentialModel';

const skin = {
  self: { is: 'Self', width: 688, height: 180 },
  list: { is: 'List', reuse: false, grid: { columns: 2, gap: 520, gapY: 12 } },
} satisfies Parts;

const ASIDE = 40;
const PAUSE = 50;
const ARRIVAL = 200;

/** What a hero has learnt, to both sides of him. */
export class PotentialListCom extends BaseView<typeof skin> {
  static override skin: object = skin;
  private hero: HeroItemInfo | null = null;

  @delayFrame(1)
  refreshEquipView(hero?: HeroItemInfo): void {
    if (!hero) return;
    this.hero = hero;
    PotentialModel.ins().currentHeroNo = hero.HeroNo;
    this.showPieces();
  }

  /** The places come in from both sides. */
  @delayFrame(3)
  playListTween(): void {
    const { list } = this.ui;
    this.visible = true;
    for (let i = 0, row; (row = list.rowAt(i)); i++) {
      const content = row.part<Group>('grpAll')!;
      // A tween still running on this group would go on writing alpha and offsetX against the new
      // one.
      Tween.stop(content);
      // Even indexes start 40 to the left and odd ones 40 to the right; the first two set off at
      // once. Row 3, for example, starts at offsetX 40, waits 50 and takes 200 to reach 0.
      Tween.of(content).set({ alpha: 0, offsetX: i % 2 ? ASIDE : -ASIDE }).wait(i < 2 ? 0 : PAUSE)
        .to({ alpha: 1, offsetX: 0 }, ARRIVAL, 'backOut');
    }
  }

  /** The place to show other cells. */
  protected initPo(row: RowClass<PotentialPlace> = PotentialEqItem): void {
    this.ui.list.rowClass = row;
  }

  protected override partsReady(): void {
    super.partsReady();
    // The row class is chosen before the first rows are filled in; a subclass gets other cells by
    // overriding initPo.
    this.initPo();
    this.showPieces();
  }

  protected override addEvents(): void {
    const bag = BagModel.ins();
    this.refreshOn(this.showPieces, bag.postUpdatePotentialItem, ...bag.on('BAG_ALL_INFO_BACK'));
  }

  private showPieces() {
    const { Id: heroId = 0 } = this.hero ?? {};
    // Without a hero nothing counts as worn, yet each entry of PLACES still gets its row, with
    // piece undefined.
    const worn = heroId ? BagModel.ins().getEquipArrByHeroId(heroId, [ItemKind.POTENTIAL]) : [];
    this.ui.list.rows.replaceAll(PLACES.map((place) => ({ heroId, place, piece: worn.find(({ Pos }) => Pos === place) })));
  }
}
