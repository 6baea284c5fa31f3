import { RewardView } from './RewardView';

/** Shows a source ware that was made. */
export class SourceWareCompoundSuccessView extends RewardView {}
