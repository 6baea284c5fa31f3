/*
 * Shows how a tower battle ended and, after a win with a floor above, can count down to the next
 * battle. doInitUI decides whether there is a countdown, and addNextTimeLab starts it, either at
 * once or along with the result effect. Running out of time takes the same path as the continue
 * button, onFightContinue. That path notes in goesOn whether the fight window is kept, which close
 * reads afterwards.
 */
import { Label } from '../../../engine';
import { Lang } from '../../../framework/config/Lang';
import { call, feature } from '../../../framework/event/features';
import { TimerMgr } from '../../../framework/event/TimerMgr';
import { DisplayUtils } from '../../../framework/util/DisplayUtils';
import { StringUtils } from '../../../framework/util/StringUtils';
import { onPicture } from '../../../ui/kit/look';
import type { FightView } from '../../../battle/view/FightView';
import { BaseFightResult } from '../../../battle/result/BaseFightResult';
import { SECOND } from '../../../framework/util/milliseconds';
import { hasNextFloor, nextFloor } from './nextFloor';

const COUNT = 10;
/** Where others say when they close. */
const LABEL = { midX: 0, y: 1240, size: 22 };

/** The result of a battle for a floor of a tower: the next one begins by itself, in the same window. */
export class ToweFightResultView extends BaseFightResult {
  /** The seconds until then. */
  nextTimeCount = COUNT;
  /** Does it begin by itself? */
  addNextTime = false;
  private label: Label | null = null;
  /** Does a chain of floors go on? */
  private goesOn = false;

  override open(view: FightView): void {
    // A reopened window still holds the values of the last battle. They are reset before
    // super.open, so nothing set during the opening is wiped.
    Object.assign(this, { nextTimeCount: COUNT, addNextTime: false, goesOn: false });
    this.label?.removeSelf();
    this.label = null;
    this.ui.resultViewLabel.visible = true;
    super.open(view);
  }

  protected override doInitUI(): void {
    // Set ahead of super.doInitUI, so the base class finds it ready.
    this.cutOutFightOnStrengBtn = !this.isWin;
    super.doInitUI();
    const { isWin, fightResult, ui: { btnAgain } } = this, isCutOut = !!this._fightView?.isCutOut;
    if (!isWin) {
      DisplayUtils.setVisibleAndLayout(btnAgain, false);
      if (isCutOut) this.showBackViewBtn();
    } else if (hasNextFloor(fightResult)) {
      this.showFightContinueBtn();
      // Only a plain true counts; any other answer leaves the floor to the button.
      this.addNextTime = call('TowerHelper.checkShowAutoNextTime', fightResult!['towerKind'], fightResult!['towerLv']) === true;
    }
    // Behind other screens the countdown begins here without waiting for playEffect.
    if (isCutOut) this.addNextTimeLab();
  }

  protected override playEffect(): void {
    super.playEffect();
    this.addNextTimeLab();
  }

  addNextTimeLab(): void {
    // Both doInitUI and playEffect may come here. The label doubles as the sign that the countdown
    // runs, which prevents a second timer.
    if (!this.addNextTime || this.label) return;
    this.ui.resultViewLabel.visible = false;
    this.label = this.ui.down.add(Object.assign(new Label(), onPicture.good, LABEL));
    // Shows the full count right away, since zero elapsed time takes nothing off.
    this.nextTimeFun(0);
    TimerMgr.ins().doTimer(SECOND, 0, this.nextTimeFun, this);
  }

  nextTimeFun(elapsed: number): void {
    // The elapsed milliseconds are rounded to seconds, so a late tick of 2100 takes off 2. With
    // regular ticks 10 falls to 0 after ten seconds, 0 is still shown, and the eleventh tick goes
    // on.
    this.nextTimeCount -= Math.round(elapsed / SECOND);
    if (this.nextTimeCount >= 0) {
      this.label!.text = StringUtils.format(Lang.TOWER_AUTO_NEXT_LAYER, this.nextTimeCount);
      return;
    }
    TimerMgr.ins().remove(this.nextTimeFun, this);
    if (this.checkIsDV()) this.onFightContinue();
  }

  protected override onFightContinue(): void {
    const { stays, go } = nextFloor(this.fightType, this.fightResult);
    // Both flags must stand before closeSelf: close looks at goesOn to hold back the news of an
    // opened tower. The next floor starts last, once this window has been told to close.
    this.closeFight = !stays;
    this.goesOn = stays;
    this.closeSelf();
    go();
  }

  protected override onBackView(): void {
    this.closeSelf();
    // The selected tower is requested anew for the player who returns to it.
    call('TowerCtrl.requestChooseTower', call('TowerModel.getSelectKind'));
  }

  override close(...args: unknown[]): void {
    super.close(...args);
    call('TowerCtrl.towerFightOverCB');
    // A tower that has opened meanwhile waits until the player stops.
    if (!this.goesOn && feature('TowerModel')?.subTowerActivate) call('TowerCtrl.subTowerOpen');
  }
}
