/*
 * Adds a number and a note to the common row of a ranking. Both depend on the `type` and `num`
 * that PeakRankView puts into its rows, read here from roleInfo.extar.
 */
import type { Parts } from '../../../engine';
import { Lang } from '../../../framework/config/Lang';
import { StringUtils } from '../../../framework/util/StringUtils';
import { onPaper } from '../../../ui/kit/look';
import { CmnRankItem } from '../../../ui/rank/CmnRankItem';
import type { RankItem } from '../../../ui/rank/RankItem';
import { RankRowSkin } from '../../../ui/rank/rankSkins';
import type { PeakRank } from './PeakRankView';

/**
 * Kinds of ranking as PeakRankView asks for them, tab index + 1: the second tab, index 1, is 2.
 */
const Ranking = { ARENA: 2, GIVERS: 3 } as const;

const skin = {
  ...RankRowSkin,
  lblScore: { ...RankRowSkin.lblScore, midY: 14 },
  lblNote: { is: 'Label', ...onPaper.note, size: 20, right: 28, midY: -20 },
} satisfies Parts<'own' | 'top' | 'other'>;

/** A place of the championship, of its arena, or of its givers. */
export class PeakRankItem extends CmnRankItem<typeof skin> {
  static override skin: object = skin;

  protected override setUI({ roleInfo }: RankItem): void {
    // A missing number and 0 are treated alike, and both labels stay empty.
    const { lblScore, lblNote } = this.ui, { type, num } = (roleInfo?.extar ?? {}) as Partial<PeakRank>, isShown = !!num;
    const values = { [Ranking.ARENA]: StringUtils.format(Lang.RANK_NUM, num ?? 0), [Ranking.GIVERS]: `${num}` };
    const notes = { [Ranking.ARENA]: Lang.PEAK_LAST_PLACE, [Ranking.GIVERS]: Lang.PEAK_GIVEN };
    // The championship itself, kind 1, has no entry in either table, so its rows show neither
    // number nor note.
    lblScore.text = isShown ? (values[type as 2 | 3] ?? '') : '';
    lblNote.text = isShown ? (notes[type as 2 | 3] ?? '') : '';
  }
}
