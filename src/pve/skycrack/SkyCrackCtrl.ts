/*
 * Sends the requests of the sky crack and hands the replies to SkyCrackModel, whose post methods
 * views can refresh on. Messages that come without being asked for are bound in the constructor. A
 * skipped battle takes both ways: its request handles just the failure, while the outcome arrives
 * as a message of its own and is shown once the waiting window is over. Where a reply touches
 * several fields, the data is stored before the methods that announce it run.
 */
import type { battle, sky_crack } from '../../../build/types/messages';
import { InBattleWin } from '../../battle/curtain/InBattleWin';
import { Conf } from '../../framework/config/Conf';
import { BaseController } from '../../framework/event/BaseController';
import { TimerMgr } from '../../framework/event/TimerMgr';
import { ActivateUtils } from '../../framework/view/ActivateUtils';
import { Vclose, Vopen } from '../../framework/view/ViewMgr';
import { HeroModel } from '../../hero/HeroModel';
import { Func } from '../../gate/Func';
import { RewardModel } from '../../ui/reward/RewardModel';
import { Toast } from '../../ui/toast/Toast';
import { SkyCrackModel } from './SkyCrackModel';

/** A pass or a boss: what kind of enemy, and where he stands. */
export type SkyCrackPlace = readonly [monType: number, layer: number, way: number, pass: number];

/** A battle that is fought without being seen. */
export interface SkippedFight {
  readonly owarlist: readonly battle.unit[];
  readonly assist_id?: number | undefined;
  readonly param: SkyCrackPlace;
}

const SHOP = 1;
const RESULT_FRAMES = 3;

/**
 * Turns the tuple into the named fields of a message, so the order counts: [1, 3, 1, 2] becomes
 * tier_cnt 3, pass_way 1 and pass_no 2.
 */
const placeOf = ([mon_type, tier_cnt, pass_way, pass_no]: SkyCrackPlace) => ({ mon_type, tier_cnt, pass_way, pass_no });
/**
 * An unknown hero and one without a grade both give -1, so grade 0 stays distinct from none.
 */
const gradeOf = (hero: number) => HeroModel.ins().heroInfo[hero]?.SkyExclusiveGrade ?? -1;

/** The sky crack: asks for its map, its battles, its treasures and its boosts. */
export class SkyCrackCtrl extends BaseController<SkyCrackModel> {
  /**
   * Filled by testSkip(false) and read by testSkip(true); a call with false and no fight empties
   * it.
   */
  private pending: SkippedFight | null = null;

  constructor() {
    super(SkyCrackModel.ins());
    this.listen(1537, (map) => this.model.postMapInfo(map));
    this.listen(1562, (outcome) => this.skipped(outcome));
    this.listen(1575, (shop) => this.model.postShopUi(shop));
    this.listen(2545, (body) => this.model.skyCrackTowerDisplay(body));
  }

  // The map

  /** Asks whether a period runs; for the guide also how far the player is in it. */
  sendMainUI(isGuide = false): void {
    // The last argument runs when the request fails, and closes the window that leads in.
    this.send(1535, {}, (main) => this.s2cMainUi(main, isGuide), () => Vclose('SkyCrackJumpView'));
  }

  private s2cMainUi(main: Partial<sky_crack.S2c_MainUi>, isGuide: boolean) {
    this.model.postMainUi(main);
    // The guide needs the map too, but one that is already loaded is kept. A layer of 0 or none
    // counts as the first.
    if (isGuide && !this.model.mapInfo) this.sendEnterMap(main.tier_cnt || 1);
  }

  sendEnterMap(tier_cnt: number): void {
    this.send(1534, { tier_cnt }, (map) => {
      // The layer is set before the map is posted, because whatever redraws on postMapInfo reads
      // curLayer. A request for layer 0 leaves the shown layer as it was.
      if (tier_cnt) this.model.curLayer = tier_cnt;
      this.model.postMapInfo(map);
    });
  }

  /** The lessons of new players ask how far they are. */
  sendGuideSkipNeedData(): void {
    // One step is taken per call: the main record is fetched first, and its reply goes on to the
    // map. With both loaded nothing is sent.
    const { mainUI, mapInfo, curLayer } = this.model;
    if (!ActivateUtils.checkIsOpen(Func.SKY_CRACK)) return;
    if (!mainUI) this.sendMainUI(true);
    else if (!mapInfo) this.sendEnterMap(curLayer);
  }

  sendMonsterInfo(tier_cnt: number, pass_way: number, pass_no: number): void {
    this.send(1531, { tier_cnt, pass_way, pass_no }, (enemies) => this.model.postMonsterInfo(enemies));
  }

  sendBossInfo(tier_cnt: number): void {
    this.send(1536, { tier_cnt }, (boss) => this.model.postBossInfo(boss));
  }

  sendBattleRecord(...place: SkyCrackPlace): void {
    this.send(1530, placeOf(place), ({ role_info }) => this.model.postLevelBattleRecords(role_info));
  }

  sendkPassCase(case_type: number): void {
    this.send(1532, { case_type }, ({ pass_case }) => this.model.postPassCase(pass_case));
  }

  sendSetAdvHard(tier_cnt: number, adv_info: sky_crack.Adv[]): void {
    this.send(1547, { tier_cnt, adv_info }, (reply) => this.model.postSetAdvHard(reply));
  }

