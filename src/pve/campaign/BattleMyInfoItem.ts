/*
 * Moves the player's marker over the chapter's map. The view itself travels from point to point,
 * while the pin group inside it hops, bounces and breathes through its offset and scale, so both
 * can run at once. The swords have tweens of their own, which isPlayBattleMc stops and resets.
 */
import { type Parts, type Point, Tween } from '../../engine';
import { BaseView } from '../../framework/view/BaseView';

/** Stage units that he walks in a second. */
const PACE = 260;
const HOP = 26;

/**
 * The pin's anchor is the middle of its lower edge, so squashing and stretching leave its foot
 * where it stands.
 */
const skin = {
  self: { is: 'Self', width: 88, height: 112 },
  grpPin: {
    is: 'Group', width: 88, height: 112, anchorX: 44, anchorY: 112, x: 44, y: 112, parts: {
      imgPin: { is: 'Picture', width: 88, height: 112, source: 'campaign_pin_png' },
      comHead: { is: 'BaseHeadCom', x: 20, y: 20, width: 48, height: 48 },
    },
  },
  imgFight: { is: 'Picture', x: 44, y: -22, width: 72, height: 72, anchorX: 36, anchorY: 36, source: 'campaign_swords_png', visible: false },
} satisfies Parts;

/** The player on the chapter's map. */
export class BattleMyInfoItem extends BaseView<typeof skin> {
  static override skin: object = skin;

  setMyHead(photo: number | string): void {
    this.ui.comHead.refreshHead(photo);
  }

  stopAllActions(): void {
    const { grpPin } = this.ui;
    Tween.stop(this);
    Tween.stop(grpPin);
    // A stopped tween leaves the pin wherever it was, perhaps in mid-hop, so its rest position is
    // set by hand.
    Object.assign(grpPin, { scaleX: 1, scaleY: 1, offsetY: 0 });
  }

  /** Walks from one point to the other in short hops. */
  runMoveAction(from: Point, to: Point, done: () => void): void {
    // A way of 520 units takes 2000 ms; anything shorter than 130 units still takes half a second.
    const way = Math.hypot(to.x - from.x, to.y - from.y), ms = Math.max(500, (way / PACE) * 1000);
    // One hop lasts about 260 ms, and there are at least two. 2000 ms give 8 hops of 250 ms, each
    // half up and half down, so the last one lands as the walk ends.
    const steps = Math.max(2, Math.round(ms / 260)), { grpPin } = this.ui;
    Tween.of(this).set({ x: from.x, y: from.y }).wait(300).to({ x: to.x, y: to.y }, ms, 'sineInOut').call(done);
    // The same wait as above keeps the hops in time with the walk.
    const hops = Tween.of(grpPin).wait(300);
    for (let i = 0; i < steps; i++) hops.to({ offsetY: -14 }, ms / steps / 2, 'sineOut').to({ offsetY: 0 }, ms / steps / 2, 'sineIn');
  }

  /** Lands with a bounce, and then breathes. */
  runJumpAction(): void {
    const { grpPin } = this.ui;
    Tween.stop(grpPin);
    Tween.of(grpPin)
      .to({ offsetY: -HOP, scaleX: 0.94, scaleY: 1.06 }, 160, 'sineOut').to({ offsetY: 0, scaleX: 1.08, scaleY: 0.9 }, 140, 'sineIn')
      .to({ scaleX: 1, scaleY: 1 }, 160, 'sineOut').call(() => this.breathe());
  }

  /** Swords over his head say that a fight waits; `arrived` lets them clash. */
  startBattleMc(arrived: boolean): void {
    const { imgFight } = this.ui;
    // This has to come first: it stops the swords' tweens and would undo those started below.
    this.isPlayBattleMc(true);
    if (arrived) Tween.of(imgFight).set({ scale: 2.2, alpha: 0 }).to({ scale: 0.9, alpha: 1 }, 220, 'sineIn').to({ scale: 1 }, 120, 'sineOut');
    // The loop turns the swords while the clash changes scale and alpha. Its first wait of 1600 ms
    // also outlasts the clash, which takes 340 ms.
    Tween.of(imgFight, { loop: true }).wait(1600).to({ rotation: -12 }, 90).to({ rotation: 12 }, 120).to({ rotation: 0 }, 90);
  }

  isPlayBattleMc(on: boolean): void {
    const { imgFight } = this.ui;
    Tween.stop(imgFight);
    Object.assign(imgFight, { visible: on, rotation: 0, scale: 1, alpha: 1 });
  }

  protected override leftStage(): void {
    super.leftStage();
    this.stopAllActions();
  }

  private breathe() {
    Tween.of(this.ui.grpPin, { loop: true }).to({ offsetY: -7 }, 800, 'sineInOut').to({ offsetY: 0 }, 800, 'sineInOut');
  }
}
