import { StarKingTaskTabView } from '../../contest/StarKingTaskTabView';

/** The tasks of who guesses on contests. */
export class PeakTaskTabView extends StarKingTaskTabView {}
