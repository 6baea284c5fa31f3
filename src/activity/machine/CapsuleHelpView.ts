import { LotteryHelpView } from '../theme/LotteryHelpView';

/** The rules of a machine, and how likely each thing is. */
export class CapsuleHelpView extends LotteryHelpView {}
