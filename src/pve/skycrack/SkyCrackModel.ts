import type { sky_crack, skycracktower } from '../../../build/types/messages';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { BaseModel } from '../../framework/event/BaseModel';
import { call } from '../../framework/event/features';
import { post } from '../../framework/event/marks';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { StringUtils } from '../../framework/util/StringUtils';
import type { BagItemInfo } from '../../records/BagItemInfo';
import type { HeroItemInfo } from '../../records/HeroItemInfo';
import { GameSceneModel } from '../../role/GameSceneModel';
import { Toast } from '../../ui/toast/Toast';
import { JingJieTBRuleHelper } from '../chapters/JingJieTBRuleHelper';
import { SkyCrackHelp } from './SkyCrackHelp';
import { type SkyDisplay, skyLineupScore, skyScoreOf } from './skyScore';

/** What is read of the display of a battle. */
interface Shown {
  readonly sky_display?: SkyDisplay | undefined;
  readonly extra_scorerate?: number | undefined;
  readonly oelflist?: readonly { readonly itemNo: number }[] | undefined;
}

const NEW_LAYER = 'SkyCrack_NewLayer';
/** The treasures open after so many passes of the first layer. */
const ENOUGH_PASSES = 4;

/** The sky crack: its map, its treasures, and how much stronger heroes are there than elsewhere. */
export class SkyCrackModel extends BaseModel {
  mainUI?: Partial<sky_crack.S2c_MainUi>;
  /** The layer that is shown. */
  curLayer = 1;
  mapInfo?: Partial<sky_crack.S2c_MapInfo>;
  curMonsterInfo?: Partial<sky_crack.S2c_MonsterInfo>;
  curBossInfo?: Partial<sky_crack.S2c_BossInfo>;
  passCases: readonly sky_crack.PassCase[] = [];
  boxBuffsInfo?: Partial<sky_crack.S2c_BoxInfo>;
  /** The challenge entries that the player is about to set. */
  readonly buffPopAdvInfos: sky_crack.Adv[] = [];
  /** The exclusive item that is chosen in the window of boosts. */
  excluItem: BagItemInfo | undefined;
  shopUi?: Partial<sky_crack.S2c_ShopUi>;
  /** The treasures that the player has marked. */
  suggest_no: number[] = [];
  /** The server lets the map show the way to the stellar tower. */
  display: number | undefined;
  /** A treasure waits to be chosen. */
  showMapBox = false;
  private skips = false;
  private rater?: JingJieTBRuleHelper;

  // What the server tells

  @post
  postMainUi(main: Partial<sky_crack.S2c_MainUi>): void {
    this.curLayer = main.tier_cnt || 1;
    this.mainUI = main;
    if (!main.hard_cnt) this.forgetNewLayer();
  }

  /** A new record of the map. Who has just cleared enough layers has his battles skipped from then on. */
  @post
  postMapInfo(map: Partial<sky_crack.S2c_MapInfo>): void {
    const { pass_tier = 0, end_time, hard_cnt, is_skip = false } = map, before = this.mapInfo?.pass_tier;
    const { SkipBattle } = Conf.SkyCrackBase;
    this.mapInfo = map;
    if (this.mainUI) Object.assign(this.mainUI, { end_time, hard_cnt });
    this.skips = is_skip;
    if (pass_tier < 1) this.forgetNewLayer();
    if (before === undefined) return;
    if (before === SkipBattle - 1 && pass_tier === SkipBattle) call('SkyCrackCtrl.sendSetSkip', true);
    if (pass_tier > before) this.postSetNewLayerSwitch(pass_tier);
  }

  @post
  postSetSkip(skips: boolean): void {
    this.skips = skips;
  }

  @post
  postMapResest(): void {}

  @post
  postSetNewLayerSwitch(layer: number): void {
    CommonUtils.saveLocalStorage(NEW_LAYER, layer);
  }

  @post
  postMonsterInfo(enemies: Partial<sky_crack.S2c_MonsterInfo>): void {
    this.curMonsterInfo = enemies;
  }

  @post
  postBossInfo(boss: Partial<sky_crack.S2c_BossInfo>): void {
    this.curBossInfo = boss;
  }

  @post
  postLevelBattleRecords(playerList: readonly sky_crack.PassRecord[] = []) {
    return { playerList };
  }

  @post
  postPassCase(cases: readonly sky_crack.PassCase[] = []): void {
    this.passCases = cases;
  }

  @post
  postBoxInfo(boxes: Partial<sky_crack.S2c_BoxInfo>): void {
    this.boxBuffsInfo = boxes;
  }

  @post
  postSetBoxBuff(isTaken: number) {
    return isTaken;
  }

  @post
  postSetAdvHard({ adv_info = [] }: Partial<sky_crack.S2c_SetAdvHard>): void {
    if (this.curBossInfo) this.curBossInfo.adv_info = adv_info;
  }

  @post
  postExclusive(_reply: sky_crack.S2c_UpExclusive): void {}

  @post
  postExcluItem(item?: BagItemInfo): void {
    this.excluItem = item;
  }

  @post
  postResetExclusive(data: sky_crack.S2c_ResetExclusive, reset_type: number) {
    return { data, reset_type };
  }

  @post
  postElfTree(_reply: Partial<sky_crack.S2c_UpElfTree>): void {}

  @post
  postShopUi(shop: Partial<sky_crack.S2c_ShopUi>): void {
    this.shopUi = shop;
  }

  @post
  postShopBuy(_reply: Partial<sky_crack.S2c_ShopBuy>): void {}

