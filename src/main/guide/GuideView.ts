import type { GuideStepData } from '../../../build/types/tables';
import type { Parts, Visual } from '../../engine';
import { Vmgr } from '../../framework/view/ViewMgr';
import { GuideCtrl } from './GuideCtrl';
import { GuideModel } from './GuideModel';
import { PointingView, pointingParts } from './PointingView';

/** Four of them leave the place free that may be tapped. */
const dark = { is: 'Plate', colour: 0x0d0a1c, alpha: 0.62, touchable: true } as const;
/** Windows need a moment to arrive; then the player is let go until there is something to point at. */
const GRACE = 1000;
const HOST = 1;
/** What the player has just won stays to be seen. */
const VEIL = 0.3;

const skin = {
  darkUp: dark,
  darkLeft: dark,
  darkRight: dark,
  darkDown: dark,
  ...pointingParts,
  btnJump: { is: 'InkButton', right: 20, midY: -450, width: 150, height: 64, label: '跳过引导', visible: false },
} satisfies Parts;

/** A lesson: nothing can be tapped but what it points at. */
export class GuideView extends PointingView<typeof skin> {
  static override skin: object = skin;

  override open(step: GuideStepData): void {
    const model = GuideModel.ins(), isNew = !this.stage;
    super.visible = true;
    super.open(step);
    if (!this.target) this.cover(0, 0, 0, 0);
    this.showJump();
    if (!isNew) return;
    model.onEv('SHOWSKIPBTN', this.showJump, this);
    this.addTouchEvent(this.ui.btnJump, () => GuideCtrl.ins().overGuideAndNext(model.currentId!));
  }

  /** Who hides it wants it to rest until it is opened again. */
  override get visible(): boolean {
    return super.visible;
  }
  override set visible(on: boolean) {
    super.visible = on;
    if (!on) this.rest();
  }

  protected get key(): string {
    const { currentId, currentIndex } = GuideModel.ins();
    return `${currentId} ${currentIndex}`;
  }

  protected followed(): void {
    GuideCtrl.ins().next();
  }

  protected override placed(): void {
    const { x, y, width, height } = this.hole;
    super.visible = true;
    this.cover(x, y, width, height);
  }

  protected waits(ms: number): void {
    // What lies over the bars may be the player's own affair.
    super.visible = ms < GRACE && (!!this.step?.openView || Vmgr.getTop()?.openLevel === HOST);
  }

  /** Who needs long may leave the lesson out. */
  private showJump() {
    this.ui.btnJump.visible = GuideModel.ins().maySkip;
  }

  private cover(x: number, y: number, width: number, height: number) {
    const { darkUp, darkLeft, darkRight, darkDown } = this.ui, far = this.width, low = this.height;
    lay(darkUp, 0, 0, far, y);
    lay(darkLeft, 0, y, x, height);
    lay(darkRight, x + width, y, far - x - width, height);
    lay(darkDown, 0, y + height, far, low - y - height);
    // What is not there yet is no reason to darken the screen.
    const alpha = this.step?.special ? VEIL : dark.alpha;
    for (const part of [darkUp, darkLeft, darkRight, darkDown]) part.alpha = width ? alpha : 0;
  }
}

const lay = (part: Visual, x: number, y: number, width: number, height: number) => Object.assign(part, { x, y, width, height });
