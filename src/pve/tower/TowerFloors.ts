import { frames, type Parts, Tween } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { BaseView } from '../../framework/view/BaseView';
import { Toast } from '../../ui/toast/Toast';
import { TowerConst } from './TowerConst';
import type { TowerInfo } from './TowerInfo';
import type { TowerItem } from './TowerItem';

const WIDTH = 204;
const GAP = 37;
const STEP = WIDTH + GAP;
const MIDDLE = 360;
const SMALLEST = 0.8;
const GLIDE_MS = 500;
const FRAME = 1000 / 60;

const { UNLOCK, END } = TowerConst.TowerStatus;

const skin = {
  self: { is: 'Self', width: 720, height: 320 },
  scrollerTower: {
    is: 'Scroller', width: 720, height: 320, scrollsY: false, parts: {
      listTower: {
        is: 'List', rowClass: 'TowerItem', row: { gap: GAP, pad: { left: MIDDLE - STEP - WIDTH / 2, right: MIDDLE - WIDTH / 2 } },
      },
    },
  },
} satisfies Parts;

/** The floors around the next one, side by side; the chosen one stands in the middle. */
export class TowerFloors extends BaseView<typeof skin> {
  static override skin: object = skin;
  selectIndex = -1;
  /** Does the list move by itself? */
  isTweening = false;
  /** Another floor stands in the middle. */
  chosen: () => void = () => {};
  /** The door of the next floor has opened. */
  opened: () => void = () => {};
  private timer = 0;

  get selected(): TowerInfo | undefined {
    return this.ui.listTower.rows.at(this.selectIndex);
  }

  show(floors: readonly TowerInfo[]): void {
    this.ui.listTower.rows.replaceAll(floors);
    this.rescale();
  }

  /** Stands at that floor at once; the floors around it rise. */
  jumpTo(index: number): void {
    this.halt();
    this.place = index - 1;
    this.selectIndex = index;
    this.chosen();
    this.afterLayout(() => {
      this.rescale();
      [index, index - 1, index + 1].forEach((at, i) => this.liftItem(at, i ? 10 * FRAME : 0));
    });
  }

  /** Comes from the floor below, and the door opens. */
  arriveAt(index: number): void {
    this.halt();
    this.place = index - 2;
    this.selectIndex = index;
    this.afterLayout(() => {
      this.rescale();
      this.itemAt(index)?.setDoorLock();
      this.glide(index, () => {
        this.itemAt(index)?.showOpenDoor();
        this.opened();
      });
    });
  }

  /** Turns to a floor; one that is still locked gives way to the one below it. */
  turnTo(index: number): void {
    const { rows } = this.ui.listTower;
    let at = index;
    while (rows.at(at)?.Status === UNLOCK) at--;
    if (!rows.at(at) || (at === this.selectIndex && this.ui.listTower.scrollX === (at - 1) * STEP)) return;
    this.selectIndex = at;
    this.glide(at);
  }

  /** The floor that is fought next, or the last one where all are won. */
  targetOf(next: number): number {
    const floors = this.ui.listTower.rows.items;
    return Math.max(0, floors.findIndex(({ Status, TowerNum }) => Status === END || TowerNum === next));
  }

  protected override addEvents(): void {
    const { scrollerTower, listTower } = this.ui;
    this.addEUIEvent(scrollerTower, 'scroll', this.rescale);
    this.addEUIEvent(scrollerTower, 'dragStart', this.halt);
    this.addEUIEvent(scrollerTower, 'rest', () => frames.after(3 * FRAME, this.cameToRest, this));
    this.addTouchList(listTower, ({ item, index }) => {
      if (item.Status === UNLOCK) Toast.popTip(Lang.TOWER_UNLOCK_TIPS);
      else this.turnTo(index);
    });
  }

  protected override leftStage(): void {
    super.leftStage();
    this.halt();
  }

  private halt() {
    frames.cancel(this.timer);
    Tween.stop(this.ui.listTower);
    this.ui.scrollerTower.halt();
    this.isTweening = false;
  }

  private set place(steps: number) {
    this.ui.listTower.scrollX = Math.max(0, steps * STEP);
  }

  private afterLayout(go: () => void) {
    this.timer = frames.after(FRAME, go);
  }

  private itemAt(index: number) {
    return this.ui.listTower.rowAt(index) as TowerItem | null;
  }

  private glide(index: number, then?: () => void) {
    const { listTower, scrollerTower } = this.ui;
    Tween.stop(listTower);
    scrollerTower.halt();
    this.isTweening = true;
    Tween.of(listTower, { onStep: () => this.rescale() }).to({ scrollX: Math.max(0, (index - 1) * STEP) }, GLIDE_MS, 'sineOut').call(() => {
      this.isTweening = false;
      this.chosen();
      then?.();
    });
  }

  private cameToRest() {
    if (this.stage && !this.isTweening) this.turnTo(Math.round(this.ui.listTower.scrollX / STEP) + 1);
  }

  /** The nearer to the middle, the larger. */
  private rescale() {
    const { listTower } = this.ui, at = listTower.scrollX / STEP + 1;
    for (let i = Math.floor(at) - 2; i <= at + 3; i++) {
      this.itemAt(i)?.setScale(Math.max(SMALLEST, 1 - (1 - SMALLEST) * Math.abs(i - at)));
    }
  }

  private liftItem(index: number, wait: number) {
    const item = this.itemAt(index);
    if (!item) return;
    Tween.stop(item);
    item.tweenNum = 0;
    Tween.of(item).wait(wait).to({ tweenNum: 1 }, 40 * FRAME, 'backOut');
  }
}
