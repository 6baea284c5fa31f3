/*
 * Lets the player set up a line-up for each display and holds back the start while the teams,
 * taken together, miss the chapter's rule. Each refresh of the fighting power also judges the rule
 * anew and leaves the verdict in isMeetRule, which checkArray and the one-key button read. Opening
 * the view asks for the saved presets early, because the one-key path later needs them to fill the
 * teams and to send the spirits along.
 */
import { FightCtrl } from '../../battle/flow/FightCtrl';
import { FightModel } from '../../battle/flow/FightModel';
import { ATTACK } from '../../battle/sim/fightTypes';
import type { ArrayDisplay } from '../../hero/formation/ArrayDisplay';
import type { ArrayArgs } from '../../hero/formation/ArrayPlans';
import { ArrayQueueView } from '../../hero/formation/queue/ArrayQueueView';
import { Group, Label, Picture } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { ColorUtil } from '../../framework/util/ColorUtil';
import { AssistFightHelp } from '../../ui/head/AssistFightHelp';
import { AssistFightModel } from '../../hero/AssistFightModel';
import { HeroModel } from '../../hero/HeroModel';
import { SpiritTreeCtrl } from '../../summon/spirittree/SpiritTreeCtrl';
import { SpiritTreeModel } from '../../summon/spirittree/SpiritTreeModel';
import { onPicture } from '../../ui/kit/look';
import { Toast } from '../../ui/toast/Toast';
import { RuneSpiritArrayHelper } from './RuneSpiritArrayHelper';
import { RuneSpiritHelper } from './RuneSpiritHelper';
import { RuneSpiritModel } from './RuneSpiritModel';
import { TEAMS } from './skipPass';

/**
 * Counted from the options object that RuneSpiritLevelView hands to openFight as 0, the difficulty
 * is 1, the chapter 2, the pass 3 and the condition 4. Moving an argument there would break the
 * read here.
 */
const RULE_PARAM = 4;
const REST = 1200;
const BROKEN = 0xdfdfdf;
/** Above the field, between the assists. */
const RULE_Y = 140;
/**
 * Shared by the strip and the picture behind the text, so that both keep the same size.
 */
const RULE_SIZE = { width: 480, height: 44 };

/** The line-up for a pass of the rune spirits, of one team or two: together they must keep the chapter's rule. */
export class RuneSpiritArrayView extends ArrayQueueView {
  override isCloseView = false;
  private isMeetRule = false;
  /** The fight types whose spirits come along. */
  private perSetFormBtTypes: readonly number[] = [];
  /**
   * Null until initUI has built it; onCalBattleStars does nothing before then.
   */
  private labRule: Label | null = null;

  override initUI(): void {
    super.initUI();
    const { up, btnOnUp, fight } = this.ui;
    // Neither the strip nor its children take touches, so taps on it are left to the field.
    const strip = up.add(Object.assign(new Group(), { touchable: false, childrenTouchable: false, midX: 0, y: RULE_Y, ...RULE_SIZE }));
    strip.add(Object.assign(new Picture('img_zhandhoubuzheng_jiesuandi_png'), RULE_SIZE));
    this.labRule = strip.add(Object.assign(new Label(), onPicture.strong, { midX: 0, midY: 0, visible: false }));
    Object.assign(fight, { width: 250, midX: -20 });
    btnOnUp.visible = btnOnUp.inLayout = true;
  }

  override open(displays: readonly ArrayDisplay[], ...mode: ArrayArgs): void {
    super.open(displays, ...mode);
    // A battle type without a preset adds nothing, since flatMap drops the empty list.
    this.perSetFormBtTypes = displays.flatMap(({ battle_type }) => Conf.HeroArrayName[battle_type]?.PetSetBattleId ?? []);
    // Two teams may share one preset; the set makes that a single request.
    const types = [...new Set(this.perSetFormBtTypes)];
    for (const type of types) SpiritTreeCtrl.ins().sendGetAllPreset(type, ATTACK);
    if (types.length) FightCtrl.ins().arrayGetMoreFormation(types, ATTACK);
    this.ui.grpTeams.visible = displays.length > 1;
  }

  // The rule

  private get rule(): number {
    // Read from the first team's parameters even when there are two teams, as one rule covers
    // both. It gives 0 when the parameters are absent.
    return FightCtrl.ins().getParams(TEAMS[0]!)?.[RULE_PARAM] ?? 0;
  }

  override refreshHeroFP(): void {
    super.refreshHeroFP();
    // Runs after the base refresh, so the verdict follows the changes of line-up that pass through
    // here.
    this.onCalBattleStars();
  }

