/*
 * Fills the score part of a base row with a chapter and section title and a star count, and brings
 * in a notice in place of the stars while the score is zero or absent.
 */
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { MonRaceJingJieItemSkin } from './monRaceSkins';
import { MonRankItem } from './MonRankItem';

/** A row of the star chapters: where somebody stands, and how many stars he has. */
export class JingJieTBMonRankItem extends MonRankItem<typeof MonRaceJingJieItemSkin> {
  static override skin: object = MonRaceJingJieItemSkin;
  protected override readonly nameRoom = 190;

  protected override showScore(): void {
    const { labSection, labScore, labEmpty, grpStars } = this.ui, { Score, Chapter, Section } = this.data;
    // Zero counts as no stars, just like a missing Score: the group goes and labEmpty speaks
    // instead.
    grpStars.visible = !!Score;
    labEmpty.text = Score ? '' : Lang.NOT_STARS_YET;
    labSection.text = StringUtils.format(Lang.JINGJIE_TB_SECTION_TITLE, Chapter, Section);
    labScore.text = `${Score}`;
  }
}