  // Battles that nobody sees

  sendSetSkip(is_skip: boolean): void {
    this.send(1585, { is_skip }, (reply) => this.model.postSetSkip(reply.is_skip));
  }

  /** Keeps a battle that is to be skipped, or fights the one that was kept. */
  testSkip(isConfirmed: boolean, fight?: SkippedFight): void {
    // The two calls belong together, first false with the fight, then true. Confirming with
    // nothing kept does nothing.
    if (!isConfirmed) this.pending = fight ?? null;
    else if (this.pending) this.sendSkipBattle(this.pending.owarlist, this.pending.assist_id, ...this.pending.param);
  }

  sendSkipBattle(owarlist: readonly battle.unit[], assist_id: number | undefined, ...place: SkyCrackPlace): void {
    // The window opens ahead of the request, so that an error can hide it and an outcome can wait
    // for it.
    InBattleWin.show(Conf.SkyCrackBase.SkipBttleTime);
    // There is no reply handler here, since the outcome comes through the listener for 1562.
    this.send(1543, { ...placeOf(place), owarlist: [...owarlist], assist_id: assist_id ?? 0 }, undefined, (code) => {
      InBattleWin.hide();
      Toast.popError(code);
    });
  }

  private skipped(outcome: sky_crack.S2c_BattleFinsh) {
    // A quick answer does not cut the waiting window short: the result is held until that is over,
    // and then a few frames more.
    InBattleWin.whenOver(() => TimerMgr.ins().setDelayFrame(RESULT_FRAMES, this.showSkipped, this, [outcome]));
  }

  private showSkipped(outcome: sky_crack.S2c_BattleFinsh) {
    const { battle_type: type, result, rinfo = [] } = outcome;
    Vopen('SkyCrackFightSkipFloatPanel', { type, resultData: { result, rinfo }, extData: outcome });
  }

  // Treasures

  sendReqBoxInfo(): void {
    this.send(1545, {}, (boxes) => this.model.postBoxInfo(boxes));
  }

  /** 1 puts a treasure into force, 0 leaves all of them. */
  sendSetBoxBuff(putInBuff: number, box_info?: sky_crack.Box): void {
    // box_info is left out of the message altogether when no treasure is given, instead of being
    // sent as undefined.
    this.send(1546, { putInBuff, ...(box_info && { box_info }) }, (boxes) => {
      this.model.postBoxInfo(boxes);
      this.model.postSetBoxBuff(putInBuff);
    });
  }

  sendRefreshBoxBuffs(): void {
    this.send(1592, {}, (boxes) => this.model.postBoxInfo(boxes));
  }

  skyCrackGetBoxRewardReq(tier_cnt: number, pass_way: number, pass_no: number): void {
    this.send(2528, { tier_cnt, pass_way, pass_no }, (reply) => {
      // This sets showMapBox from the reply, so it has to run before the flag is read.
      this.model.skyCrackGetBoxReward(reply);
      // The new map may have come before the answer.
      if (this.model.showMapBox) this.tryShowChooseTreasureView();
    });
  }

  /** The treasure that waits is to be chosen. */
  tryShowChooseTreasureView(): void {
    // The flag is lowered as the window opens, so the same treasure does not open it a second
    // time.
    this.model.showMapBox = false;
    Vopen('SkyCrackMapBuffBagView');
  }

  skyCrackSetSuggestBoxReq(no: number): void {
    // The model flips the mark of the number in the reply: an unmarked treasure becomes marked, a
    // marked one loses its mark.
    this.send(2529, { no }, (reply) => this.model.skyCrackSetSuggestBox(reply));
  }

  skyCrackSetManySuggestBoxReq(no: number[]): void {
    this.send(2660, { no }, (reply) => this.model.skyCrackSetManySuggestBox(reply));
  }

  skyCrackCatSuggestBoxReq(): void {
    // Unlike the two requests above, this reply replaces the whole list of marks.
    this.send(2530, {}, (reply) => this.model.skyCrackCatSuggestBox(reply));
  }

  // What makes heroes stronger here

  sendUpExclusive(hero_id: number): void {
    // The grade is read before sending. By the time the reply is handled the hero may already
    // carry the new one, and the old power could not be worked out any more.
    const SkyExclusiveGrade = gradeOf(hero_id);
    this.send(1549, { hero_id, SkyExclusiveGrade }, (reply) => {
      this.model.postExclusive(reply);
      this.model.postHeroScoreChange(HeroModel.ins().heroInfo[hero_id], reply.sky_display, SkyExclusiveGrade);
    });
  }

  sendResetExclusive(reset_type: number, hero_id: number): void {
    this.send(1587, { reset_type, hero_id, SkyExclusiveGrade: gradeOf(hero_id) }, (reply) => {
      this.model.postResetExclusive(reply, reset_type);
    });
  }

  sendUpElfTree(): void {
    this.send(1550, {}, (reply) => this.model.postElfTree(reply));
  }

  // The shop

  sendGetShopUi(): void {
    this.send(1577, { shop_type: SHOP }, (shop) => this.model.postShopUi(shop));
  }

  sendShopBuy(item_idx: number, buy_num: number): void {
    this.send(1576, { shop_type: SHOP, item_idx, buy_num }, (reply) => {
      this.model.postShopBuy(reply);
      RewardModel.ins().showRewardInfo(reply.rinfo);
    });
  }
}
