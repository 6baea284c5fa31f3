import { RewadrRankItem } from '../../../ui/rank/RewadrRankItem';

/** What some places of the contest bring. */
export class OreRankRewItem extends RewadrRankItem {}
