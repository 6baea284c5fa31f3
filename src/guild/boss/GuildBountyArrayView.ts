import { ArrayView } from '../../hero/formation/ArrayView';

/** The line-up for the bounty boss of the guild. */
export class GuildBountyArrayView extends ArrayView {}
