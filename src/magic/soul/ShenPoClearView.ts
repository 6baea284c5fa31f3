/*
 * Lets the player lock some elements of a hero's core and have the others washed for a price.
 * Refreshing copies the locks of the hero's record into the check boxes, and from then on the
 * boxes hold the choice: they decide the price, which boxes stay visible and what is sent. The
 * hero id must be stored before any of this, since the core is looked up through it.
 */
import type { CheckBox, Parts, Picture } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { BaseWin } from '../../framework/view/BaseWin';
import { HeroModel } from '../../hero/HeroModel';
import { price } from '../../ui/cost/price';
import { across, onPaper } from '../../ui/kit/look';
import { washCost } from './disk';
import { typeOfSubKind } from './elements';
import type { Slots } from './ShenPoIcon';
import { UniverseCtrl } from './UniverseCtrl';
import { UniverseModel } from './UniverseModel';

const PLACES = [0, 1, 2, 3];
const element = { is: 'Picture', width: 104, height: 104, top: 24 } as const;
const lock = { is: 'Check', top: 142, label: '锁定' } as const;
/**
 * Columns are 140 apart, so places 0 to 3 start at 26, 166, 306 and 446.
 */
const at = (i: number) => 26 + i * 140;

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, width: 640, height: 560, title: '核心洗练', parts: {
      labHint: { is: 'Label', ...onPaper.note, midX: 0, top: 88, text: '锁定的属性在洗练时保持不变' },
      inset: {
        is: 'Inset', ...across, top: 128, height: 208, parts: {
          type_0: { ...element, left: at(0) }, check_0: { ...lock, left: at(0) },
          type_1: { ...element, left: at(1) }, check_1: { ...lock, left: at(1) },
          type_2: { ...element, left: at(2) }, check_2: { ...lock, left: at(2) },
          type_3: { ...element, left: at(3) }, check_3: { ...lock, left: at(3) },
        },
      },
      costs: { is: 'CostRows', midX: 0, bottom: 140 },
      btnSure: { is: 'GoldButton', midX: 0, bottom: 38, label: Lang.MENU_XILIAN },
    },
  },
} satisfies Parts;

/** The core of a soul disk gets other elements, but for those that are locked. */
export class ShenPoClearView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  override showStyle = 3;
  private heroId = 0;

  override initUI(): void {
    super.initUI();
    for (const i of PLACES) this.addEUIEvent(this.check(i), 'change', this.showLocks);
    this.addTouchEvent(this.ui.btnSure, this.wash);
  }

  override open(heroId: number): void {
    super.open();
    this.heroId = heroId;
    this.refreshOn(this.refresh, UniverseModel.ins().coreSuit);
  }

  private check(i: number): CheckBox {
    return this.part<CheckBox>(`check_${i}`)!;
  }

  private get core() {
    return HeroModel.ins().heroInfo[this.heroId]?.core_godsoul_info;
  }

  private get slots(): Slots {
    // Sorted into a copy, so the hero's record keeps its own order. The index in this list is the
    // number of the check box and the picture; pos is what the server is told.
    return (this.core?.pinfo ?? []).toSorted((a, b) => a.pos - b.pos);
  }

  /** The places that keep their element. */
  private get locks(): number[] {
    // flatMap drops the empty arrays and keeps the bare numbers: if the sorted positions are 1, 2,
    // 3, 4 and boxes 0 and 2 are ticked, the result is [1, 3].
    return this.slots.flatMap(({ pos }, i) => (this.check(i).selected ? pos : []));
  }

  private wash() {
    // While a cost is reported as short, no request goes out.
    if (this.ui.costs.firstShort()) return;
    UniverseCtrl.ins().coreSuitReq(this.heroId, this.locks);
  }

  private refresh() {
    // Without a hero or a core there is nothing to wash, so the window closes.
    if (!this.core) return this.closeSelf();
    this.slots.forEach(({ kind, lock: locked }, i) => {
      // ys_bty_{1..4}_png
      this.part<Picture>(`type_${i}`)!.source = `ys_bty_${typeOfSubKind(kind)}_png`;
      this.check(i).selected = !!locked;
    });
    // Must come after the loop, because it counts the boxes that were just set.
    this.showLocks();
  }

  /** One place is always washed. */
  private showLocks() {
    // Four places allow three locks. At the third, the one box that is not ticked disappears; it
    // returns as soon as another is released.
    const { locks } = this, isFull = locks.length >= PLACES.length - 1;
    for (const i of PLACES) this.check(i).visible = !isFull || this.check(i).selected;
    // The price follows the core's rarity and the number of locks, so it is worked out anew at
    // each change of a box. An entry without an item number is paid in cash.
    const costs = washCost(this.core?.rare ?? 0, locks.length);
    this.ui.costs.show(costs.map(({ no, count }) => price(no ?? 'cash', count)));
  }
}
