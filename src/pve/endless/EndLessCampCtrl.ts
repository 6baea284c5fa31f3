/*
 * Sends the requests of the camp mode and passes the replies on, most of them to
 * `EndLessCampModel`, whose posted methods wake the views. A run begins with `requestEndlessFight`
 * and goes on with `restartEndlessFight`; both go through `confirm`, so a view changes only after
 * the server has answered. If a start or the result of a wave is refused, `refused` gives up the
 * run and loads the info anew. The server's own message about a settled run arrives at
 * `onSettleReward`, which opens the reward window.
 */
import type { battle, camplongfight } from '../../../build/types/messages';
import { arrived } from '../../battle/flow/arrived';
import { FightModel } from '../../battle/flow/FightModel';
import { Lang } from '../../framework/config/Lang';
import { BaseController } from '../../framework/event/BaseController';
import { StringUtils } from '../../framework/util/StringUtils';
import { Vclose, Vmgr, Vopen } from '../../framework/view/ViewMgr';
import { PropType } from '../../records/PropType';
import { Toast } from '../../ui/toast/Toast';
import { EndLessCampHelp } from './EndLessCampHelp';
import { EndLessCampModel } from './EndLessCampModel';
import { InformationInfo } from '../../social/information/InformationInfo';
import type { StepFinish } from './StepFinish';

/**
 * The battle type under which `FightModel` goes on with the next layer. `EndLessCampView` has the
 * same number for finding a running battle, so the two must stay equal.
 */
const CAMP = 41;
/**
 * Stands in for the camp as long as the info names none.
 */
const FIRST = 1;
/**
 * How many places are asked for after a settlement, where the player's own rank is what the page
 * needs.
 */
const TOP = 3;
/** The next layer begins in the view of the last one. */
export const NEXT_LAYER = 1;

/** Asks for the endless battles of the camps. */
export class EndLessCampCtrl extends BaseController<EndLessCampModel> {
  constructor() {
    super(EndLessCampModel.ins());
    // This message comes without a request, whenever the server settles a run.
    this.listen(1156, this.onSettleReward);
  }

  reqEndlessInfo(): void {
    this.send(1127, {}, (info) => this.model.postViewInfo(info));
  }

  reqAllCampInfos(): void {
    this.send(1158, {}, (reply) => this.model.postAllCampInfos(reply));
  }

  /**
   * The default is read at the moment of the call. A reply for a camp other than the one in
   * `allInfo` leaves the taken rewards as they are.
   */
  reqFirRward(level: number, wave: number, camp = this.camp): void {
    this.send(1130, { camp, level, wave }, (reply) => this.model.firstReward(reply));
  }

  reqRankList(count: number, camp = this.camp): void {
    this.send(1132, { cursor: 1, count, camp }, (reply) => this.model.postRankInfo(reply));
  }

  /**
   * The reply is joined with the `heroId` that was asked for, which wins over a field of the same
   * name.
   */
  lookRankHeroInfos(camp: number, uid: number, heroId: number): void {
    this.send(1163, { camp, uid, heroId }, (reply) => InformationInfo.lookOtherHeroData({ ...reply, heroId }));
  }

  /**
   * With `||` a camp of 0 falls back to `FIRST` as well, not just a missing one.
   */
  private get camp(): number {
    return this.model.allInfo.camp || FIRST;
  }

  // The battles

  reqFightNext(): void {
    this.send(1124, undefined, (display) => this.model.updateArrayData(display));
  }

  /** The first wave of a run; with `NEXT_LAYER` that of the next layer, in the same view. */
  requestEndlessFight(buff: number, owarlist: readonly battle.unit[], queenId?: number, assistId?: number, mode?: number): void {
    this.confirm(buff, owarlist, queenId, assistId, (start) => {
      // This branch leaves `currBattleLevel` alone: a run opened on layer 1 that moves on to layer
      // 2 still counts as opened on 1.
      if (mode === NEXT_LAYER) {
        Toast.popTip(Lang.CAMPENDLESS_NEXT_FIGHT);
        FightModel.ins().nextFight(start, CAMP);
      } else {
        // One that still shows a run goes on with this one.
        if (Vmgr.getView('EndlessCampFightView')) this.model.endlessRestart = start;
        else Vopen('EndlessCampFightView', start);
        // Kept for `onSettleReward`, which compares it with the settled layer.
        this.model.currBattleLevel = start.camplongfight?.level ?? 0;
        Vclose('ArrayEndlessCampView');
      }
      Vclose('EndLessCampBuffView');
    });
  }

