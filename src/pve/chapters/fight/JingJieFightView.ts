/*
 * Runs the battle window for one section of the star chapters. Showing a battle looks up the
 * section's rules; opening the window and each later draw judge them afresh and pass the stars to
 * the rules panel. Once there is a result, the window closes, starts the same section anew or
 * leaves the rest to the base class. A victory reaches the model when the window closes, unless it
 * closes for a new try.
 */
import { WON } from '../../../battle/sim/fightTypes';
import { Conf } from '../../../framework/config/Conf';
import { Lang } from '../../../framework/config/Lang';
import { Vclose } from '../../../framework/view/ViewMgr';
import { FightCtrl } from '../../../battle/flow/FightCtrl';
import type { Battle } from '../../../battle/sim/Battle';
import type { StartRecord } from '../../../battle/sim/data/StartRecord';
import { FightView } from '../../../battle/view/FightView';
import { Toast } from '../../../ui/toast/Toast';
import { JingJieFightUIView } from './JingJieFightUIView';
import { JingJieTBFightRulesCom } from '../JingJieTBFightRulesCom';
import { JingJieTBHelp, STAR_FIGHT } from '../JingJieTBHelp';
import { JingJieTBModel } from '../JingJieTBModel';
import { RatedHeroes, secondsIn } from '../RatedHeroes';

const AGAIN = 4;

/** A battle for a section of the star chapters: its rules are judged while it runs. The next section goes on in its place. */
export class JingJieFightView extends FightView {
  static override readonly fightType = STAR_FIGHT;
  static override readonly result = 'JingJieFightResultWin';
  static override readonly floatPanel = 'JingJieFightResultFloatPanel';
  private readonly heroes = new RatedHeroes();
  private rules!: JingJieTBFightRulesCom;
  /** The rules of the section. */
  private rids: readonly number[] | undefined;

  get model(): JingJieTBModel {
    return JingJieTBModel.ins();
  }

  /**
   * The panel stays hidden until onCalBattleStars has rules to judge.
   */
  protected override setFightUI() {
    const { y } = JingJieTBHelp.baseCnf.FightViewPos;
    this.rules = this._uiContainer.add(Object.assign(new JingJieTBFightRulesCom(), { midX: 0, y, visible: false }));
    return new JingJieFightUIView(this);
  }

  override show(battle: Battle): void {
    const [chapter, section] = this.fightParams;
    // Set before the base class shows the battle, so that a draw during that call judges the new
    // section and not the last one. A section missing from the table gives undefined, and then
    // nothing is judged.
    this.rids = Conf.JingjieFightSectionCnf[chapter]?.[section]?.Stars;
    super.show(battle);
  }

  override open(...args: readonly unknown[]): void {
    super.open(...args);
    this.onCalBattleStars();
  }

  protected override draw(ms: number): void {
    super.draw(ms);
    this.onCalBattleStars();
  }

  private onCalBattleStars() {
    const { battle, model, rules, rids } = this;
    if (!rids) return;
    const { stars } = model.ruleHelper.CalBattleStars(rids, this.heroes.of(battle), secondsIn(battle));
    rules.visible = true;
    rules.updateView(rids, stars, !battle.entityMgr.getOneSide(true).length);
  }

  protected override onFightResult(): void {
    const { fightResult } = this;
    if (!fightResult?.['jingjieResult']) return Vclose(this);
    if (fightResult.result !== AGAIN) return super.onFightResult();
    // Read before the window closes, so that the restart doesn't depend on what a closed window
    // still holds.
    const params = this.fightParams;
    Vclose(this, true);
    FightCtrl.ins().restartFight(STAR_FIGHT, params);
  }

  protected override outcome() {
    return { ...super.outcome(), extData: this.fightParams };
  }

  override nextFight4CutOut(start: StartRecord | undefined, type: number): void {
    const { chapter, section } = this.model;
    if (start && type === STAR_FIGHT) {
      // Chapter and section come from the model, where fightOn stores the section to come, and not
      // from this window's own parameters.
      FightCtrl.ins().setParams(type, [chapter, section]);
      Toast.popTip(Lang.CHAPTER_NEXT_FIGHT_TIPS);
    }
    super.nextFight4CutOut(start, type);
  }

  /** Whoever begins anew has not won. */
  override close(isAgain?: unknown): void {
    // Kept in a local first, so that it doesn't matter whether closing clears the field.
    const { fightResult } = this;
    super.close(isAgain);
    if (!isAgain && fightResult?.result === WON) this.model.postBattleFinish(fightResult);
  }
}
