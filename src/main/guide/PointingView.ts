import type { GuideStepData } from '../../../build/types/tables';
import { clamp, type Fits, frames, type Parts, type Point, stage, type Touch, Tween, type Visual } from '../../engine';
import { SoundMgr } from '../../framework/sound/SoundMgr';
import { Log } from '../../framework/util/Log';
import { BaseEuiView } from '../../framework/view/BaseEuiView';
import { layers } from '../../framework/view/layers';
import { bringIntoSight, findPart, findWindow, isWithinReach } from './findPart';

/** Around what it points at. */
const ROOM = 8;
/** The words keep away from the edges, and from the hand. */
const EDGE = 20;
const HAND = 130;
/** The finger leaves the words of a button to be read: so far from its middle, as a share of its size. */
const BESIDE = 0.3;
const BELOW = 0.25;
/** So often it looks for a part that is not there, and so long its window may be open until it is said to be missing. */
const PACE = 100;
const MISSING = 10000;

export const pointingParts = {
  imgRing: { is: 'Picture', source: 'kit/guide-ring', touchable: false, visible: false },
  dialog: { is: 'GuideDialogPane1', midX: 0, visible: false },
  imgHand: { is: 'Picture', source: 'kit/guide-hand', width: 124, height: 138, anchorX: 20, anchorY: 10, touchable: false, visible: false },
} satisfies Parts;

/** Points at a part of another window with a ring, a hand and some words, and knows when the player has tapped it. */
export abstract class PointingView<S extends Fits<S> = any> extends BaseEuiView<S> {
  protected step: GuideStepData | undefined;
  /** What it points at; nothing while that cannot be seen. */
  protected target: Visual | null = null;
  /** For so long it has looked for it. */
  protected sought = 0;
  private untilNext = 0;
  /** For so long its window has been open without it. */
  private missed = 0;
  /** The step that was heard last: it comes back in silence. */
  private spoken = '';
  private isRunning = false;
  private readonly from: Point = { x: 0, y: 0 };
  private readonly to: Point = { x: 0, y: 0 };
  /** Where the ring lies. */
  protected readonly hole = { x: 0, y: 0, width: 0, height: 0 };

  constructor() {
    super(layers.UI_GUIDE);
    this.touchable = false;
  }

  get currStepId(): number | undefined {
    return this.step?.id;
  }

  override open(step: GuideStepData): void {
    if (!this.stage) this.addToParent();
    super.open();
    const isOther = step !== this.step;
    this.step = step;
    this.sought = this.untilNext = this.missed = 0;
    if (isOther) this.lose();
    else if (this.target && !isWithinReach(this.target)) this.lose();
    this.run();
  }

  /** Names the step that is shown now: one can come twice. */
  protected abstract get key(): string;
  /** The player has tapped what it points at, and that has led nowhere else yet. */
  protected abstract followed(): void;
  /** There is nothing to point at, for so many milliseconds already. */
  protected abstract waits(ms: number): void;
  /** It points somewhere else now. */
  protected placed(): void {}

  protected override leftStage(): void {
    super.leftStage();
    this.rest();
  }

  private run() {
    if (this.isRunning) return;
    this.isRunning = true;
    frames.every(this.follow, this);
    stage.on('tap', this.tapped, this, { early: true });
    const { imgHand } = this.parts;
    Tween.of(imgHand, { loop: true }).to({ offsetX: 14, offsetY: 16 }, 420, 'sineInOut').to({ offsetX: 0, offsetY: 0 }, 420, 'sineInOut');
  }

  /** It stays as it is, and follows nothing. */
  protected rest(): void {
    if (!this.isRunning) return;
    this.isRunning = false;
    frames.drop(this.follow, this);
    stage.off('tap', this.tapped, this);
    Tween.stop(this.parts.imgHand);
  }

  private get parts() {
    return this.ui as unknown as Record<'imgRing' | 'imgHand', Visual> & { dialog: Visual & { data: GuideStepData } };
  }

  private follow(ms: number) {
    const { target } = this;
    if (target?.stage && target.visible && !this.isCovered(target, ms)) return this.place(target);
    if (target) this.lose();
    this.sought += ms;
    this.untilNext -= ms;
    if (this.untilNext > 0) return;
    this.untilNext = PACE;
    this.seek();
    if (!this.target) this.waits(this.sought);
  }

  private seek() {
    const step = this.step!, part = findPart(step), { id, button, openView, sence } = step;
    // One that names no window may come to the part, or not.
    this.missed = !part && (openView || sence) && findWindow(step) ? this.missed + PACE : 0;
    if (part) bringIntoSight(part);
    else if (this.missed === MISSING) console.error(Log.LangLog[1071], id, button);
    if (!part || !isWithinReach(part)) return;
    this.target = part;
    this.sought = 0;
    this.place(part);
    this.show(true);
  }

  private lose() {
    this.target = null;
    this.hole.width = 0;
    this.show(false);
  }

  private show(on: boolean) {
    const { imgRing, imgHand, dialog } = this.parts, { step } = this;
    imgRing.visible = imgHand.visible = on;
    dialog.visible = on && !!step?.rookieDesc;
    if (!on || !step) return;
    dialog.data = step;
    if (step.voice && this.spoken !== this.key) SoundMgr.ins().playGuideEffect(step.voice);
    this.spoken = this.key;
  }

  /** The part may move, or be scrolled. */
  private place(part: Visual) {
    const { from, to, hole } = this;
    part.toStage(0, 0, from);
    part.toStage(part.width, part.height, to);
    this.fromStage(from.x, from.y, from);
    this.fromStage(to.x, to.y, to);
    const x = Math.round(Math.max(0, from.x - ROOM)), y = Math.round(Math.max(0, from.y - ROOM));
    const width = Math.round(Math.min(this.width, to.x + ROOM)) - x, height = Math.round(Math.min(this.height, to.y + ROOM)) - y;
    if (hole.x === x && hole.y === y && hole.width === width && hole.height === height) return;
    Object.assign(hole, { x, y, width, height });
    const { imgRing, imgHand, dialog } = this.parts;
    Object.assign(imgRing, hole);
    const midX = x + width / 2, midY = y + height / 2;
    // It comes from where there is room.
    const besideX = BESIDE * width, besideY = BELOW * height;
    const scaleX = midX + besideX + HAND > this.width ? -1 : 1, scaleY = midY + besideY + HAND > this.height ? -1 : 1;
    Object.assign(imgHand, { x: midX + scaleX * besideX, y: midY + scaleY * besideY, scaleX, scaleY });
    const above = y - dialog.height - (scaleY < 0 ? HAND / 2 : EDGE) - (this.step?.coordinate?.up ?? 0), below = y + height + HAND;
    dialog.y = above > HAND ? above : clamp(below, EDGE, this.height - dialog.height - EDGE);
    this.placed();
  }

  private tapped({ hit }: Touch) {
    const { target, key } = this;
    if (!target) return;
    if (!target.holds(hit) && !hit.holds(target)) return this.tappedBeside();
    // First the tap does what it does.
    frames.nextFrame(() => key === this.key && this.followed());
  }

  /** Does another window lie over it now? */
  protected isCovered(_target: Visual, _ms: number): boolean {
    return false;
  }

  protected tappedBeside(): void {}
}
