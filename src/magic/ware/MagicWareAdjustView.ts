/*
 * Lets the player fill the box by tapping list rows and by tapping or dragging the placed wares. A
 * finger going down on a ware creates a `Hold`, which then ends as a tap, a drag or a long touch;
 * `letGo` clears it in every case. Changes are not drawn directly: `ask` locks the window and
 * sends a request, and the model's change event runs `refresh`, which unlocks and redraws. Finger
 * positions are compared in stage coordinates, and place numbers start at 1.
 */
import { stage, type Touch } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { TimerMgr } from '../../framework/event/TimerMgr';
import { lockUntil } from '../../framework/util/lockUntil';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { BaseWin } from '../../framework/view/BaseWin';
import { Vmgr, Vopen } from '../../framework/view/ViewMgr';
import type { MagicWareInfo } from '../MagicWareInfo';
import { Toast } from '../../ui/toast/Toast';
import { MagicCtrl } from '../MagicCtrl';
import { MagicModel, type WareSlot } from '../MagicModel';
import { WARE_AT } from './MagicWareAdjustItem';
import { MagicWareAdjustSkin } from './MagicWareAdjustSkin';

const LONG_TOUCH = 500;
/** A finger that trembles does not drag. */
const SLACK = 8;

interface Point {
  readonly x: number;
  readonly y: number;
}

/** The finger on a ware of the box. */
interface Hold {
  readonly place: number;
  readonly finger: number;
  readonly from: Point;
  isDragged: boolean;
}

const { side: SIDE } = WARE_AT;
/**
 * `at` is the top left corner of a ware's square, and the edges count as inside. A corner at 100,
 * 200 covers x from 100 to 220 and y from 200 to 320.
 */
const isIn = (at: Point, { x, y }: Point) => x >= at.x && x <= at.x + SIDE && y >= at.y && y <= at.y + SIDE;

/** Puts magic wares into the box: a tap sets one or takes it off, a drag lets two change places. */
export class MagicWareAdjustView extends BaseWin<typeof MagicWareAdjustSkin> {
  static override skin: object = MagicWareAdjustSkin;
  static override readonly keepUnderVisible = true;
  override titNameSource = 'img_biaoti_fabaobuzhen_ysz_png';
  override showStyle = 3;
  /** Does a locked place lead to what opens it? */
  protected showGetWay = true;
  private hold: Hold | null = null;
  /**
   * Starts as a function that does nothing, so `ask` and `refresh` can call it without checking
   * whether a lock is held.
   */
  private unlock = (): void => {};

  override initUI(): void {
    super.initUI();
    const { labHalo, labTips, btnHalo, list } = this.ui;
    labHalo.text = Lang.MAGIC_BOX_HALO;
    labTips.runs = TextFlow(Lang.MAGIC_ADJUST_TIPS);
    this.addTouchEvent(btnHalo, () => Vopen('MagicWareHaloView', this.placed.length));
    this.addTouchList(list, ({ item }) => this.wareTapped(item));
    // Listens on the stage, not on the places, so a finger is still followed after it has left the
    // place where it went down.
    this.addEUIEvent(stage, 'down', this.touched);
    this.addEUIEvent(stage, 'move', this.moved);
    this.addEUIEvent(stage, 'up', this.lifted);
    this.addEUIEvent(stage, 'lost', this.letGo);
    this.listenToPlaces();
  }

  /**
   * Closing in the middle of a touch must also stop the long-touch timer and put a dragged ware
   * back.
   */
  override close(): void {
    super.close();
    this.letGo();
  }

  // What the places belong to

  /** Shows the places now and after each change of them. */
  protected listenToPlaces(): void {
    this.refreshOn(this.refresh, ...MagicModel.ins().on('displayerInfo', 'boxInfo'));
  }

  /**
   * `slots`, `wares`, `put`, `swap` and `takeOff` are what the tap and drag code uses to read and
   * change the places. A subclass can override them together with `listenToPlaces` to serve
   * another set of places.
   */
  protected get slots(): WareSlot[] {
    return MagicModel.ins().getFightMagicInfo();
  }

