/*
 * Adds a skip box to the line-up window and turns the fight button into an unseen battle when the
 * box is ticked. The setting lives in SkyCrackModel, and the box mirrors it whenever the model
 * reports a change. The skipped fight passes through SkyCrackCtrl, which holds it while this
 * window closes.
 */
import { ArrayView } from '../../hero/formation/ArrayView';
import { Lang } from '../../framework/config/Lang';
import { onSetback } from '../../framework/net/setback';
import { InkCheck } from '../../ui/kit/InkCheck';
import { SkyCrackCtrl, type SkyCrackPlace } from './SkyCrackCtrl';
import { SkyCrackModel } from './SkyCrackModel';

const BOSS = 2;

/** The line-up for the sky crack, where heroes are stronger than elsewhere. What has become easy can be fought unseen. */
export class SkyCrackArrayView extends ArrayView {
  private readonly chkSkip = new InkCheck();

  override initUI(): void {
    super.initUI();
    const { chkSkip } = this, model = SkyCrackModel.ins();
    this.ui.down.add(Object.assign(chkSkip, { right: 88, bottom: 48, label: Lang.CRACK_SKIP }));
    this.addTouchEvent(chkSkip, () => SkyCrackCtrl.ins().sendSetSkip(chkSkip.selected));
    const showSkip = () => (chkSkip.selected = model.is_skip);
    this.refreshOn(showSkip, model.postSetSkip, model.postMapInfo);
    onSetback(showSkip, this);
  }

  override open(...args: Parameters<ArrayView['open']>): void {
    super.open(...args);
    const model = SkyCrackModel.ins(), [kind] = this.goal ?? [];
    // A boss needs his own layer cleared too: with three layers cleared, the boss of layer 4 shows
    // no box.
    this.chkSkip.visible = model.canSkip() && (kind !== BOSS || model.validateBossSkip);
  }

  override getScore(): number {
    return SkyCrackModel.ins().getArrayScore(this._displayData, this._curArray, this.displayHero[this.getAssistId() ?? 0]);
  }

  private get goal() {
    return this._displayData.param as SkyCrackPlace | undefined;
  }

  override dealFight(): void {
    const { chkSkip, goal: param } = this, ctrl = SkyCrackCtrl.ins();
    // A hidden box may still be selected, so visibility is tested as well.
    if (!chkSkip.visible || !chkSkip.selected || !param) return super.dealFight();
    const owarlist = this._curArray.map(({ id: hero_id, pos }) => ({ hero_id, pos }));
    // The line-up is handed over before the window closes; the second call then sends what was
    // kept.
    ctrl.testSkip(false, { owarlist, assist_id: this.getAssistId(), param });
    this.closeSelf();
    ctrl.testSkip(true);
  }
}
