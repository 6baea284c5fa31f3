/*
 * Sets up the line-up for a battle whose layer demands a number of heroes from certain camps.
 * `getCampLimit` counts who fits, the rules panel shows that count after each refresh of data or
 * fighting power, and `checkArray` refuses a line-up that falls short. The one-key button picks
 * heroes with the demand met first, then by strength. The run is reached by name through `feature`
 * and `call`, and the code allows for its absence.
 */
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { call, feature } from '../../framework/event/features';
import { RES_DIR_FIGHT_MAP } from '../../framework/util/resDirs';
import { AssistFightModel } from '../../hero/AssistFightModel';
import { HeroModel } from '../../hero/HeroModel';
import { EndLessCampHelp } from './EndLessCampHelp';
import { Toast } from '../../ui/toast/Toast';
import { FightConst } from '../../battle/sim/FightConst';
import type { ArrayArgs } from '../../hero/formation/ArrayPlans';
import type { ArrayDisplay } from '../../hero/formation/ArrayDisplay';
import { ArraySystemHelper } from '../../hero/formation/ArraySystemHelper';
import type { OfferedHero } from '../../hero/formation/OfferedHero';
import { ArrayEndlessView } from './ArrayEndlessView';
import { EndLessCampArrayRulesCom } from './EndLessCampArrayRulesCom';
import { JingJieArrayHelper } from './JingJieArrayHelper';

/** What is asked of the run. */
interface Run {
  readonly allInfo: { readonly camp?: number };
  readonly autoSatus?: unknown;
  readonly assist_id?: number;
  judgeBuff(buffs: readonly number[]): number;
}

/** Whom a layer wants, and how many of them are there. */
export interface CampLimit {
  readonly LimitCamp: readonly number[];
  readonly LimitCount: number;
  /**
   * Counts the assist as well as the heroes on the field.
   */
  readonly cnt: number;
}

const ASSIST_Y = 91;
const RULES_Y = 146;
/** Spirits and magic wares stand beside the assist. */
const BESIDE = 100;
const FIGHT_WIDTH = 230;
const REST = 1200;
const FIRST = 1;

const run = () => feature<Run>('EndLessCampModel');

/** The line-up for the endless battles of a camp: so many of its heroes must fight. */
export class ArrayEndlessCampView extends ArrayEndlessView {
  protected override readonly buffView = 'EndLessCampBuffView';
  /**
   * Null until `initUI` has run; `onRulesUpdate` skips the panel till then.
   */
  private rulesCom: EndLessCampArrayRulesCom | null = null;

  private get camp(): number {
    // No run, no camp and camp 0 all lead to camp 1.
    return run()?.allInfo.camp || FIRST;
  }

  override refreshMap(): void {
    super.refreshMap();
    const { BattleBG } = EndLessCampHelp.baseCnf, map = BattleBG?.[this.camp];
    // Follows the base's turn so that this folder stands. A camp without an entry keeps what the
    // base has set.
    if (map) this.mapFolder = `${RES_DIR_FIGHT_MAP}map_${map}/`;
  }

  override initUI(): void {
    super.initUI();
    const { up, btnOnUp, fight, leftSpirt, leftMagic, grpSpRed } = this.ui;
    this.rulesCom = up.add(Object.assign(new EndLessCampArrayRulesCom(), { midX: 0, y: RULES_Y, visible: false }), 0);
    btnOnUp.visible = btnOnUp.inLayout = true;
    fight.width = FIGHT_WIDTH;
    for (const slot of [leftSpirt, leftMagic]) slot.left += BESIDE;
    grpSpRed.x += BESIDE;
  }

  override open(display: ArrayDisplay, ...mode: ArrayArgs): void {
    super.open(display, ...mode);
    const { leftAssist, rightAssist } = this.ui;
    leftAssist.y = rightAssist.y = ASSIST_Y;
  }

  // The rule of the layer

  getCampLimit(): CampLimit {
    const { LimitCamp, LimitCount } = EndLessCampHelp.getLimitCnf(this.camp, this._displayData.level ?? 0);
    // Three fitting heroes on the field and a fitting assist make 4. Without an assist the list
    // gets a 0, which `checkCampCond` turns down when no hero is stored under it.
    const ids = [...this._curArray.map(({ id }) => id), this.getAssistId() ?? 0];
    return { LimitCamp, LimitCount, cnt: ids.filter((id) => this.checkCampCond(id, LimitCamp)).length };
  }

