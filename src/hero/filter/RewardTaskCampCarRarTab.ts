import { ComCampCarRarTab1 } from './ComCampCarRarTab1';
import { RewardTaskCampCarRarTabSkin } from './filterSkins';

/** The same on paper, with more room, for the bounty board. */
export class RewardTaskCampCarRarTab extends ComCampCarRarTab1 {
  static override skin: object = RewardTaskCampCarRarTabSkin;
}