  /** All that can stand there, and those that are still locked. */
  protected get wares(): MagicWareInfo[] {
    return MagicModel.ins().getActMagicList();
  }

  protected put(place: number, ware: number): void {
    MagicCtrl.ins().sendDisplayer(place, ware);
  }

  protected swap(place: number, other: number): void {
    MagicCtrl.ins().sendChangeDisplayer(place, other);
  }

  protected takeOff(place: number): void {
    MagicCtrl.ins().sendUndisplayer(place);
  }

  // The window

  private get items() {
    const { item1, item2, item3 } = this.ui;
    return [item1, item2, item3];
  }

  /**
   * The ids without gaps: places holding 1003, nothing and 1001 give two entries. The length is
   * therefore the number of wares, which the halo window receives.
   */
  private get placed() {
    return this.slots.flatMap(({ magic }) => (magic ? [magic.Id] : []));
  }

  protected refresh(): void {
    const { slots, items, placed, ui: { list, btnHalo } } = this;
    // Ends a running drag before the new slots come in, since the held place may now contain
    // another ware. The unlocking after it answers the lock taken in `ask`.
    this.letGo();
    this.unlock();
    list.rows.replaceAll(this.wares);
    items.forEach((item, i) => (item.data = slots[i]!));
    btnHalo.data = placed;
  }

  private wareTapped({ Id, isAct }: MagicWareInfo) {
    this.ui.list.selectedIndex = -1;
    if (!isAct) return Toast.popTip(Lang.MAGIC_DISPLAYER_NOT_ACTIVE);
    // `own` is tested before `free`, so tapping a ware that already stands in the box takes it off
    // even if another place is empty. `free` is the first open place without a ware; locked places
    // do not count.
    const { slots } = this, own = slots.find(({ magic }) => magic?.Id === Id), free = slots.find((slot) => slot.isAct && !slot.magic);
    if (own) this.ask(() => this.takeOff(own.pos));
    else if (free) this.ask(() => this.put(free.pos, Id));
    else Toast.popTip(Lang.MAGIC_NOT_POS_DISPLAYER);
  }

  /** Nothing else is touched until the server has answered. */
  protected ask(send: () => void): void {
    // Releases an older lock first, because the next line overwrites the one function that could
    // release it.
    this.unlock();
    this.unlock = lockUntil(this);
    send();
  }

  // Fingers on the places

  private slotOf(place: number): WareSlot {
    // Reads the slot from the item, which keeps its data even while `setNull` shows it empty.
    return this.items[place - 1]!.data;
  }

  /** Where the ware of a place stands on the stage. */
  private cornerOf(place: number): Point {
    return this.items[place - 1]!.toStage(WARE_AT.x, WARE_AT.y);
  }

  private touched({ finger, stageX: x, stageY: y }: Touch) {
    // One finger at a time: a second one going down is ignored while the first holds a ware.
    // Touches also do nothing while another window lies on top.
    if (this.hold || !Vmgr.isTop(this)) return;
    const item = this.items.find((_, i) => isIn(this.cornerOf(i + 1), { x, y }));
    if (!item) return;
    const { pos, isAct, magic } = item.data;
    if (!isAct) {
      // The place after those already opened must have a row in the table, otherwise there is
      // nothing to unlock and the touch is ignored.
      if (this.showGetWay && Conf.MagicBoxPosUnlock[MagicModel.ins().mboxposinfo.length + 1]) Vopen('MagicWareBoxUnlockView');
    } else if (magic) {
      // An open but empty place matches neither branch, so it starts no hold. Whether this becomes
      // a tap, a drag or a long touch is decided later.
      this.hold = { place: pos, finger, from: { x, y }, isDragged: false };
      TimerMgr.ins().delayTimer(LONG_TOUCH, this.touchedLong, this);
    }
  }

