import type { platform_league } from '../../../build/types/messages';
import { InBattleWin2 } from '../../battle/curtain/InBattleWin2';
import { FightCtrl } from '../../battle/flow/FightCtrl';
import { FightModel } from '../../battle/flow/FightModel';
import type { Outcome } from '../../battle/result/Outcome';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { BaseModel } from '../../framework/event/BaseModel';
import { call } from '../../framework/event/features';
import { post } from '../../framework/event/marks';
import { TimerMgr } from '../../framework/event/TimerMgr';
import { onSetback } from '../../framework/net/setback';
import { utilHooks } from '../../framework/util/utilHooks';
import { Vmgr, Vopen } from '../../framework/view/ViewMgr';
import { RoleAttr } from '../../role/RoleAttr';
import { RoleModel } from '../../role/RoleModel';
import { Toast } from '../../ui/toast/Toast';

export const LEAGUE_FIGHT = 154;
/** The parts of a season. */
const Open = { RUNS: 1, SETTLES: 2 } as const;
/** What else the server prepares: the championship, or the groups of the next season. */
const PEAK_FORMS = 2;
export const GROUPS_FORM = 3;
const TAKEN = 1;
const TICK = 200;

export type Result = platform_league.S2s_BattleFinish;

/** How the player stands, with what the client knows besides. */
export interface TierInfo extends platform_league.S2c_GetTierInfo {
  /** His place in the cloud top, 0 for none. */
  s_rank_no: number;
  /** His cups are others than at his last look. */
  openChangeView?: boolean;
  /** The battlefield that he has come up to meanwhile. */
  newBreakTier?: number;
}

/** Rankings as their windows hear of them. */
export type Ranks = Partial<platform_league.S2c_GetRank>;

/** Opponents, and whether the player has only looked for the first time. */
export interface Matched extends platform_league.S2c_MatchUi {
  isFirst?: boolean;
}

/** The league of all platforms: its season, the player's tier, likes and shares, and results that come late. */
export class AbattoirModel extends BaseModel {
  mainInfo: platform_league.S2c_MainUi | undefined;
  /** How the player stands, while the league is open on his screen. */
  dt: TierInfo | undefined;
  /** Are his battles only told? */
  skip = false;
  /** Battles whose view has closed before their result came, and until when it is waited for. */
  waitLongResult: { fid: string; waitTime: number }[] = [];
  /** The battle whose result was shown last. */
  private seenFid = '';
  /** The line was lost since the last challenge: perhaps its battle never came. */
  isLost = false;
  shareCdEnd = 0;
  private toldLeft = 0;
  leftLikeCnt = 0;
  /** What the loaded ranking's likes count for: 2 all servers, 1 the zone. */
  lickType: number | undefined = 0;
  private ranks: readonly platform_league.Rank[] = [];
  rankSelIdx = 0;
  /** May the notice still open that his cups have changed? */
  showTip = true;

  override init(): void {
    onSetback((refused) => refused === undefined && (this.isLost = true), this);
  }

  override reset(): void {
    this.shareCdEnd = 0;
    this.showTip = true;
  }

  // The season

  @post
  onMainInfo(info: platform_league.S2c_MainUi): void {
    this.mainInfo = info;
  }

  /** Can the league be played? `tells` says so where it cannot. */
  open(tells = false): boolean {
    const { is_open } = this.mainInfo ?? {}, isOpen = is_open === Open.RUNS || is_open === Open.SETTLES;
    if (!isOpen && tells) Toast.popTip(Lang.ACT_NOT_OPEN);
    return isOpen;
  }

  /** Can the championship be entered? */
  checkPeakOpen(): boolean {
    const state = this.mainInfo?.dis_state, isOpen = state !== PEAK_FORMS && state !== GROUPS_FORM;
    if (!isOpen) Toast.popTip(Lang.ACT_NOT_OPEN);
    return isOpen;
  }

  // Tiers

  /** The battlefield of a tier. */
  typeOfTier(tier: number): number | undefined {
    return Conf.PlatformLeagueTier[tier]?.TierType;
  }

  /** The tier of so many cups, and its battlefield. */
  getTierByCup(cups: number): { tierNo: number; type: number } | undefined {
    const rows = Conf.PlatformLeagueTier;
    for (let tierNo = 1; rows[tierNo]; tierNo++) {
      const { StartCnt, EndCnt, TierType: type } = rows[tierNo]!;
      if (cups >= StartCnt && (!EndCnt || cups <= EndCnt || !rows[tierNo + 1])) return { tierNo, type };
    }
    return undefined;
  }

  @post
  onGetTierInfo(info: platform_league.S2c_GetTierInfo) {
    const { s_get_cnt: cups, s_tier_no, co_tier_no } = info, before = info.o_get_cnt || cups;
    const dt: TierInfo = {
      ...info, co_tier_no: co_tier_no || s_tier_no, s_rank_no: Number(RoleModel.ins().getAttrValue(RoleAttr.CloudTopArenaUnlockRank)) || 0,
    };
    if (this.showTip && cups !== before) {
      const now = this.getTierByCup(cups)?.type ?? 0;
      this.showTip = false;
      dt.openChangeView = true;
      if (now > (this.getTierByCup(before)?.type ?? 0)) dt.newBreakTier = now;
    }
    return (this.dt = dt);
  }

  @post
  onChallengeTimesUpdate(counts: platform_league.S2c_GetActCnt) {
    const { buy_cnt, l_battle_cnt, all_buy_cnt } = counts;
    if (this.dt) Object.assign(this.dt, { buy_cnt, l_battle_cnt, all_buy_cnt });
    return counts;
  }