  onCalBattleStars(): void {
    const { labRule, displayHero, _queueTeamA, _queueAssistA, rule } = this;
    if (!labRule) return;
    // Both teams and their assists go in at once, so a hero in either team counts towards the same
    // rule.
    const heroes = RuneSpiritArrayHelper.parse2ruleEntity(displayHero, _queueTeamA, _queueAssistA);
    // The list holds a single rule, so its verdict is stars[0]; only a 1 counts as kept.
    this.isMeetRule = RuneSpiritModel.ins().ruleHelper.CalBattleStars([rule], heroes, 0).stars[0] === 1;
    labRule.text = RuneSpiritHelper.ruleText(rule);
    labRule.colour = this.isMeetRule ? ColorUtil.DARK_COMMON_GREEN : BROKEN;
    labRule.visible = true;
  }

  override checkArray(): boolean {
    // The base check comes first, and its failure returns without the tip about the rule.
    if (!super.checkArray()) return false;
    if (!this.isMeetRule) Toast.popTip(Lang.RUNE_SPIRIT_ARRAY_TIPS);
    return this.isMeetRule;
  }

  // One key

  override onBtnOneUp(): void {
    const { btnOnUp, tabTeam } = this.ui;
    btnOnUp.rest(REST);
    // The index and the tab are set together to the first team, and changeTeam then takes up that
    // choice before the line-ups are replaced.
    this._selTeamIdx = tabTeam.selectedIndex = 0;
    this.changeTeam();
    this.onOneDown();
    this.onOneUp();
    this.takeSpirits();
    if (!this.isMeetRule) Toast.popTip(Lang.RUNE_SPIRIT_ARRAY_TIPS2);
  }

  /**
   * Fills all teams in one go: getOneUpHeros picks the heroes, the helper spreads them with the
   * saved preset line-ups at hand, and the result is turned back into queue entries. Both queues
   * are indexed by team in the order of _queueDisplay.
   */
  onOneUp(): void {
    const { ruleHeros, upHeroAry } = this.getOneUpHeros(), types = this._queueDisplay.map(({ battle_type }) => battle_type);
    const saved = this.perSetFormBtTypes.map((type) => FightModel.ins().getArrayData(type, true));
    const { queueTeam, queueAssist } = this.helper.oneUp(upHeroAry, ruleHeros, types, saved);
    // A hero for whom entryOf finds nothing is dropped, so a team can end up shorter than the
    // helper proposed.
    this._queueTeamA = types.map((_, team) => (queueTeam[team] ?? []).flatMap(({ id, pos }) => this.entryOf(pos, id) ?? []));
    // Team numbers start at 1 here: index 0 is passed as 1, index 1 as 2. A team without an assist
    // holds null.
    this._queueAssistA = types.map((_, team) => this.parseAssistArrayInfo(queueAssist[team]?.id, team + 1) ?? null);
    this.changeTeam();
  }

  getOneUpHeros() {
    const { _queueDisplay: displays, rule } = this, heroes = HeroModel.ins();
    const canAssist = ({ battle_type }: ArrayDisplay) => AssistFightModel.ins().isUnlocked && AssistFightHelp.canAssist(battle_type);
    // Heroes for whom judgeHeroState answers true are left out before the choice.
    const candidates = Object.values(this.displayHero).filter((hero) => !heroes.judgeHeroState(hero));
    // The last two arguments are counts: with two displays of which one may take an assist they
    // are 2 and 1, and the second is 0 while assists are locked.
    return this.helper.getRuneSpiritArrayHeros([rule], candidates, displays.length, displays.filter(canAssist).length);
  }

  private get helper() {
    return new RuneSpiritArrayHelper(RuneSpiritModel.ins().ruleHelper);
  }

  /** The spirits of the presets go along. */
  private takeSpirits() {
    for (const { battle_type } of this._queueDisplay) {
      const preset = Conf.HeroArrayName[battle_type]?.PetSetBattleId;
      if (!preset) continue;
      const { formations = [] } = SpiritTreeModel.ins().sellTypeMap[preset] ?? {};
      // A preset that has not arrived yet gives an empty list of forms, and the change is sent
      // with that.
      const forms = formations.find(({ battleType }) => battleType === preset)?.forms ?? [];
      SpiritTreeCtrl.ins().sendChangeBattle(battle_type, ATTACK, forms, false);
    }
  }

  // The battle

  override dealFight(): void {
    const [, second] = this._queueDisplay;
    // A single-team pass has no second display and goes straight to the base class.
    if (second) {
      const { owarlist, assist_id } = this.chosen(1);
      FightCtrl.ins().arraySetFormation(second.battle_type, owarlist, this.adType, assist_id);
    }
    // Comes last, so the second team's line-up has already been sent when the base class carries
    // on.
    super.dealFight();
  }
}