  /** The tip opens, and nothing else comes of this touch. */
  private touchedLong() {
    // The ware is read before `letGo`, which clears the hold. With the hold gone, the later lift
    // finds nothing to do and does not take the ware off.
    const ware = this.hold && this.slotOf(this.hold.place).magic;
    this.letGo();
    if (ware) Vopen('TipMagic2', ware, false);
  }

  private moved({ finger, stageX, stageY }: Touch) {
    const { hold } = this;
    if (!hold || hold.finger !== finger) return;
    const x = stageX - hold.from.x, y = stageY - hold.from.y;
    // Measured from where the finger went down: 5 across and 5 down is about 7.1 and still a tap,
    // 6 and 6 is about 8.5 and starts a drag. Once dragging, the copy follows even back inside
    // this distance.
    if (!hold.isDragged && Math.hypot(x, y) < SLACK) return;
    if (!hold.isDragged) this.beginDrag(hold);
    // Adds the finger's way to the ware's corner, so the copy keeps the spot where it was gripped
    // and does not jump to the finger.
    const { copy } = this.ui, corner = this.cornerOf(hold.place), at = this.fromStage(corner.x + x, corner.y + y);
    Object.assign(copy, { x: at.x, y: at.y });
  }

  private beginDrag(hold: Hold) {
    // Without this the tip would open in the middle of a drag that lasts longer than the long
    // touch.
    TimerMgr.ins().remove(this.touchedLong, this);
    hold.isDragged = true;
    const { copy } = this.ui;
    copy.data = this.slotOf(hold.place).magic;
    // Brings the copy to the width of a placed ware: one 100 wide gets a scale of 1.2.
    copy.scale = SIDE / copy.width;
    copy.visible = true;
    for (const item of this.items) {
      if (item.data.pos === hold.place) item.setNull();
      else item.setChange(true);
    }
  }

  private lifted({ finger, stageX, stageY }: Touch) {
    const { hold } = this;
    if (!hold || hold.finger !== finger) return;
    const { place, from, isDragged } = hold, corner = this.cornerOf(place);
    // A touch that was not a drag gives 0, the same as a drop outside the places, so both take the
    // ware off further down.
    const to = isDragged ? this.placeUnder({ x: corner.x + stageX - from.x, y: corner.y + stageY - from.y }) : 0;
    // The hold is cleared before anything is sent; the lines below use the values taken out of it
    // above. A drop on its own place then ends with the ware simply back where it was.
    this.letGo();
    if (to === place || !Vmgr.isTop(this)) return;
    if (!to) this.ask(() => this.takeOff(place));
    else if (this.slotOf(to).isAct) this.ask(() => this.swap(place, to));
    else Toast.popTip(Lang.MAGIC_UNLOCKED);
  }

  /** The first place that one of the four corners of the ware at the finger lies in; 0 for none. */
  private placeUnder({ x, y }: Point): number {
    // Testing corners is enough because both squares have the same side: if they overlap, a corner
    // of one lies in the other. A ware that touches two places counts for the lower number, so one
    // dragged from place 1 towards 2 changes nothing while it still touches 1.
    const corners = [0, SIDE].flatMap((right) => [0, SIDE].map((down) => ({ x: x + right, y: y + down })));
    return this.items.findIndex((_, i) => corners.some((corner) => isIn(this.cornerOf(i + 1), corner))) + 1;
  }

  /** All stand at their places again. */
  private letGo() {
    // The timer is removed first, even when no drag has begun, as a plain tap has it running too.
    // Calling this without a hold does no harm.
    TimerMgr.ins().remove(this.touchedLong, this);
    const { hold } = this;
    this.hold = null;
    if (!hold?.isDragged) return;
    const { copy } = this.ui;
    copy.visible = false;
    copy.data = null;
    for (const item of this.items) {
      item.setChange(false);
      // Hands the item a new object with the same content, so that it draws the slot again over
      // the empty look from `setNull`.
      item.data = { ...item.data };
    }
  }
}