  @post
  onGetTierReward(reply: Partial<platform_league.S2c_GetTierReward>) {
    const { tier_nos = [] } = reply, { tier_info } = this.dt ?? {};
    if (!tier_nos.length || !tier_info) return false;
    for (const tier of tier_info) if (tier_nos.includes(tier.tier_no)) tier.tier_state = TAKEN;
    return reply;
  }

  @post
  onViewRoles(reply: platform_league.S2c_GetTierRole) {
    return reply;
  }

  @post
  onGetScreenInfo(reply: Partial<platform_league.S2c_GetSurname>) {
    return reply;
  }

  // Challenges

  @post
  onMatch(reply: Matched) {
    this.skip = !!reply.skip_state;
    return reply;
  }

  @post
  onPushMatchInfo(reply: platform_league.S2c_MatchUi) {
    return reply;
  }

  @post
  onSetSkipState(reply: platform_league.S2c_SetSkip) {
    this.skip = !!reply.skip_state;
    return reply;
  }

  /** The player's side of a battle. */
  getMyFightInfo({ role_left, role_right }: Result): platform_league.Cups {
    return RoleModel.checkSelfUid(role_right.uid) ? role_right : role_left;
  }

  /** A battle has ended: its view shows it, or the curtain once it lifts, or who has waited for it in vain. */
  onFightResult(result: Result): void {
    const { fid } = result, record = { type: LEAGUE_FIGHT, resultData: { ...result }, fids: [fid], fid };
    if (Vmgr.getView('AbattoirMainView')) call('AbattoirCtrl.sendGetTierInfo');
    if (this.skip) return InBattleWin2.setCB(() => this.showResult(record));
    const late = this.waitLongResult.find((one) => one.fid === fid);
    if (late) {
      this.waitLongResult = this.waitLongResult.filter((one) => one !== late);
      if (utilHooks.serverTime() < late.waitTime) this.showResult(record);
      return;
    }
    if (this.isLost && !FightCtrl.ins().getFightViewByType(LEAGUE_FIGHT)) return this.showResult(record);
    FightModel.ins().setFightResult(record, LEAGUE_FIGHT, false);
    this.dispatch(`EVENT_FIGHT_RESULT${LEAGUE_FIGHT}`);
  }

  /** Its window; who has come up to another battlefield sees that first. After a lost line the server may say it again. */
  showResult(record: Outcome): void {
    const [fid = ''] = record.fids ?? [];
    if (fid && fid === this.seenFid) return;
    this.seenFid = fid;
    const { before_cnt, after_cnt } = this.getMyFightInfo(record.resultData as unknown as Result);
    const typeOf = (cups: number) => this.getTierByCup(cups)?.type ?? 0, open = () => void Vopen('AbattoirFightResultView', record);
    if (typeOf(after_cnt) > typeOf(before_cnt)) Vopen('AbattoirBreakView', typeOf(after_cnt) - 1, open);
    else open();
  }

  // Rankings and battles of others

  /** `type`: what likes in it count for. */
  @post
  onGetRank(reply: Ranks, type?: number) {
    this.lickType = type;
    this.ranks = reply.rank_role ?? [];
    this.countLikes(reply.set_like_cnt);
    return reply;
  }

  @post
  onLike(reply: platform_league.S2c_SetLike) {
    const { uid, server_id, set_type, set_like_cnt } = reply;
    if (set_type !== this.lickType) return false;
    const liked = this.ranks.find((one) => one.uid === uid && one.server_id === Number(server_id));
    if (liked) Object.assign(liked, { like_state: 1, like_cnt: liked.like_cnt + 1 });
    this.countLikes(set_like_cnt);
    return reply;
  }

  private countLikes(given = 0) {
    this.leftLikeCnt = Conf.PlatformLeagueBase.LikeCntDay - given;
  }

  @post
  onGetRecord(reply: Partial<platform_league.S2c_GetRecored>) {
    Vopen('AbattoirRecordView', reply);
    return reply;
  }

  @post
  onCompetitionEvent(reply: Partial<platform_league.S2c_GetTierMatch>) {
    return reply;
  }

  @post
  onCompetitionCollectionEvent(reply: Partial<platform_league.S2c_GetTierMatch>) {
    return reply;
  }

  @post
  onCompetitionLike(reply: platform_league.S2c_SetHotLike) {
    return reply;
  }

  @post
  onCompetitionCollect(reply: platform_league.S2c_SetCollect) {
    if (reply.set_type) Toast.popTip(Lang.ABATTOIR_TIP24);
    return reply;
  }

  /** The player has shared a battle: for a while he cannot share another one. */
  @post
  setShareCdEnd(): void {
    this.shareCdEnd = utilHooks.serverTime() + Conf.PlatformLeagueBase.ShareCd;
    TimerMgr.ins().remove(this.postShareLeft, this);
    TimerMgr.ins().doTimer(TICK, 0, this.postShareLeft, this);
    this.postShareLeft();
  }

  /** So many seconds until the player can share another one. */
  get shareLeft(): number {
    return Math.max(0, Math.ceil(this.shareCdEnd - utilHooks.serverTime()));
  }

  /** Tells each second that has passed. */
  @post
  postShareLeft(): number | false {
    const { shareLeft } = this, isNew = shareLeft !== this.toldLeft;
    this.toldLeft = shareLeft;
    if (!shareLeft) TimerMgr.ins().remove(this.postShareLeft, this);
    return isNew && shareLeft;
  }
}
