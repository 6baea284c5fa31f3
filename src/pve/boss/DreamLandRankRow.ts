/*
 * Base row and skin for the dreamland's rankings: it adds damage and score to the common ranking
 * row. The skin is exported so that other rows can build on it, and the type parameter lets them
 * bring their own.
 */
import type { dreamland } from '../../../build/types/messages';
import type { Fits, Parts, Ui } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { StringUtils } from '../../framework/util/StringUtils';
import { onPaper } from '../../ui/kit/look';
import { RankReplaySkin } from '../../ui/rank/rankSkins';
import { TopOtherRankItem } from '../../ui/rank/TopOtherRankItem';

const FIGHT = 31;

/**
 * Takes the replay button out of the borrowed skin; a row that wants one adds it back.
 */
const { btnData: _, ...row } = RankReplaySkin;

/**
 * grpHurt follows the spread, so it wins over a part of that name in the borrowed skin.
 */
export const DreamLandRankSkin = {
  ...row,
  grpHurt: {
    is: 'Group', right: 22, midY: 0, column: { gap: 8, alignX: 'end' }, parts: {
      lbLayerNum: { is: 'Label', ...onPaper.note, size: 20 },
      lblScore: { is: 'Label', ...onPaper.strong, size: 22 },
    },
  },
} satisfies Parts<'own' | 'top' | 'other'>;

/** Somebody in a ranking of the dreamland, with his damage and what it is worth. */
export class DreamLandRankRow<S extends Fits<S> = any> extends TopOtherRankItem<dreamland.Rank, S> {
  static override skin: object = DreamLandRankSkin;

  showOwn(own: dreamland.Rank): void {
    // Set before the data, so that drawing set off by the data already finds 'own'.
    this.state = 'own' as typeof this.state;
    this.data = own;
  }

  protected override dataChanged(): void {
    super.dataChanged();
    const { lbLayerNum, lblScore } = this.ui as Ui<typeof DreamLandRankSkin>, { hurt, jifen } = this.data;
    this.setPlayerInfo(this.data, FIGHT);
    lbLayerNum.text = StringUtils.format(Lang.DREAMLAND_TXT_RANK_HURT, CommonUtils.transNum(hurt, 1));
    lblScore.text = StringUtils.format(Lang.DREAMLAND_TXT_RANK_JIFEN, jifen);
  }
}
