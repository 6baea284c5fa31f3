import type { hero } from '../../build/types/messages';
import { Lang } from '../framework/config/Lang';
import { post } from '../framework/event/marks';
import { Vopen } from '../framework/view/ViewMgr';
import { RewardHelp } from '../records/RewardHelp';
import { Toast } from '../ui/toast/Toast';
import { HeroShiftChoice } from './HeroShiftChoice';

/** How often heroes can still be reset. */
export interface HeroResetInfo {
  leftCnt: number;
  leftBuyCnt: number;
  /** The seconds until the next one. */
  coolTime: number;
  /** The price of one more. */
  needNum: number;
}

/** What the server answers about equipment, and about heroes that are given back, reset, or bound to each other. */
export class HeroReturns extends HeroShiftChoice {
  /** The line-ups that the last hero stands in. */
  heroFormations: readonly number[] = [];
  /** What the last answer about a reset at one press said, and what the player has chosen of it. */
  oneResPreData: Partial<hero.S2c_heroOneKeyReset> | null = null;
  chooseId: number[] = [];
  ImmShiftPreData: hero.S2c_trans_rare_preview | null = null;

  equipData(equipId = 0): void {
    this.dispatch('HERO_EQUIP_CHANGE', equipId);
  }

  layoffSuc(reply: Partial<hero.S2c_Disband>): void {
    this.dispatch('HERO_DIS_SUC', reply);
    this.dispatch('HERO_DIS_SUC1', reply);
  }

  /** What a hero would bring who is set back. */
  getGoBackCfgReward({ hero_id, rinfo }: hero.S2c_BackReward): void {
    this.dispatch('HERO_GOBACK_REW', this.sortGoBackRew(RewardHelp.allRewardInfo(rinfo), this.layOffEquip([hero_id])));
  }

  @post
  postHeroBack(reply: hero.S2c_Back) {
    return reply;
  }

  resetSuc(reply: hero.S2c_Reset): void {
    this.dispatch('HERO_RESET_SUC', reply);
  }

  @post
  postOneRestFirstPre(reply: Partial<hero.S2c_heroOneKeyReset>) {
    return this.keepChoice(reply);
  }

  @post
  postOneResetRewardPre(reply: Partial<hero.S2c_heroOneKeyReset>) {
    return this.keepChoice(reply);
  }

  @post
  postoneKeyResetBack(reply: Partial<hero.S2c_heroOneKeyReset>) {
    this.oneResPreData = reply;
  }

  /** The player chooses (1) or leaves out (0) a part of it; one remains. */
  @post
  postSellId(id: number, flag: number) {
    if (flag) this.chooseId.push(id);
    else if (this.chooseId.length > 1) this.chooseId = this.chooseId.filter((one) => one !== id);
    else Toast.popTip(Lang.ONE_KEYRES_TIP1);
  }

  private keepChoice(reply: Partial<hero.S2c_heroOneKeyReset>) {
    this.chooseId = [...(reply.ids ?? [])];
    return (this.oneResPreData = reply);
  }

  onGetHeroFormations({ formIds = [] }: Partial<hero.S2c_hero_formations>): void {
    this.heroFormations = formIds;
    this.dispatch('HERO_FORMATIONS_BACK');
  }

  onGetHeroResetSuc(reply: hero.S2c_resetinfo, isPurchase = false): void {
    this.dispatch(isPurchase ? 'HERO_BUY_RESET_TIME_BACK' : 'HERO_RESET_INFO_BACK', resetInfo(reply));
  }

  onBuyResetTimeSuc(reply: hero.S2c_resetinfo): void {
    this.onGetHeroResetSuc(reply);
  }

  @post
  postHeroCanDel(reply: Partial<hero.S2c_HeroCanDel>) {
    return reply;
  }

  @post
  postGetShiftInfo(reply: Partial<hero.S2c_trans_slot>) {
    return reply;
  }

  @post
  postSetShiftCheck(reply: hero.S2c_trans_set_slot) {
    return reply;
  }

  @post
  postHeroShiftImmortalPreview(reply: hero.S2c_trans_rare_preview) {
    return (this.ImmShiftPreData = reply);
  }

  /** A linked hero fights for another camp now. */
  @post
  heroLinkHeroChangeCamp({ camp }: hero.C2s_link_hero_change_camp, before: number) {
    Vopen('HeroChangeSuccessView', { camp_new: camp, camp_old: before });
  }
}

const resetInfo = ({ left_cnt, left_buycnt, cooltime = 0, need_yb }: hero.S2c_resetinfo): HeroResetInfo => ({
  leftCnt: left_cnt, leftBuyCnt: left_buycnt, coolTime: cooltime, needNum: need_yb,
});
