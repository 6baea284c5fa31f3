/*
 * Adds the event's rule to the line-up of the endless battles. Whenever the base class refreshes
 * the power of the heroes, the rule is judged again; the verdict is kept in `isMeetRule`, colours
 * the label and decides whether `checkArray` lets the fight begin. The one-key button fills the
 * line-up through the rule helper, and `request` finally hands the line-up to the fight
 * controller.
 */
import { FightCtrl } from '../../battle/flow/FightCtrl';
import { Lang } from '../../framework/config/Lang';
import { ColorUtil } from '../../framework/util/ColorUtil';
import { StringUtils } from '../../framework/util/StringUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { AssistFightModel } from '../../hero/AssistFightModel';
import { HeroModel } from '../../hero/HeroModel';
import { countsFor } from '../../pve/chapters/countsFor';
import { ArrayEndlessView } from '../../pve/endless/ArrayEndlessView';
import { EndLessCampArrayRulesCom } from '../../pve/endless/EndLessCampArrayRulesCom';
import { RuneSpiritArrayHelper } from '../../pve/runespirit/RuneSpiritArrayHelper';
import { Toast } from '../../ui/toast/Toast';
import { ExpeditionModel } from './ExpeditionModel';

const EXPEDITION = 92;
const RULES = [1];
const RULES_Y = 146;
const REST = 1200;
/** The fight button leaves room for the other one. */
const BESIDE = { width: 250, midX: -20 };

/** The line-up for an expedition: it must keep the event's rule. */
export class ExpeditionArrayView extends ArrayEndlessView {
  /**
   * Null until `initUI` has built it; a refresh that comes earlier leaves `onRulesUpdate` at once.
   */
  private rulesCom: EndLessCampArrayRulesCom | null = null;
  private isMeetRule = false;

  override initUI(): void {
    super.initUI();
    const { up, btnOnUp, fight } = this.ui;
    this.rulesCom = up.add(Object.assign(new EndLessCampArrayRulesCom(), { midX: 0, y: RULES_Y }), 0);
    btnOnUp.visible = btnOnUp.inLayout = true;
    Object.assign(fight, BESIDE);
  }

  override refreshHeroFP(): void {
    super.refreshHeroFP();
    this.onRulesUpdate();
  }

  /** Says what the rule wants, and how many of them are there. */
  onRulesUpdate(): void {
    if (!this.rulesCom) return;
    const { ruleHelper, uiData } = ExpeditionModel.ins();
    const heroes = RuneSpiritArrayHelper.parse2ruleEntity(this.displayHero, [this._curArray], this._queueAssistA);
    // Each need becomes "there/wanted": two fitting heroes where `AtLeast` is 3 give "2/3".
    const counts = ruleHelper.needsOf(RULES).map((need) => {
      const { length } = [...heroes.values()].filter((hero) => countsFor(need, hero));
      return `${length}/${need.AtLeast}`;
    });
    // `RULES` names a single rule, so the first star alone tells whether it is met.
    this.isMeetRule = ruleHelper.CalBattleStars(RULES, heroes, 0).stars[0] === 1;
    // A rule without needs has nothing to count, and the label is hidden.
    this.rulesCom.visible = counts.length > 0;
    const colour = this.isMeetRule ? ColorUtil.DARK_COMMON_GREEN : ColorUtil.DARK_COMMON_RED;
    this.rulesCom.ui.labRule.runs = TextFlow(
      `${StringUtils.format(Lang.EXPEDITION_FIGHT_COND, uiData?.camp_desc ?? '')}|C=${colour}&T= ${counts.join(' ')}|`);
  }

  override checkArray(): boolean {
    // The base check goes first; where it fails, the tip about the rule is not shown as well.
    if (!super.checkArray()) return false;
    if (!this.isMeetRule) Toast.popTip(Lang.CAMPENDLESS_ARRAY_TIPS1);
    return this.isMeetRule;
  }

  // One key

  override onBtnOneUp(): void {
    this.ui.btnOnUp.rest(REST);
    this.onOneDown();
    this.onOneUp();
    // The verdict is not worked out here: `isMeetRule` holds what the last `onRulesUpdate` found.
    if (!this.isMeetRule) Toast.popTip(Lang.CAMPENDLESS_ARRAY_TIPS1);
  }

  /** Those whom the rule wants, and the strongest others. */
  onOneUp(): void {
    // Heroes for whom `judgeHeroState` answers true are left out before the helper chooses.
    const heroes = HeroModel.ins(), candidates = Object.values(this.displayHero).filter((hero) => !heroes.judgeHeroState(hero));
    const helper = new RuneSpiritArrayHelper(ExpeditionModel.ins().ruleHelper), assists = AssistFightModel.ins().isUnlocked ? 1 : 0;
    // One team is asked for, and one assistant only where that feature is unlocked. This is why
    // just the first entries of `queueTeam` and `queueAssist` are read below, and either may be
    // absent.
    const { ruleHeros, upHeroAry } = helper.getRuneSpiritArrayHeros(RULES, candidates, 1, assists);
    const { queueTeam, queueAssist } = helper.oneUp(upHeroAry, ruleHeros, [EXPEDITION], []);
    for (const { id, pos } of queueTeam[0] ?? []) this.place(pos, id);
    this.sortEntitys();
    // The assistant has no position of his own and is added by id, after the team has been placed
    // and sorted.
    if (queueAssist[0]) this.addById(queueAssist[0].id);
    this.refresHeroList1();
  }

  /**
   * `_buff` is not used: an expedition passes on only the line-up, the queen and the assistant.
   */
  protected request(_buff: number, queenId?: number, assistId?: number): void {
    FightCtrl.ins().openFight(EXPEDITION, this.owarlist, queenId, assistId);
  }
}
