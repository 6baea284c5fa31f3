/*
 * Sends the tavern's requests and hands each reply to TavernModel. A draw goes further:
 * onTakeCardBack stores the reply, reveal loads the animations and pictures the result needs, and
 * then the window opens, which finds its heroes in the model. Draws are held apart by startTime,
 * and overlapping reveals are told apart by the draws counter.
 */
import type { hero } from '../../../build/types/messages';
import { time } from '../../engine';
import { DBFactory } from '../../framework/anim/DBFactory';
import { BaseController } from '../../framework/event/BaseController';
import { PathUtil } from '../../framework/util/PathUtil';
import { RES_DIR_DB_UI } from '../../framework/util/resDirs';
import { bringPictures, inPatience } from '../../framework/view/bringPictures';
import { EasyLoading, LoadingType } from '../../framework/view/EasyLoading';
import { Vopen } from '../../framework/view/ViewMgr';
import type { TakeCardInfo } from '../../records/TakeCardInfo';
import { RoleAttr } from '../../role/RoleAttr';
import { RoleModel } from '../../role/RoleModel';
import { lightOf, TakeType, TavernConst } from './TavernConst';
import { TavernModel } from './TavernModel';

/** One draw in so many milliseconds. */
const APART = 1000;
/** No draw waits longer to be shown. */
const PATIENCE = 5000;

/**
 * These names and those of OF_TEN match what TakeCardMovie plays; a change there belongs here too,
 * or the animation isn't loaded beforehand.
 */
const OPENING = ['chouka1', 'chouka2_yun', 'chouka2_guangzhu', 'chouka3_bg'];
const OF_TEN = ['chouka3_liuxing2', 'chouka3_liuxing3', 'chouka3_liuxing4', 'chouka3_liuxing5'];

/** Asks for draws, and shows what they bring. */
export class TavernCtrl extends BaseController<TavernModel> {
  /** When the last draw was asked for. */
  startTime = 0;
  private draws = 0;

  constructor() {
    super(TavernModel.ins());
  }

  requestTavernMain(): void {
    this.send(291, {}, (reply) => this.model.getTakeCardMainData(reply));
  }

  /** `num` is 1 or 10. */
  requestTakeCard(lotteryId: number, num: number): void {
    const now = time.now();
    // The device's clock may have been set back.
    if (Math.abs(now - this.startTime) < APART) return;
    // Set before sending, so a request that fails also holds back the next. A refused call leaves
    // it alone: of calls at 5000, 5600 and 6100 ms, the first and third are sent.
    this.startTime = now;
    this.send(247, { lotteryId, num }, (reply) => this.onTakeCardBack(reply));
  }

  requestGetLimitIntegralReward(lotteryId: number, rewardId: number): void {
    this.send(346, { lotteryId, rewardId }, (reply) => this.model.getLimitIntegralRewardBack(reply));
  }

  /** The gift for advanced draws. */
  sendGetAdvReward(): void {
    this.send(1064, {}, (reply) => this.model.upAdvExchangeNum(reply));
  }

  /** The heroes of a camp become likelier. */
  sendSelectCampUp(lottery_id: number, choice_id: number): void {
    this.send(1226, { lottery_id, choice_id }, (reply) => this.model.updateSelectCampUp(reply));
  }

  sendCampNotTips(): void {
    const lottery_id = this.model.getTakeCardTypeId(TakeType.ADVANCED)!;
    this.send(1227, { lottery_id, choice_id: 1 }, (reply) => this.model.updateCampNotTips(reply));
  }

  onTakeCardBack(reply: Partial<hero.S2c_hero_lottery>): void {
    const { model } = this;
    // Has to come first, because both lists below are read from the model. If both are empty,
    // nothing opens.
    model.takeCardBack(reply);
    if (model.takeCardList.length) void this.reveal();
    else if (model.dismissRewardList.length) Vopen('RewardView', { rewards: model.dismissRewardList });
  }

  /** Opens when everything that moves in it is there. Only the latest draw is shown. */
  private async reveal() {
    const draw = ++this.draws, { takeCardList } = this.model;
    const moving = this.effects().map((name) => DBFactory.bring(RES_DIR_DB_UI, name));
    // Cards share pictures such as the back and the sky, so the set asks for each name once.
    const cards = new Set(takeCardList.flatMap(picturesOf));
    EasyLoading.ins().showLoading(LoadingType.RESOURCES);
    // allSettled also waits out failures without rejecting, so one missing file doesn't keep the
    // result from opening.
    await inPatience(Promise.allSettled([...moving, bringPictures([...cards])]), PATIENCE);
    EasyLoading.ins().hideLoading();
    // If a second reply raises draws from 1 to 2 during the wait, the first call still holds 1 and
    // opens nothing.
    if (draw === this.draws) Vopen('TakeCardActionView');
  }

  private effects(): string[] {
    const { model } = this, tones = new Set(model.takeCardList.map(({ Rare }) => lightOf(Rare).tone));
    // Heroes of ranks 4 and 1 give the tones jin and lan, hence the loops of both, two golden
    // appearances and one blue.
    const shown = ['zhenfabeijing', 'zhaohuanjieguo', ...[...tones].flatMap((tone) => [`${tone}_xunhuan`, ...appearing(tone)])];
    // The opening is left out for a repeated draw and for players who skip it.
    if (model.isAgainTakeCard || RoleModel.ins().getAttrValue(RoleAttr.ShowDrawCT) === 1) return shown;
    // The ! relies on reveal being called only with a filled takeCardList.
    const { tone } = lightOf(model.getMaxRareHero()!.Rare), isTen = model.takeNumType === TavernConst.TEN_TAKE_CARD;
    return [...OPENING, `chouka3_liuxing1_${tone}`, `chouka2_liuxing_${tone}`, ...(isTen ? OF_TEN : []), ...shown];
  }
}

function picturesOf({ CardIcon, Camp, Rare }: TakeCardInfo): string[] {
  const { frame } = lightOf(Rare);
  return [
    PathUtil.getTavernHeroIconPath(CardIcon), `avata_com_camp_b_${Camp}_png`, `img_zhaohuan_${frame}_png`, `img_zhaohuan_${frame}_2_png`,
    'img_zhaohuan_back_png', 'img_zhaohuan_sky_jpg',
  ];
}

/**
 * Golden cards play one animation while shaking and another once turned; the other tones have just
 * one.
 */
const appearing = (tone: string) => (tone === 'jin' ? ['jin_chuxian1', 'jin_chuxian2'] : [`${tone}_chuxian`]);
