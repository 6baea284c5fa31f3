import { RewardView } from './RewardView';

/** Shows rewards beside those of another window. */
export class RewardView1 extends RewardView {}