  /** How a hero's power there has changed with his exclusive item. */
  @post
  postHeroScoreChange(hero: HeroItemInfo | undefined, sky: SkyDisplay, oldGrade: number) {
    return { oldScore: this.getHeroScore(hero, sky, oldGrade), newScore: this.getHeroScore(hero, sky) };
  }

  skyCrackGetBoxReward({ is_box = false }: Partial<sky_crack.S2c_GetBoxReward>): void {
    this.showMapBox = is_box;
  }

  @post
  skyCrackSetSuggestBox({ no }: sky_crack.S2c_SetSuggestBox): void {
    this.toggle(no);
  }

  @post
  skyCrackSetManySuggestBox({ no = [] }: Partial<sky_crack.S2c_SetManySuggestBox>): void {
    for (const one of no) this.toggle(one);
  }

  @post
  skyCrackCatSuggestBox({ suggest_no }: Partial<sky_crack.S2c_CatSuggestBox>): void {
    if (suggest_no) this.suggest_no = suggest_no;
  }

  @post
  skyCrackTowerDisplay({ display }: Partial<skycracktower.S2c_Display>): void {
    this.display = display;
  }

  private toggle(no: number) {
    const at = this.suggest_no.indexOf(no);
    if (at < 0) this.suggest_no.push(no);
    else this.suggest_no.splice(at, 1);
  }

  // Challenge entries, before they are sent

  @post
  postPopAdvInfos_Clinet(entries?: readonly sky_crack.Adv[]): void {
    if (entries) this.buffPopAdvInfos.splice(0, Infinity, ...entries);
  }

  /** One of each kind. */
  changePopAdvInfo_Clinet(entry: sky_crack.Adv): void {
    const { buffPopAdvInfos: all, MaxAdvAddCnt } = this, { adv_no, star_cnt } = entry;
    const same = all.find(({ adv_type }) => adv_type === entry.adv_type);
    if (same) Object.assign(same, { adv_no, star_cnt });
    else if (all.length < MaxAdvAddCnt) all.push(entry);
    else Toast.popTip(StringUtils.format(Lang.CRACK_ADV_ADDFAIL, MaxAdvAddCnt));
    this.postPopAdvInfos_Clinet();
  }

  removePopAdvInfo_Clinet(no: number, type: number): void {
    const { buffPopAdvInfos: all } = this, at = all.findIndex(({ adv_no, adv_type }) => adv_no === no && adv_type === type);
    if (at >= 0) all.splice(at, 1);
    this.postPopAdvInfos_Clinet();
  }

  get MaxAdvAddCnt(): number {
    return SkyCrackHelp.getMaxAddBuffCnt(this.mapInfo?.hard_cnt ?? 0, this.curLayer);
  }

  // How far the player is

  get is_skip(): boolean {
    return this.skips;
  }

  /** The layers that were cleared when the last one was. */
  get newLayeSwitch(): number {
    return parseInt(CommonUtils.getLocalStorage(NEW_LAYER) ?? '', 10) || 0;
  }

  private forgetNewLayer() {
    CommonUtils.removeLocalStorage(NEW_LAYER);
  }

  canSkip(tells = false): boolean {
    const { SkipBattle } = Conf.SkyCrackBase, may = (this.mapInfo?.pass_tier ?? 0) >= SkipBattle;
    if (!may && tells) Toast.popTip(StringUtils.format(Lang.CRACK_SKIPFIGHT, SkipBattle));
    return may;
  }

  canOpenTreasure(tells = true): boolean {
    const { pass_tier = 0, pass_pass = 0 } = this.mapInfo ?? {}, may = pass_tier >= 1 || pass_pass >= ENOUGH_PASSES;
    if (!may && tells) Toast.popTip(StringUtils.format(Lang.CRACK_TREASURE_OPEN, Conf.SkyCrackBase.FrePassNo));
    return may;
  }

  /** The boss of a layer that is cleared. */
  get validateBossSkip(): boolean {
    return this.curLayer <= (this.mapInfo?.pass_tier ?? 0);
  }

  isWayPassed(way: number): boolean {
    return !this.getPassInfo4fight(way);
  }

  getPassInfos(way: number): sky_crack.Pass[] {
    return (this.mapInfo?.pass_info ?? []).filter(({ pass_way }) => pass_way === way).sort((a, b) => a.pass_no - b.pass_no);
  }

  /** The next pass of a way. */
  getPassInfo4fight(way: number): sky_crack.Pass | undefined {
    return this.getPassInfos(way).find(({ pass_state }) => !pass_state);
  }

  /** For the guide: has the player won anything here? */
  get getPassLayer(): number {
    return (this.mainUI?.tier_cnt ?? 1) > 1 || this.mapInfo?.pass_pass ? 1 : 0;
  }

  getResetEndTimeCdMs(): number {
    return 1000 * GameSceneModel.ins().getLeftTime(this.mainUI?.end_time ?? 0);
  }

  getBoxCfgByVer() {
    return Conf.SkyCrackDropBox;
  }

  /** Tells for what a battle earns stars. */
  get ruleHelper(): JingJieTBRuleHelper {
    return (this.rater ??= new JingJieTBRuleHelper(Conf.SkyCrackLimitRules));
  }

  // Power

  /** The power of a hero there, also with an exclusive item of another grade. */
  getHeroScore(hero: HeroItemInfo | undefined, sky: SkyDisplay, grade?: number): number {
    return skyScoreOf(hero, sky, grade);
  }

  /** The power of a line-up. */
  getArrayScore(
    { sky_display, extra_scorerate, oelflist }: Shown, lineup: readonly { readonly bagHero: HeroItemInfo }[], assist?: HeroItemInfo,
  ): number {
    return skyLineupScore([...lineup.map(({ bagHero }) => bagHero), assist], oelflist, sky_display, extra_scorerate);
  }
}
