import { CmnRankRewItem } from '../../ui/rank/CmnRankRewItem';

/** What some places of a contest bring. */
export class SkyPeakRewardItem extends CmnRankRewItem {}
