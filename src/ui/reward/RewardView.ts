import { TimerMgr } from '../../framework/event/TimerMgr';
import type { ViewClass } from '../../framework/view/View';
import { Vmgr, Vopen } from '../../framework/view/ViewMgr';
import { call, feature } from '../../framework/event/features';
import type { PropItemInfo } from '../../records/PropItemInfo';
import { TakeCardInfo } from '../../records/TakeCardInfo';
import { CommonRewardView, type RewardOptions } from './CommonRewardView';
import { RewardModel } from './RewardModel';

const SETTLED = 800;
const RARE = 3;
const CARD = 'HeroCardView';

/** Shows rewards. New heroes among them present themselves. */
export class RewardView extends CommonRewardView {
  static showView(options: RewardOptions): void {
    Vopen('RewardView', options);
  }

  override refreshRewardList(): void {
    super.refreshRewardList();
    TimerMgr.ins().delayTimer(SETTLED, RewardModel.ins().updateRewardView, RewardModel.ins());
  }

  override close(): void {
    super.close();
    Vmgr.off('close', this.cardClosed, this);
    if (feature('SkyCrackModel')?.showMapBox) call('SkyCrackCtrl.tryShowChooseTreasureView');
  }

  /** The other rewards wait until the hero's card is closed. */
  protected override landed(reward: PropItemInfo): void {
    const { PropType, IsNewHero, Rare = 0 } = reward;
    if (PropType !== 'hero' || !(IsNewHero || (this.viewPram.isShowRarity && Rare >= RARE))) return;
    this.effect4List.running = false;
    Vmgr.on('close', this.cardClosed, this);
    Vopen(CARD, TakeCardInfo.ofReward(reward), !!IsNewHero);
  }

  private cardClosed({ data }: { data: ViewClass }) {
    if (data.name !== CARD) return;
    Vmgr.off('close', this.cardClosed, this);
    this.effect4List.running = true;
    this.effect4List.runNextEffect();
  }
}
