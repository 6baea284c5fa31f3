/*
 * Draws a hero of the votes as a cell of a grid, with a bar filled to his share. The rating window
 * merges rate and isSel into the hero's own record, so one object feeds both the avatar and the
 * marks.
 */
import type { Parts } from '../../../engine';
import { Conf } from '../../../framework/config/Conf';
import type { HeroItemInfo } from '../../../records/HeroItemInfo';
import { fitWords } from '../../../ui/kit/fitWords';
import { full, onPaper, ticked } from '../../../ui/kit/look';
import { PeakItemBase } from '../PeakItemBase';
import { inPercent } from './inPercent';

/** A hero, with how many of all expect him: in percent. */
export interface RatedHero extends HeroItemInfo {
  rate: number;
  /**
   * Written by the window whenever its choice or its list changes; the cell only reads it.
   */
  isSel: boolean;
}

const NAME = 20;

const skin = {
  self: { is: 'Self', width: 141, height: 186 },
  imgBack: { is: 'Picture', ...full },
  hero: { is: 'AvatarItemView', midX: 0, top: 10, touchable: false },
  labName: { is: 'Label', ...onPaper.note, size: NAME, midX: 0, top: 112 },
  bar: { is: 'Bar', glideMs: 0, left: 10, right: 10, bottom: 12, colour: 'gold' },
  imgSel: { ...ticked, right: 4, top: 4 },
} satisfies Parts;

/** A hero in the votes of a topic. */
export class PeakPredictionRatingHero extends PeakItemBase<RatedHero, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    const { imgBack, hero, labName, bar, imgSel } = this.ui, { HeroNo, rate, isSel } = this.data;
    hero.data = this.data;
    // A number that the table does not hold gives an empty name, not an error.
    labName.text = Conf.HeroData[HeroNo]?.Name ?? '';
    fitWords(labName, NAME, 125, 28);
    imgBack.source = isSel ? 'kit/row-own' : 'kit/row';
    // Rounds up, so 1 vote of 300 reads 1% and not 0%.
    bar.textOf = inPercent;
    bar.value = rate;
    imgSel.visible = isSel;
  }
}
