import { ArrayView } from '../../hero/formation/ArrayView';

/** The line-up for a boss of the guild's trial. */
export class GuildBossArrayView extends ArrayView {}
