import type { hero } from '../../build/types/messages';
import { BagModel } from '../bag/BagModel';
import { post } from '../framework/event/marks';
import { TimerMgr } from '../framework/event/TimerMgr';
import { Vopen } from '../framework/view/ViewMgr';
import type { HeroItemInfo } from '../records/HeroItemInfo';
import { HeroPlayBackRinfo } from '../records/HeroPlayBackRinfo';
import { HeroPlayBackShowRewardData } from '../records/HeroPlayBackShowRewardData';
import type { PropItemInfo } from '../records/PropItemInfo';
import { HeroRedPoints } from './HeroRedPoints';

/** The last rank among the heroes of all players that is told. */
const LAST_RANK = 100;
const BREAK_PAUSE = 500;
const LOCKED = 1;

/** The heroes of the player: what the server's answers change, and their red points. */
export class HeroModel extends HeroRedPoints {
  /** False while the window of a break is still to come. */
  isCanUpgrade = true;
  heroRank: { Id: number; Rank: number } | null = null;
  /** Has the player seen that this hero became a god? And where its effect has played? */
  clickGod = false;
  playEffPos: readonly number[] = [];
  /** By hero: does it show the red points of its things? */
  readonly ItemRedStu: Record<number, number> = {};

  override onInitAssociatedRP(): void {
    const bag = BagModel.ins();
    const own = (event: string) => ({ model: this, event });
    this.hearRedPoints();
    // Fragments are merged to heroes while there is room for them.
    bag.heroRoom = () => this.heroBagNum;
    bag.associated(bag.postStoneTab, own('HERO_BAG_CHANGE'), own('HERO_ADD_CHANGE'), own('HERO_DEL_BAKC'));
    this.associated(() => this.postXuKongRed(), own('HERO_FRAME_BAKC'), own('HERO_PROP_CHANGE'), own('HERO_ADD_CHANGE'));
  }

  // What the server answers

  /** `quiet` shows no window where the hero has broken through. */
  heroGradeChange({ id, grade }: hero.S2c_UpGrade, quiet = false): void {
    const hero = this.heroInfo[id];
    if (!hero) return;
    hero.Grade = grade;
    if (!quiet && this.getbreakNeedGradeArr().includes(grade - 1)) this.showBreak(id);
    this.dispatch('HERO_GRADE_CHANGE', id);
  }

  heroGradeFail(): void {
    this.dispatch('HERO_GRADE_FAIL');
  }

  private showBreak(id: number) {
    this.isCanUpgrade = false;
    TimerMgr.ins().delayTimer(BREAK_PAUSE, () => {
      this.isCanUpgrade = true;
      Vopen('HeroBreGraSucPopView', id);
    }, this);
  }

  @post
  lockData({ id, type }: hero.S2c_Lock) {
    const hero = this.heroInfo[id];
    if (!hero) return false;
    hero.LockType = type;
    this.dispatch('HERO_LOCK_CHANGE', id);
    return id;
  }

  isLocked({ LockType }: HeroItemInfo): boolean {
    return LockType === LOCKED;
  }

  /** What the next places for heroes cost. */
  heroBagNumInfo(reply: hero.S2c_hero_opengrid_ui): void {
    this.dispatch('HERO_BAG_NUM', reply);
  }

  changeBagNum(reply: hero.S2c_hero_opengrid): void {
    this.dispatch('HERO_BAG_CHANGE', reply);
  }

  onHeroRankSuc({ hero_id, rank, is_click, pos }: hero.S2c_herorank): void {
    this.heroRank = { Id: hero_id, Rank: rank > 0 && rank <= LAST_RANK ? rank : 0 };
    this.clickGod = !!is_click;
    this.playEffPos = pos ?? [];
    this.dispatch('HERO_RANK_BACK');
  }

  /** The player has seen that this hero became a god. */
  @post
  postClickGod({ hero_id, is_click }: hero.S2c_IsClick) {
    this.clickGod = !!is_click;
    return is_click ? hero_id : undefined;
  }

  /** The effect of that place has played. */
  @post
  postHasPlayEff({ is_click, pos = [] }: Partial<hero.S2c_IsClick>, played?: number) {
    this.playEffPos = pos;
    return is_click ? played : undefined;
  }

  /** What a hero would be at another level or star rank. */
  @post
  postHeroNextGradeScore(reply: hero.S2c_hero_nextgrade_score) {
    return reply;
  }

  @post
  postSetItemRedBack({ hero_id, is_show }: hero.S2c_SetItemRed) {
    this.ItemRedStu[hero_id] = is_show;
  }

  /** What giving heroes back would bring, as the reward windows take it. */
  buildShowRewardData(rewards: PropItemInfo[], showType = 1): HeroPlayBackShowRewardData {
    const data = new HeroPlayBackShowRewardData();
    data.rinfo = rewards.map(
      ({ PropType, ItemNo, Num = 0, Rare, FashionNo }) => new HeroPlayBackRinfo(PropType, ItemNo, Num, Rare, FashionNo),
    );
    data.show_type = showType;
    return data;
  }
}
