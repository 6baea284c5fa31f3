import { RewardView } from './RewardView';

/** Shows what a wish brought. */
export class RewardWishBottleView extends RewardView {}
