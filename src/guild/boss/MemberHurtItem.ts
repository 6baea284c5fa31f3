import { HurtRankItem } from '../../ui/rank/HurtRankItem';

/** A member in a ranking by damage: all are of the same server. */
export class MemberHurtItem extends HurtRankItem {
  protected override readonly withServer = false;
}
