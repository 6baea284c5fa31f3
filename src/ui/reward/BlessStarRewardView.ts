import { RewardView } from './RewardView';

/** Shows what a blessing star brought. */
export class BlessStarRewardView extends RewardView {}
