import { RewardView } from './RewardView';

/** Shows the souls that were given. */
export class RewardGiveSoulView extends RewardView {}
