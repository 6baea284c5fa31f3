import { HeroCtrl } from '../../hero/HeroCtrl';
import { HeroModel } from '../../hero/HeroModel';
import type { PropItemInfo } from '../../records/PropItemInfo';
import type { ConfirmOptions } from '../../ui/dialog/ConfirmOptions';
import { ConfirmWin } from '../../ui/dialog/ConfirmWin';
import { RewardModel } from '../../ui/reward/RewardModel';

/** Offers to dismiss those who are too many, and shows what that brought. */
export class LayOffOffer {
  private rewards: PropItemInfo[] | null = null;

  /** Nothing is asked where nobody is too many. `agreed` runs after a yes. */
  ask(question: ConfirmOptions, agreed?: () => void): void {
    const ids = HeroModel.ins().getAutoLayOffHero();
    if (!ids.length) return;
    ConfirmWin.show({
      ...question,
      cbFun: (button) => {
        if (button !== 1) return;
        this.rewards = HeroModel.ins().layoffRew(ids);
        HeroCtrl.ins().sendLayOffMsg(ids);
        agreed?.();
      },
    });
  }

  /** Heroes have been dismissed. False where nobody was asked for it here. */
  succeeded(): boolean {
    const { rewards } = this;
    if (!rewards) return false;
    this.rewards = null;
    const { rinfo, show_type } = HeroModel.ins().buildShowRewardData(rewards);
    RewardModel.ins().showRewardInfo(rinfo, Number(show_type));
    return true;
  }
}
