/*
 * Draws a row whose score belongs to a single hero, and asks for the details of that hero when his
 * picture is tapped. The handler reads the data at the moment of the tap, so it follows the row
 * when other data is set.
 */
import { CommonUtils } from '../../framework/util/CommonUtils';
import { PropItemInfo } from '../../records/PropItemInfo';
import { MonRaceCampItemSkin } from './monRaceSkins';
import { FULL, MonRankItem } from './MonRankItem';
import { MonumentCtrl } from './MonumentCtrl';

/** A row of the best heroes of a camp. A tap on the hero shows him. */
export class MonRankCampItem extends MonRankItem<typeof MonRaceCampItemSkin> {
  static override skin: object = MonRaceCampItemSkin;
  protected override readonly nameRoom = 220;

  protected override addEvents(): void {
    this.addTouchEvent(this.ui.comHero, () => {
      const { RankId, Uid, HeroId } = this.data;
      // MonumentRankView puts the RankId into the row. Without a Uid or a HeroId nothing is sent.
      if (Uid && HeroId) MonumentCtrl.ins().reqRankHeroInfo(RankId, Uid, HeroId);
    });
  }

  protected override showScore(): void {
    const { grpScore, labScore, comHero } = this.ui, { Score = 0, HeroNo, HeroRare: Rare = 1, HeroGrade: Grade, FashionNo } = this.data;
    // Without a hero there is nothing to score, so both go together.
    grpScore.visible = comHero.visible = !!HeroNo;
    labScore.text = CommonUtils.transNum(Score, FULL);
    if (HeroNo) comHero.data = Object.assign(PropItemInfo.createHeroItem({ HeroNo, Rare, Grade }, false), FashionNo && { FashionNo });
  }
}
