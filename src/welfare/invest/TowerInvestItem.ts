/*
 * Makes a row of the list out of one floor: `goal` joins the floor with what `TowerInvestModel`
 * knows, and `claim` sends the same id and floor to the server.
 */
import { Lang } from '../../framework/config/Lang';
import { PropType } from '../../records/PropType';
import { ItemRendererEffect } from '../../ui/item/ItemRendererEffect';
import { type Goal, GoalRow } from '../../ui/reward/GoalRow';
import { TowerInvestCtrl } from './TowerInvestCtrl';
import { TowerInvestModel } from './TowerInvestModel';

interface TowerFloor {
  /** The row of `TowerInvest`. */
  readonly id: number;
  readonly floor: number;
  readonly reward: number;
}

/** What a floor of the tower pays to who has invested. */
export class TowerInvestItem extends GoalRow<TowerFloor> {
  protected goal(): Goal {
    // The floor reached last counts as won: with `lv` 30, floor 30 is won and 31 is not. A floor
    // won without paying loses its progress text, yet `isReached` stays false until the investment
    // is bought.
    const { id, floor, reward } = this.data, model = TowerInvestModel.ins(), isWon = floor <= model.lv;
    return {
      text: `命运之殿通关${floor}层`, progress: isWon ? '' : Lang.NOREACH1, rewards: PropType.getFirstRewardList(reward),
      isReached: isWon && model.isPay(id), isTaken: !!model.getInfo(id)?.rewards.includes(floor),
    };
  }

  protected claim(): void {
    TowerInvestCtrl.ins().requestTowerReward(this.data.id, this.data.floor);
  }

  protected override dataChanged(): void {
    super.dataChanged();
    ItemRendererEffect.pullDownAuto(this);
  }
}
