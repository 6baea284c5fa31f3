/*
 * Turns the shared rank row into a row for the auditions: the score is left out of the skin, and a
 * label for the player's own words is added beneath the parts already in the name column.
 */
import type { Parts } from '../../../engine';
import { Lang } from '../../../framework/config/Lang';
import { onPaper } from '../../../ui/kit/look';
import { CmnRankItem } from '../../../ui/rank/CmnRankItem';
import type { RankItem } from '../../../ui/rank/RankItem';
import { RankRowSkin } from '../../../ui/rank/rankSkins';

/**
 * Taking lblScore out here keeps it from being spread into the skin below.
 */
const { lblScore: _, grpName, ...row } = RankRowSkin;

const skin = {
  ...row,
  self: { is: 'Self', percentWidth: 100, height: 124 },
  grpName: {
    ...grpName, column: { gap: 5 }, parts: {
      ...grpName.parts, labWords: { is: 'Label', ...onPaper.note, size: 20, colour: onPaper.strong.colour, maxWidth: 350 },
    },
  },
} satisfies Parts<'own' | 'top' | 'other'>;

/** A player of the auditions, with what he says to the others. */
export class PeakCoursePlayerItem extends CmnRankItem<typeof skin> {
  static override skin: object = skin;

  protected override setUI({ roleInfo }: RankItem): void {
    // An empty text falls back to the standard words just like a missing one.
    this.ui.labWords.text = roleInfo?.extar || Lang.PLATFORM_PEAK51;
  }
}
