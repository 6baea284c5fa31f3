import type { GuideStepData } from '../../../build/types/tables';
import type { Parts, Visual } from '../../engine';
import { Vclose } from '../../framework/view/ViewMgr';
import { isWithinReach } from './findPart';
import { GuideCtrl } from './GuideCtrl';
import { GuideModel } from './GuideModel';
import { PointingView, pointingParts } from './PointingView';

/** A hint about something that the player does not come to goes. */
const PATIENCE = 20000;
/** So often it looks whether something lies over what it points at. */
const PACE = 200;

const skin = { ...pointingParts, imgRing: { ...pointingParts.imgRing, source: 'kit/hint-ring' } } satisfies Parts;

/** A hint: the player may follow it, or do something else. */
export class GuideView1 extends PointingView<typeof skin> {
  static override skin: object = skin;
  /** The step that waits until another one has been seen. */
  delayView: GuideStepData | undefined;
  private report = false;
  private unchecked = 0;

  /** `report`: the server hears of it when the last step is done. */
  override open(step: GuideStepData, report = false, _isKept = false): void {
    this.report = report;
    super.open(step);
  }

  protected get key(): string {
    const { currentUId, currentUIndex } = GuideModel.ins();
    return `${currentUId} ${currentUIndex}`;
  }

  protected followed(): void {
    GuideCtrl.ins().unForceNext(this.report);
  }

  protected waits(ms: number): void {
    if (ms > PATIENCE) Vclose(this);
  }

  /** Nobody tells a hint that a window has opened. */
  protected override isCovered(target: Visual, ms: number): boolean {
    this.unchecked += ms;
    if (this.unchecked < PACE) return false;
    this.unchecked = 0;
    return !isWithinReach(target);
  }

  protected override tappedBeside(): void {
    Vclose(this);
  }
}