  /** The next wave, in the view of the last one. */
  restartEndlessFight(buff: number, owarlist: readonly battle.unit[], queenId?: number, assistId?: number): void {
    this.confirm(buff, owarlist, queenId, assistId, (start) => {
      Vclose('EndLessCampBuffView');
      this.model.endlessRestart = start;
    });
  }

  /** Refused, no window waits for a battle that does not come. */
  private confirm(
    buff: number, owarlist: readonly battle.unit[], queenId: number | undefined, assist_id: number | undefined,
    begin: (start: battle.S2c_start) => void,
  ) {
    // An id that is undefined or 0 adds no key at all, because spreading such a value yields
    // nothing.
    const body = { buff, owarlist: [...owarlist], ...(queenId && { queenId }), ...(assist_id && { assist_id }) };
    this.send(1134, body, (start) => begin(arrived(start)), (code) => {
      Vclose('EndLessCampBuffView');
      this.refused(code);
    });
  }

  requestEndlessFightFinish(
    level: number, wave: number, fid: string, result: number, checked: StepFinish, assistReplace?: number,
  ): void {
    const body = { level, wave, fid, result, ...checked, ...(assistReplace && { assistReplace }) };
    this.send(1125, body, (reply) => (this.model.endlessResult = reply), (code) => this.refused(code));
  }

  /** The player stands on the page of the mode then, with the reason. */
  private refused(code: number) {
    Toast.popError(code);
    this.model.refuseRun();
    Vclose('EndlessCampFightView');
    this.reqEndlessInfo();
  }

  sendOverFight(): void {
    this.send(1131, {}, (reply) => this.model.fightOver(reply));
  }

  private onSettleReward({ level, wave, rank }: camplongfight.S2c_settle_fight) {
    // Both values are taken out before anything changes: `currBattleLevel` is set to 0 further
    // down, yet the button still needs the old number.
    const { model } = this, { allInfo: { camp = 0 }, currBattleLevel } = model;
    this.reqEndlessInfo();
    // Without a rank there is no window; the info was asked for already, so the page is up to date
    // all the same.
    if (rank <= 0) return;
    const progress = StringUtils.format(Lang.CAMPENDLESS_FIGHT_SETTLE1, level, wave);
    // True if the layer is done and another one follows. With 3 layers of 5 waves, layer 1 wave 5
    // passes, while layer 3 wave 5 does not, since 3 < 3 is false.
    const isPassed = wave >= EndLessCampHelp.getMaxWave(camp, level) && level < EndLessCampHelp.getLayers(camp).length;
    model.currBattleLevel = 0;
    Vopen('EndlessCampRewardView', {
      imgTitle: 'img_js_jiesuan_zhenyingshilian_ysz_png',
      rewards: PropType.getRewardList(EndLessCampHelp.getRankReward(rank)),
      otherInfo: {
        formatDesc: `${progress}\n${StringUtils.format(Lang.CAMPENDLESS_FIGHT_SETTLE2, rank)}`,
        showBtn: currBattleLevel <= level && isPassed,
      },
    });
    this.reqRankList(TOP);
  }

  // Heroes of friends

  sendChangeHero(heroId: number): void {
    this.send(1128, { heroId }, (reply) => this.model.changeSupHero(reply));
  }

  reqFriHero(_cursor?: number, _count?: number): void {
    this.send(1133, {}, (reply) => this.model.friendHero(reply));
  }

  sendChooseFriHero(owner: number, heroId: number): void {
    this.send(1129, { owner, heroId }, (reply) => this.model.chooseFridHero(reply));
  }

  lookFriHeroInfo(owner: number, heroId: number): void {
    this.send(1126, { owner, heroId }, (reply) => InformationInfo.lookOtherHeroData(reply));
  }

  // Buffs that are chosen by themselves

  campLongFightSetAutoBuffOrderReq(camp: number, autoBuffOrder: readonly number[]): void {
    // The list is copied, as the caller's one is readonly. The reply also ends an exchange of two
    // buffs in the model.
    this.send(2549, { camp, autoBuffOrder: [...autoBuffOrder] }, (reply) => this.model.campLongFightSetAutoBuffOrder(reply));
  }

  /**
   * The model changes with the reply, so a refusal leaves the setting as it was.
   */
  campLongFightSetAutoReq(autoStatus: number): void {
    this.send(2550, { autoStatus }, (reply) => this.model.campLongFightSetAuto(reply));
  }
}
