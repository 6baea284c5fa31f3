import { RewardView } from './RewardView';

/** Shows what fragments became. */
export class BagDebirsRewardView extends RewardView {}
