/*
 * Launches a list of words one at a time from a queue, each in an `EleBulletChat` from the pool,
 * and lets a tween carry it until it goes back there. One repeating timer calls `release`; the
 * launch that empties the queue starts a second timer for `replay`, which begins the list again or
 * calls `ended`. `_msgsList` holds what repeats, `_msgsQuene` what still waits in this round.
 * `showMsgs` must come first, since it starts the launching, and `closeAll` stops it.
 */
import { clamp, frames, Group, random, Tween } from '../../engine';
import { TimerMgr } from '../../framework/event/TimerMgr';
import { StageUtils } from '../../framework/view/StageUtils';
import { BulletChatHelp } from './BulletChatHelp';
import type { Bullet, BulletRange, BulletStyle } from './BulletStyle';
import { EleBulletChat } from './EleBulletChat';

/** Over all windows, and below what says that something loads. */
const DEPTH = 1000;
const EDGE = 200;
/** Half a line stays free at both ends. */
const HALF = 24;
const POPS_UP = 1;
const BELOW_MIDDLE = 160;
const RISES = 50;

/** One kind of words that fly over everything else. */
export class BulletChat {
  private _msgsList: Bullet[] = [];
  private _msgsQuene: Bullet[] = [];
  private style: BulletStyle = BulletChatHelp.getDefaultStyle();
  private range: BulletRange;
  private interval = 0;
  private ended: (() => void) | null = null;
  private readonly outer = new Group();
  private readonly layer = new Group();

  constructor(private readonly kind: number) {
    const { uiRootHeight } = StageUtils.ins(), { outer, layer } = this;
    this.range = { topY: EDGE, bottomY: uiRootHeight - EDGE };
    const whole = { percentWidth: 100, percentHeight: 100, touchable: false, childrenTouchable: false };
    for (const group of [outer, layer]) Object.assign(group, whole);
    layer.name = `bulletInsType${kind}`;
    outer.add(layer);
    StageUtils.addOver(outer, DEPTH);
    // Lets `BulletChatHelp.closeAll` reach this layer too.
    BulletChatHelp.layers.add(this);
  }

  switch(on: boolean): void {
    // Hides only: timers and tweens run on, so words go on unseen.
    this.layer.visible = on;
  }

  setStyle(style: BulletStyle): void {
    this.style = style;
  }

  /** Lets them fly one after the other, and again from the beginning unless `ended` is to know of the end. */
  showMsgs(list: readonly Bullet[], ended?: (() => void) | null, style?: BulletStyle, range?: BulletRange, interval?: number): void {
    this.ended = ended ?? null;
    if (style) this.style = style;
    if (range) this.range = range;
    this._msgsList = [...list];
    this._msgsQuene = [...list];
    this.interval = interval ?? this.style.internal;
    // A `replay` still pending from an earlier list would otherwise restart this one halfway.
    this.clearTimers();
    TimerMgr.ins().doTimer(this.interval, 0, this.release, this);
    this.release();
  }

  /** Adds one, at the end or in front of all that wait; `keep` has it come again with the others. */
  insertOneMsg(record: Bullet, first = true, keep = true): void {
    if (keep) this._msgsList.push(record);
    if (first) this._msgsQuene.unshift(record);
    else this._msgsQuene.push(record);
    // The queue was empty, so a pending `replay` could refill it before this record is launched;
    // `release` sets the timer anew when it takes the record.
    if (this._msgsQuene.length === 1) TimerMgr.ins().remove(this.replay, this);
  }

  closeAll(): void {
    this.clearTimers();
    // Backwards, since each removal shortens the layer.
    for (let i = this.layer.count - 1; i >= 0; i--) EleBulletChat.removeEle(this.layer.at(i) as EleBulletChat);
  }

  clearTimers(): void {
    TimerMgr.ins().remove(this.release, this);
    TimerMgr.ins().remove(this.replay, this);
  }

  private release() {
    const record = this._msgsQuene.shift();
    if (!record) return;
    if (!this._msgsQuene.length) TimerMgr.ins().delayTimer(this.style.restartDuration, this.replay, this);
    const bullet = EleBulletChat.getEle(this.style, this.kind);
    bullet.setParams(record);
    // Placed before it joins the layer, or `findHeight` would count the bullet itself at its old
    // place.
    Object.assign(bullet, { x: StageUtils.ins().uiRootWidth, y: this.findHeight() });
    this.layer.add(bullet);
    // Within that frame `closeAll` may have given the bullet back, which clears `oneMsg`; then it
    // must not move.
    frames.nextFrame(() => bullet.oneMsg === record && this.move(bullet, record));
  }

  private replay() {
    if (this.ended) this.ended();
    else this.showMsgs(this._msgsList, null, this.style, this.range, this.interval);
  }

  /** Anywhere, or in the lane with the fewest. */
  private findHeight(): number {
    const { topY, bottomY, wayCnt = 0, randomInWay = false } = this.range, top = topY + HALF, room = bottomY - HALF - top;
    if (!wayCnt) return top + random.next() * room;
    const lane = room / wayCnt, counts = Array.from({ length: wayCnt }, () => 0);
    for (let i = 0; i < this.layer.count; i++) {
      // From 200 to 600 with 3 lanes, `top` is 224 and a lane 117.3 high, so y 282.7 gives
      // ceil(0.5) - 1 = lane 0.
      const no = Math.ceil((this.layer.at(i)!.y - top) / lane) - 1;
      // Words placed under another range can lie outside these lanes and are not counted.
      if (no >= 0 && no < wayCnt) counts[no]!++;
    }
    // Among equally empty lanes chance decides.
    const fewest = Math.min(...counts), free = [...counts.keys()].filter((no) => counts[no] === fewest);
    return top + lane * (random.pick(free)! + (randomInWay ? random.next() : 0.5));
  }

  private move(bullet: EleBulletChat, { move_type }: Bullet) {
    const done = () => EleBulletChat.removeEle(bullet);
    if (move_type !== POPS_UP) return void Tween.of(bullet).to({ x: -bullet.width }, this.timeOf(bullet.width)).call(done);
    const { uiRootWidth, uiRootHeight } = StageUtils.ins(), { lab } = bullet.ui, y = uiRootHeight / 2 + BELOW_MIDDLE;
    lab.font = { ...Object(lab.font), edge: 1, edgeColour: 0 };
    // Anchored in its middle, it grows from there; `removeEle` resets the anchors for the next
    // use.
    Object.assign(bullet, { anchorX: bullet.width / 2, anchorY: bullet.height / 2, x: uiRootWidth / 2, y, scale: 0.2 });
    Tween.of(bullet).to({ scale: 1.2 }, 120).wait(30).to({ scale: 1 }, 310).wait(1500).to({ scale: 1 }, 180)
      .to({ alpha: 0.1, y: y - RISES }, 520).call(done);
  }

  /** The wider, the longer. */
  private timeOf(width: number): number {
    const { MaxWidth: max, MinWidth: min } = this.style, span = max.width - min.width;
    // Equal widths would mean a division by zero below.
    if (!span) return max.costTime;
    // In the default style a width of 240 gives 9000 - 3000 * 160 / 320 = 7500 ms.
    return max.costTime + ((min.costTime - max.costTime) * (max.width - clamp(width, min.width, max.width))) / span;
  }
}
