import { Lang } from '../../framework/config/Lang';
import { feature } from '../../framework/event/features';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { StringUtils } from '../../framework/util/StringUtils';
import { Vclose } from '../../framework/view/ViewMgr';
import type { ConfirmOptions } from '../../ui/dialog/ConfirmOptions';
import { ConfirmWin } from '../../ui/dialog/ConfirmWin';
import { FightCtrl } from '../flow/FightCtrl';
import type { BaseEntity } from '../sim/entity/BaseEntity';
import { WON } from '../sim/fightTypes';
import { FightView } from './FightView';

/** The attempt does not count: the player fights again. */
const AGAIN = 4;

/** A battle for damage. Who has not won may keep what he has reached, or fight again without losing the attempt. */
export class DamageChallenge extends FightView {
  /** What asks whether the attempt shall count. */
  static readonly question: typeof ConfirmWin = ConfirmWin;
  /** What the other side has lost so far. */
  hurt = 0;
  private _bossInitHP = 0;
  private question: ConfirmOptions | undefined;

  protected override setFightData(): void {
    super.setFightData();
    this._bossInitHP = this.lifeOfBosses();
  }

  /** Twins share one life. */
  private lifeOfBosses(): number {
    const side = this.battle.entityMgr.getOneSide(true), lives = new Set(side.map(({ info }) => info._com));
    return [...lives].reduce((sum, { _curHp }) => sum + Math.max(0, _curHp), 0);
  }

  updateHurt(): number {
    return (this.hurt = this._bossInitHP - this.lifeOfBosses());
  }

  override onHPChange(entity: BaseEntity, hp: number, shield: number): void {
    super.onHPChange(entity, hp, shield);
    if (entity.info._isMonster) this._UILayer.onDamageChange(this.updateHurt());
  }

  override onFightEnd(result: number): void {
    // Whoever has skipped it has not seen it grow.
    this.updateHurt();
    if (result === WON) return this.requestResult(WON);
    if (!this.isClosed) this.showSaveConfirm();
  }

  /** What the question says besides. */
  protected get saveTip(): string | undefined {
    return undefined;
  }

  private get asking() {
    return (this.constructor as typeof DamageChallenge).question;
  }

  private showSaveConfirm() {
    this.question = {
      content: StringUtils.format(Lang.DREAMLAND_TXT_FIGHT_CONFIRM, CommonUtils.transNum(this.hurt)),
      txtRedTips: this.saveTip,
      btnLabels: [Lang.FIGHT_AGAIN, Lang.SAVE],
      canTouch: false,
      noRectClose: true,
      isShowCloseBtn: true,
      cbFun: (button) => {
        this.question = undefined;
        this.requestResult(button ? this.battle.result : AGAIN);
      },
    };
    this.asking.show(this.question);
  }

  protected override onFightResult(): void {
    if (this.fightResult?.result !== AGAIN) return super.onFightResult();
    Vclose(this, true);
    if (!feature('MapAdventureModel')?.isInBattle) FightCtrl.ins().restartFight(this.getFightType());
  }

  protected override outcome() {
    return { ...super.outcome(), extData: { damage: this.hurt } };
  }

  override close(...args: unknown[]): void {
    if (this.question) this.asking.withdraw(this.question);
    this.question = undefined;
    super.close(...args);
  }
}
