import { Tween, type Visual } from '../../engine';
import type { BaseUIEntity } from '../../framework/anim/BaseUIEntity';
import { createDB } from '../../framework/anim/createDB';
import { Lang } from '../../framework/config/Lang';
import { TimerMgr } from '../../framework/event/TimerMgr';
import { BaseView } from '../../framework/view/BaseView';
import { windowOf } from '../../framework/view/windowOf';
import { CommonRewardSkin } from './CommonRewardSkin';

const FRAME = 1000 / 60;

/** The title over rewards and battle results, the part `comRewardView`: it falls in, and the window follows it. */
export class ComRewardBg extends BaseView<typeof CommonRewardSkin> {
  static override skin: object = CommonRewardSkin;

  /** Do animations play around the title? */
  showTitleDb = true;
  ani_1: BaseUIEntity | null = null;
  ani_2: BaseUIEntity | null = null;
  ani_3: BaseUIEntity | null = null;

  /** Brings it in; `done` is called when the window is there too. */
  playZoom(done?: () => void, owner?: object): void {
    const { grpTitle, grpBg, imgLeft, imgRight } = this.ui;
    const title = Tween.of(grpTitle);
    if (this.isGrey) title.set({ scale: 1.2 }).to({ scale: 1, alpha: 1 }, 7 * FRAME);
    else title.set({ scale: 3 }).to({ scale: 0.8, alpha: 1 }, 7 * FRAME).to({ scale: 1 }, 8 * FRAME);
    Tween.of(imgLeft).set({ x: 77 }).wait(5 * FRAME).to({ x: 62, alpha: 1 }, 20 * FRAME);
    Tween.of(imgRight).set({ x: 337 }).wait(5 * FRAME).to({ x: 352, alpha: 1 }, 20 * FRAME);
    for (const part of [grpBg, this.container]) {
      const come = part && Tween.of(part).set({ alpha: 0 }).wait(4 * FRAME).to({ alpha: 1 }, 16 * FRAME);
      come?.call(() => part !== grpBg && done?.call(owner));
    }
  }

  /** Adds the animations, each only once. */
  addDB(): void {
    if (this.showTitleDb) TimerMgr.ins().delayTimer(3 * FRAME, this.makeAnimations, this);
  }

  /** The look of a defeat, which has animations of its own. */
  setGray(on: boolean): void {
    if (on !== this.isGrey) {
      for (const ani of [this.ani_1, this.ani_2, this.ani_3]) ani?.release();
      this.ani_1 = this.ani_2 = this.ani_3 = null;
    }
    this.state = on ? 's_gray' : 's_light';
  }

  setFightResultTitle(victory: boolean): void {
    this.ui.imgTitle.source = `img_js_jiesuan_${victory ? 'tiaozhancehngon' : 'tiaozhanshibai'}_ysz_png`;
  }

  setBgVis(on: boolean): void {
    this.ui.grpBg.visible = on;
  }

  hideTipsImg(): void {
    this.ui.imgTipsClose.removeSelf();
  }

  protected override built(): void {
    this.ui.imgTipsClose.text = Lang.CLOSE_EMPTY_TIPS;
  }

  protected override enteredStage(): void {
    super.enteredStage();
    const { grpTitle, grpBg, imgLeft, imgRight } = this.ui;
    for (const part of [grpTitle, grpBg, imgLeft, imgRight, this.container]) if (part) part.alpha = 0;
  }

  private get isGrey(): boolean {
    return this.state === 's_gray';
  }

  /** What the window around it moves in. */
  private get container(): Visual | null {
    return windowOf(this)?.part('twContainer') ?? null;
  }

  private makeAnimations() {
    const { grpTitle } = this.ui;
    // dragon/ui/jiesuan{chenggong,shibai}_{chuxian,xunhuan,fuhaoxunhuan}
    const name = `jiesuan${this.isGrey ? 'shibai' : 'chenggong'}`;
    const make = (part: string, y: number, index: number, loopTime = 0) =>
      createDB({ dbName: `${name}_${part}`, loopTime, invisibleClean: false }, 207, y, grpTitle, 1, 1, index);
    if (!this.ani_1) {
      this.ani_1 = make('chuxian', 118, 1, 1);
      this.ani_1.removeAfterPlayOnce = true;
    }
    this.ani_2 ??= make('xunhuan', 110, 0);
    if (this.ani_3) return;
    this.ani_3 = make('fuhaoxunhuan', 132, 0);
    Tween.of(this.ani_3).wait(2 * FRAME).to({ y: 92 }, 18 * FRAME);
  }
}
