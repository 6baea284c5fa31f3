import { RewardView } from './RewardView';

/** Shows what a capsule held. */
export class CapsuleRewardView extends RewardView {}
