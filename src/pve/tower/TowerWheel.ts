import type { tower } from '../../../build/types/messages';
import { frames, type Group, type Parts, type Point, type Touch, Tween } from '../../engine';
import { playOnce } from '../../framework/anim/playOnce';
import { SoundId } from '../../framework/sound/SoundId';
import { ActivateUtils } from '../../framework/view/ActivateUtils';
import { BaseView } from '../../framework/view/BaseView';
import { viewHooks } from '../../framework/view/viewHooks';
import { Func } from '../../gate/Func';
import { Toast } from '../../ui/toast/Toast';
import { MAIN_TOWER } from './TowerConst';
import { TowerEnterItemCom } from './TowerEnterItemCom';
import { TowerHelper } from './TowerHelper';

const SLOTS = 5;
const SLOT = 72;
const RADIUS = 170;
const CENTRE = 240;
/** As the places of the gates have always been reckoned. */
const PI = 3.14;
/** A finger that taps may move so many degrees. */
const SLACK = 3;
/** A tap so soon after a drag belongs to it. */
const DRAG_MS = 500;

const skin = {
  self: { is: 'Self', width: 2 * CENTRE, height: 2 * CENTRE },
  touchGroup: {
    is: 'Group', width: 2 * CENTRE, height: 2 * CENTRE, touchable: true, parts: {
      itemGroup: { is: 'Group', x: CENTRE, y: CENTRE, width: 0, height: 0 },
    },
  },
} satisfies Parts;

const within = (angle: number) => (angle > 360 ? angle - 360 : angle < 0 ? angle + 360 : angle);

/** The gates of the towers on a wheel, which follows the finger and snaps. */
export class TowerWheel extends BaseView<typeof skin> {
  static override skin: object = skin;
  readonly items: TowerEnterItemCom[] = [];
  /** The slot that is chosen; none at first. */
  curIndex = -1;
  /** Another tower is chosen. */
  chosen: (kind: number) => void = () => {};
  /** May a tap turn it now? */
  isFree = () => true;
  private firstInit = true;
  private angle = NaN;
  private isDragged = false;
  private centre: Point | null = null;
  private timer = 0;

  /** Shows the towers by their places, and turns to the one of that kind. */
  build(towers: readonly tower.Tower[], kind: number): void {
    const { itemGroup } = this.ui;
    towers.slice(0, SLOTS).forEach((one, slot) => {
      this.items[slot] ??= this.makeItem(itemGroup, slot);
      this.items[slot].setData(one);
    });
    const target = towers.findIndex((one) => one.kind === kind);
    this.turnTo(target < 0 ? SLOTS - 1 : target);
  }

  protected override addEvents(): void {
    const { touchGroup } = this.ui;
    this.addEUIEvent(touchGroup, 'move', ({ stageX, stageY }: Touch) => this.drag(stageX, stageY));
    for (const end of ['up', 'upOutside', 'lost'] as const) this.addEUIEvent(touchGroup, end, this.letGo);
  }

  protected override leftStage(): void {
    super.leftStage();
    for (const part of [this.ui.itemGroup, ...this.items]) Tween.stop(part);
    frames.cancel(this.timer);
  }

  private makeItem(group: Group, slot: number) {
    const item = new TowerEnterItemCom(group, slot), angle = ((-90 - SLOT * slot) * PI) / 180;
    const x = Math.floor(RADIUS * Math.cos(angle)), y = Math.floor(RADIUS * Math.sin(angle));
    Object.assign(item, { x, y, scale: 0.9, rotation: -group.rotation });
    item.on('tap', () => this.tapped(item), this);
    return item;
  }

  // Turning

  private turnTo(slot: number) {
    const angle = (((slot * SLOT - this.ui.itemGroup.rotation) % 360) + 360) % 360;
    this.turn(angle >= 180 ? angle - 360 : angle, slot);
    // Where it lies there already, it is chosen without a turn.
    if (this.curIndex < 0) this.select(slot);
  }

  private turn(by: number, slot: number, always = false) {
    if (!by && !always) return;
    const { itemGroup } = this.ui, ms = 200 + 4 * Math.abs(by);
    for (const part of [itemGroup, ...this.items]) Tween.stop(part);
    Tween.of(itemGroup).to({ rotation: itemGroup.rotation + by }, ms, 'quartOut');
    for (const item of this.items) Tween.of(item).to({ rotation: item.rotation - by }, ms, 'quartOut');
    this.select(slot);
  }

  private select(slot: number) {
    const { items, curIndex } = this;
    if (slot === curIndex) return;
    if (items[curIndex]) items[curIndex].selected = false;
    if (items[slot]) items[slot].selected = true;
    this.curIndex = slot;
    // The window opens with the floors of the first one.
    if (!this.firstInit) this.chosen(items[slot]!.data.kind);
    this.firstInit = false;
  }

  // The player's finger

  private drag(x: number, y: number) {
    const { touchGroup, itemGroup } = this.ui;
    this.centre ??= touchGroup.toStage(CENTRE, CENTRE);
    const angle = (Math.atan2(y - this.centre.y, x - this.centre.x) * 180) / Math.PI, before = this.angle;
    if (Number.isNaN(before)) {
      this.angle = angle;
      return;
    }
    // The shorter way, also past the left side where the angle leaps.
    const by = Math.round(((angle - before + 540) % 360) - 180);
    if (Math.abs(by) <= (this.isDragged ? 0 : SLACK)) return;
    this.isDragged = true;
    this.angle = angle;
    for (const part of [itemGroup, ...this.items]) Tween.stop(part);
    itemGroup.rotation = within(itemGroup.rotation + by);
    const upright = within(this.items[0]!.rotation - by);
    for (const item of this.items) item.rotation = upright;
  }

  private letGo() {
    const hasTurned = this.isDragged && !Number.isNaN(this.angle);
    this.angle = NaN;
    if (!hasTurned) return;
    frames.cancel(this.timer);
    this.timer = frames.after(DRAG_MS, () => (this.isDragged = false));
    const at = (((this.ui.itemGroup.rotation + 396) % 360) + 360) % 360, slot = Math.floor(at / SLOT);
    if (slot === this.curIndex || !this.mayChoose(slot)) this.turnTo(this.curIndex);
    else this.turn(SLOT * slot - at + SLOT / 2, slot, true);
  }

  private tapped(item: TowerEnterItemCom) {
    if (this.isDragged || !this.isFree() || item.itemIndex === this.curIndex) return;
    viewHooks.playSound(SoundId.TAP);
    if (!this.mayChoose(item.itemIndex)) return;
    playOnce(this.ui.itemGroup, { dbName: 'MYZD_xuanzhongguangxiaotx', x: item.x, y: item.y });
    this.turnTo(item.itemIndex);
  }

  /** Is that tower open? The player learns why it is not. */
  private mayChoose(slot: number): boolean {
    const { kind, isOpen } = this.items[slot]!.data;
    if (kind !== MAIN_TOWER && !ActivateUtils.checkIsOpen(Func.SUB_TOWERS, true)) return false;
    if (isOpen === 1) return true;
    Toast.popTip(TowerHelper.getSubTowerName(kind) + TowerHelper.getOpenTimeDesc(kind));
    return false;
  }
}
