import type { themeactivity } from '../../../../build/types/messages';
import { Conf } from '../../../framework/config/Conf';
import { post } from '../../../framework/event/marks';
import type { PropItemInfo } from '../../../records/PropItemInfo';
import { RewardModel } from '../../../ui/reward/RewardModel';
import type { LimitedHeroInfo } from '../LimitedHeroListItem';
import { ThemePagesData } from './ThemePagesData';

export type DrawCard = themeactivity.S2c_chouka_ui;
export type SummonGoal = themeactivity.SummonGoal;

/** How the server shows what summons have brought. */
const SUMMONED = 4;

/** What an event knows of summons. */
export class ThemeDrawsData extends ThemePagesData {
  /** The event that has asked for summons whose rewards are still to come. */
  static summoning: ThemeDrawsData | null = null;
  drawCardInfo: DrawCard | undefined;
  /** What the last ones have brought, until the player has seen it. */
  drawCardRewards: PropItemInfo[] = [];
  /** The hero or spirit that the player marks as his heart, before he confirms it. */
  private downNo = 0;

  constructor() {
    super();
    this.takes(this.updateDrawCardView, { 105: 813 });
    this.observe(RewardModel.ins().postRewardShow, this.onRewards);
  }

  updateDrawCardView(body: DrawCard): void {
    this.drawCardInfo = body;
    this.tell('THEME_DRAWCARD_VIEW', body);
  }

  private onRewards({ show_type, rewardList }: { show_type: number; rewardList: PropItemInfo[] }) {
    if (ThemeDrawsData.summoning !== this || show_type !== SUMMONED) return;
    ThemeDrawsData.summoning = null;
    this.drawCardRewards = [...rewardList];
    this.postDrawCardRewards();
  }

  @post
  postDrawCardRewards(): void {}

  getDrawCardInfo(): DrawCard | undefined {
    return this.drawCardInfo;
  }

  /** The hero that the player has at heart. */
  getSelectNo(): number {
    return this.drawCardInfo?.hero_no ?? 0;
  }

  getDownNo(): number {
    return this.downNo;
  }

  setDownNo(no: number): void {
    this.downNo = no;
  }

  @post
  updateDrawCardTask({ taskinfo = [] }: Partial<themeactivity.S2c_chouka_limited_getreward>): void {
    if (this.drawCardInfo) this.drawCardInfo.taskinfo = taskinfo;
  }

  @post
  getDrawCardTaskInfo(goals: Partial<themeactivity.S2c_chouka_limited_main>) {
    return goals;
  }

  /** What can be drawn with that hero or spirit at heart, and how likely it is: the heart first, then other heroes. */
  getDrawCardPro(no: number): LimitedHeroInfo[] {
    const { hinfo = [], einfo = [], rinfo = [] } = this.drawCardInfo ?? {}, isSpirit = !!Conf.ItemData[no];
    const rate = isSpirit ? einfo.find(({ elf_no }) => elf_no === no)?.elf_rate : hinfo.find(({ hero_no }) => hero_no === no)?.hero_rate;
    const heart: LimitedHeroInfo[] = no ? [{ tagtype: isSpirit ? 'item' : 'hero', no, count: 1, RewardRate1: rate }] : [];
    const shown = rinfo.flatMap(({ show_rewardrate: RewardRate1 = 0, ...reward }) => (RewardRate1 > 0 ? [{ ...reward, RewardRate1 }] : []));
    return [...heart, ...shown.filter(isHero), ...shown.filter((reward) => !isHero(reward))];
  }
}

const isHero = ({ tagtype }: LimitedHeroInfo) => tagtype === 'hero';
