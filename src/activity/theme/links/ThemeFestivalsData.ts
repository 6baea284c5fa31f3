import type { labourtree, sign_share, themeactivity } from '../../../../build/types/messages';
import { Lang } from '../../../framework/config/Lang';
import { post } from '../../../framework/event/marks';
import { viewCode } from '../../../framework/view/ViewCode';
import { WinPushMgr } from '../../../framework/view/WinPushMgr';
import type { RewardEntry } from '../../../records/RewardHelp';
import { Toast } from '../../../ui/toast/Toast';
import { ThemeActHelper } from '../ThemeActHelper';
import { ThemePuzzleData } from './ThemePuzzleData';

export type WishTree = themeactivity.S2c_wishtree_mainui;
export type SevenLogin = themeactivity.S2c_sevenlogin_mainui;
export type ChrisTree = themeactivity.S2c_ChrisTree_mainui;
export type LabourTree = labourtree.S2c_LabourTree_mainui;
export type SpringSign = themeactivity.S2c_signday_mainui;
export type SignShare = sign_share.S2c_signday_mainui;
export type ShareDay = sign_share.ShareDay;
type SpringDays = Partial<themeactivity.S2c_signday_reward>;
type ShareDays = Partial<sign_share.S2c_signday_reward>;

/** Only windows of this folder announce themselves. */
const ROOM = 'activity/festival';

/** What an event knows of trees, and of days that are signed and shared. */
export class ThemeFestivalsData extends ThemePuzzleData {
  vowMainInfo: WishTree | undefined;
  /** What wishes have brought, until the player has seen it. */
  vowRewards: RewardEntry[] = [];
  /** By sub-type. */
  readonly newHeroData: Record<number, SevenLogin | undefined> = {};
  chrisTreeUI: ChrisTree | undefined;
  laborTreeUiData: LabourTree | undefined;
  /** What the last labour has brought, until the player has seen it. */
  dolaorReward: RewardEntry[] = [];
  springSignUIData: SpringSign | undefined;
  signShareMainInfo: SignShare | undefined;
  /** All days that were ever told, by their numbers. */
  readonly signMap: Record<number, ShareDay> = {};

  constructor() {
    super();
    this.takes(this.postUpdateVowUI, { 134: 1431 });
    this.takes(this.postSetNewHeroInfo, { 135: 1457 });
    this.takes(this.postChrisTreeUI, { 146: 1589 });
    this.takes(this.updateSpringSignUI, { 155: 1671 });
    this.takes(this.postlaborTreeUiBack, { 160: 1853 });
    this.takes(this.postSignMainBack, { 180: 2561 });
  }

  override upThemeViewCfg(cfg: Partial<themeactivity.S2c_themeact_viewcfg>): void {
    super.upThemeViewCfg(cfg);
    this.signDialog();
    // The days can have an icon of their own instead of a tab.
    this.updateIcon();
  }

  // The wish tree

  @post
  postUpdateVowUI(body: WishTree): void {
    this.vowMainInfo = body;
  }

  @post
  postUpdateVow({ index, wishTimes }: themeactivity.S2c_wishtree_make): number {
    Toast.popTip(Lang.VOW_SUCCESS);
    if (this.vowMainInfo) Object.assign(this.vowMainInfo, { wishTimes, wishList: [...(this.vowMainInfo.wishList ?? []), index] });
    return index;
  }

  @post
  postUpdateVowRefresh({ wishTimes }: themeactivity.S2c_wishtree_refresh): void {
    Toast.popTip(Lang.VOW_REFRESH);
    if (this.vowMainInfo) Object.assign(this.vowMainInfo, { wishTimes, wishList: [] });
  }

  /** What was wished has come true. */
  @post
  postVowGranted({ rinfo = [] }: Partial<themeactivity.S2c_wishtree_take>): void {
    this.vowRewards = rinfo;
    if (this.vowMainInfo) this.vowMainInfo.granted = [];
  }

  // Seven days

  @post
  postSetNewHeroInfo(body: SevenLogin): void {
    this.newHeroData[body.actsub_type] = body;
  }

  @post
  postUpdateNewHero({ sign_list = [] }: Partial<themeactivity.S2c_sevenlogin_reward>, subType: number): void {
    const info = this.newHeroData[subType];
    if (info) info.sign_list = sign_list;
  }

  // The fir

  @post
  postChrisTreeUI(body: ChrisTree): ChrisTree {
    return (this.chrisTreeUI = body);
  }

  // The land

  @post
  postlaborTreeUiBack(body: LabourTree): void {
    this.laborTreeUiData = body;
  }

  @post
  postDoLaborTreeBack(reply: labourtree.S2c_LabourTree_make): labourtree.S2c_LabourTree_make {
    const { linfo: land, progress_value, times, rinfo = [] } = reply, { laborTreeUiData: info } = this;
    if (info) {
      const linfo = info.linfo?.map((one) => (one.land_no === land?.land_no ? land : one));
      Object.assign(info, { linfo, progress_value, times });
    }
    this.dolaorReward = rinfo;
    return reply;
  }

  /** The show of the last labour is over. */
  @post
  postrefreshFloor(): void {}

  // The days of spring

  updateSpringSignUI(body: SpringSign): void {
    this.springSignUIData = body;
    this.dispatch('SPRING_SIGN_UPDATEUI', body);
  }

  postGetSpringSignAwardResult(reply: SpringDays): void {
    this.setSpringDays(reply);
    this.dispatch('SPRING_SIGN_SIGN', reply);
  }

  postGetSpringFillCheckResult(reply: SpringDays): void {
    this.setSpringDays(reply);
    this.dispatch('SPRING_SIGN_FILLCHECK', reply);
  }

  private setSpringDays({ signList }: SpringDays) {
    if (this.springSignUIData && signList) this.springSignUIData.signList = signList;
  }

  // Days that are shared

  @post
  postSignMainBack(body: SignShare): void {
    this.signShareMainInfo = body;
    this.enterDays(body.signList);
    this.signDialog();
  }

  @post
  postTakeSign(reply: ShareDays): void {
    this.setShareDays(reply);
  }

  @post
  postTakeReward(reply: ShareDays): void {
    this.setShareDays(reply);
  }

  @post
  postShareSetShare(reply: sign_share.S2c_SetShare): void {
    this.setShareState(reply);
  }

  @post
  postGetShareReward(reply: sign_share.S2c_GetShareReward): void {
    this.setShareState(reply);
  }

  /** Shows the days to who has just come in, where the server wants it; once it is known how they look. */
  signDialog(): void {
    const { signShareMainInfo: info } = this;
    if (info?.show_box !== 1) return;
    const view = ThemeActHelper.popUpOf(this.getThemeActivityViewByType(info.act_type, info.actsub_type));
    if (!view || viewCode.roomOf(view) !== ROOM) return;
    info.show_box = 0;
    WinPushMgr.addWin({ view, doViews: ['AirShipView'], isNews: true });
  }

  private setShareDays({ signList = [] }: ShareDays) {
    if (this.signShareMainInfo) this.signShareMainInfo.signList = signList;
    this.enterDays(signList);
  }

  private setShareState({ share_state }: { share_state: number }) {
    if (this.signShareMainInfo) this.signShareMainInfo.share_state = share_state;
  }

  private enterDays(days: readonly ShareDay[] = []) {
    for (const day of days) this.signMap[day.day_no] = day;
  }
}
