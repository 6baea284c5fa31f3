import { BaseFightResult } from '../../../battle/result/BaseFightResult';

/** The result of a battle of a story. */
export class PlotFightResult extends BaseFightResult {}
