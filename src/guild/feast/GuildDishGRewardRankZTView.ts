import { GuildDishGRewardRankView } from './GuildDishGRewardRankView';

/** The same for a theme event. */
export class GuildDishGRewardRankZTView extends GuildDishGRewardRankView {}