  /** Does a hero count for one of these camps? */
  checkCampCond(id: number, camps: readonly number[]): boolean {
    const hero = this.displayHero[id];
    return !!hero && camps.includes(HeroModel.ins().judgeCamp(hero));
  }

  onRulesUpdate(): void {
    const { LimitCamp, LimitCount, cnt } = this.getCampLimit();
    this.rulesCom?.updateView(this._displayData, LimitCamp, LimitCount, cnt);
  }

  override initByData(): void {
    super.initByData();
    this.onRulesUpdate();
  }

  override refreshHeroFP(): void {
    super.refreshHeroFP();
    this.onRulesUpdate();
  }

  override checkArray(): boolean {
    if (!super.checkArray()) return false;
    const { LimitCount, cnt } = this.getCampLimit();
    // With a limit of 3, two who fit bring the hint and a refusal, three pass.
    if (LimitCount > cnt) Toast.popTip(Lang.CAMPENDLESS_ARRAY_TIPS1);
    return LimitCount <= cnt;
  }

  // The battle

  protected override judge(buffs: readonly number[]): number | undefined {
    const model = run();
    // The model picks a buff only while `autoSatus` is set; undefined says that nothing was picked
    // here.
    return model?.autoSatus ? model.judgeBuff(buffs) : undefined;
  }

  protected request(buff: number, queenId?: number, assistId = run()?.assist_id): void {
    call('EndLessCampCtrl.requestEndlessFight', buff, this.owarlist, queenId, assistId);
  }

  // Who comes

  /** A friend's hero helps once a day. */
  override addById(id?: number): number | undefined {
    const pos = super.addById(id);
    const isFriends = this._displayData.role_mercenary?.some(({ Id }) => Id === id);
    // Told only when the hero got a place, for which undefined stands as the refusal.
    if (pos !== undefined && isFriends) Toast.popTip(Lang.CAMPENDLESS_ARRAY_TIPS3);
    return pos;
  }

  override onBtnOneUp(): void {
    this.ui.btnOnUp.rest(REST);
    // Has to run before `onOneUp`, which stops at the first hero that finds no place. `checkArray`
    // at the end is called for its hint, and its result is dropped.
    this.onOneDown();
    this.onOneUp();
    this.refresHeroList1();
    this.checkArray();
  }

  /** The strongest that the rule allows; who is weakest of six helps. */
  onOneUp(): void {
    const { sortByScore, sortPos } = ArraySystemHelper, { LimitCamp, LimitCount } = this.getCampLimit();
    const { getArrayHeros } = JingJieArrayHelper, field = FightConst.FIELD_MAX_NUM, heroes = this.whoMayFight().sort(sortByScore);
    const ofCamps = heroes.filter(({ HeroNo }) => LimitCamp.includes(Conf.HeroData[HeroNo]?.Camp ?? 0));
    // `first` holds up to LimitCount heroes of the wanted camps. An unlocked assist adds one place
    // to those of the field.
    const first = getArrayHeros(ofCamps, {}, LimitCount), places = AssistFightModel.ins().isUnlocked ? field + 1 : field;
    // With `first` in front, those whom the rule needs are considered before stronger ones of
    // other camps. `heroes` names them a second time, so this relies on `getArrayHeros` to take
    // nobody twice. After the new sort, `splice` cuts off whoever is beyond the field: of six for
    // a field of five the weakest, of five nobody.
    const chosen = getArrayHeros([...first, ...heroes], {}, places).sort(sortByScore), assist = chosen.splice(field);
    // The field goes in by `sortPos` and the assist last, when the places before it are taken.
    for (const { Id } of [...chosen.sort(sortPos), ...assist]) if (this.addById(Id) === undefined) return;
  }

  private whoMayFight(): OfferedHero[] {
    const all = Object.values(this.displayHero), model = HeroModel.ins();
    // Called for its effect on the heroes, as no result is used; so it stands before the filter
    // that reads `isLock` and `isDead`.
    ArraySystemHelper.parseHeroList(this.fightType, all, [], this.displayHero, []);
    return all.filter((hero) => !hero.isLock && !hero.isDead && !model.judgeHeroState(hero));
  }
}
