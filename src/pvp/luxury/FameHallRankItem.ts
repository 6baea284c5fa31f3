/*
 * Shows a ranking row whose score gives way to a thumb with the number of likes.
 */
import type { cpfleaguechampion } from '../../../build/types/messages';
import type { Parts } from '../../engine';
import { CmnRankItem } from '../../ui/rank/CmnRankItem';
import type { RankItem } from '../../ui/rank/RankItem';
import { RankRowSkin } from '../../ui/rank/rankSkins';

/**
 * Takes the score label out of the shared row skin, leaving that skin itself unchanged.
 */
const { lblScore: _, ...row } = RankRowSkin;

/**
 * Not touchable: the thumb here only displays the count.
 */
const skin = { ...row, btnLike: { is: 'LikeButton', right: 22, midY: 0, touchable: false } } satisfies Parts<'own' | 'top' | 'other'>;

/** Somebody who was liked in the fame hall. */
export class FameHallRankItem extends CmnRankItem<typeof skin> {
  static override skin: object = skin;

  protected override setUI({ roleInfo }: RankItem): void {
    const { likes: count } = (roleInfo?.extar ?? {}) as Partial<cpfleaguechampion.MatchPlayer>;
    this.ui.btnLike.show({ count, mayLike: true });
  }
}
