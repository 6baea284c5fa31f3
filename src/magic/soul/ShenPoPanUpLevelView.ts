/*
 * Compares the present grade of a hero's plate with the next one and asks the server for the rise.
 * The table row of the present grade gives the picture and the costs, and the rings open at both
 * grades give the steps; SoulRiseWin is handed the lot in one record. The request carries the hero
 * alone, so only the id is kept after opening.
 */
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { HeroModel } from '../../hero/HeroModel';
import { AttrUtil } from '../../records/AttrUtil';
import { PropItemInfo } from '../../records/PropItemInfo';
import { openRings } from './disk';
import { UniverRedType } from './elements';
import type { SoulStep } from './ShenPoAttributeItem';
import { soulCosts } from './soulCosts';
import { SoulRiseWin } from './SoulRiseWin';
import { UniverseCtrl } from './UniverseCtrl';
import { UniverseModel } from './UniverseModel';

/** The plate of a soul disk rises a grade. */
export class ShenPoPanUpLevelView extends SoulRiseWin {
  override winName = '印盘精炼';
  private heroId = 0;

  /**
   * Both values arrive as one pair, and the grade must have a row in GodPlateUpGrade.
   */
  override open([heroId, grade]: readonly [heroId: number, grade: number]): void {
    super.open();
    this.heroId = heroId;
    const row = Conf.GodPlateUpGrade[grade]!, heroNo = HeroModel.ins().heroInfo[heroId]?.HeroNo ?? 0;
    this.show({
      thing: PropItemInfo.createCfgItem(row.ItemNo, 0, false), steps: stepsOf(heroNo, grade), costs: soulCosts(row),
      isMax: !Conf.GodPlateUpGrade[grade + 1],
    });
    this.refreshOn(this.showRed, UniverseModel.ins().univerRed);
  }

  protected override send(): void {
    UniverseCtrl.ins().plateUpGradeReq(this.heroId);
  }

  private showRed() {
    this.ui.btnSure.red = UniverseModel.ins().getRedByType(this.heroId, UniverRedType.SHENPAN);
  }
}

/** The grade, the rings that are open, and what each of them brings. */
function stepsOf(heroNo: number, grade: number): SoulStep[] {
  // Object.entries makes the ring numbers strings on both sides, so they can be compared directly
  // below.
  const [now, next] = [openRings(heroNo, grade), openRings(heroNo, grade + 1)].map((rings) => Object.entries(rings));
  // If no ring is listed for the next grade, the present one counts as the last.
  const isMax = !next!.length;
  const attrOf = (no: number) => AttrUtil.getAttrArr(Conf.GodSoulAttrs[no]!)[0];
  // Only rings that are open now get a line; one that opens with the next grade shows in the
  // number of rings. With two rings now and three next there are four lines: grade, "2" to "3",
  // and two bonuses.
  const bonuses = now!.map(([ring, { Attr }]) => {
    // A ring that is not found at the next grade keeps its present attribute, so both sides read
    // the same.
    const attr = attrOf(Attr), after = attrOf(next!.find(([one]) => one === ring)?.[1].Attr ?? Attr);
    return { title: StringUtils.format(Lang.SHENPO_ADD, attr?.attrName), currAtt: attr?.attrValue ?? '', nextAtt: after?.attrValue, isMax };
  });
  return [
    { title: Lang.SHENPO_JINGLIAN, currAtt: `${grade}`, nextAtt: `${grade + 1}`, isMax },
    { title: Lang.SHENPO_HUANNUM, currAtt: `${now!.length}`, nextAtt: `${next!.length}`, isMax },
    ...bonuses,
  ];
}
