/*
 * Shows the tree's grade in the sky crack, what the next grade adds and costs, and sends the
 * request to raise it. The grade is read from the model's mapInfo at each redraw and is not kept
 * here. A tap on the button passes the cost check of the base class and then goes to the
 * controller. The answer itself only plays a sound; the figures change when the map info is
 * posted.
 */
import type { Parts } from '../../../engine';
import { Conf } from '../../../framework/config/Conf';
import { Lang } from '../../../framework/config/Lang';
import { SoundId } from '../../../framework/sound/SoundId';
import { SoundMgr } from '../../../framework/sound/SoundMgr';
import { StringUtils } from '../../../framework/util/StringUtils';
import type { Attrs } from '../../../records/HeroItemInfo';
import { SkyCrackCtrl } from '../SkyCrackCtrl';
import { SkyCrackModel } from '../SkyCrackModel';
import { starTips } from './addUpSkin';
import { SkyCrackAddUpBaseTabPan } from './SkyCrackAddUpBaseTabPan';

const skin = {
  self: { is: 'Self', percentWidth: 100, percentHeight: 100 },
  grpStars: starTips,
  stage: {
    is: 'Card', left: 0, right: 0, top: 98, height: 430, parts: {
      scene: { is: 'Group', left: 6, right: 6, top: 6, height: 340, clip: 'box', parts: {
        imgTree: { is: 'Picture', midX: 0, top: -60, width: 588, height: 784, source: 'tree_great_png' },
      } },
      labGrade: { is: 'Heading', midX: 0, bottom: 20 },
    },
  },
  inset: {
    is: 'Inset', left: 0, right: 0, top: 544, height: 256, parts: { attrs: { is: 'AttrSteps', left: 10, right: 10, top: 10 } },
  },
  costs: { is: 'CostRows', midX: 0, top: 814 },
  btnUp: { is: 'GoldButton', midX: 0, bottom: 4 },
} satisfies Parts;

/** The spirit tree grows once more in the sky crack, and lifts all heroes there. */
export class SkyCrackElfTreeAddUpTabPan extends SkyCrackAddUpBaseTabPan<typeof skin> {
  static override skin: object = skin;
  protected override readonly lanAddTip = Lang.CRACK_ADDUPTIP_TREE;

  override onAdded(): void {
    super.onAdded();
    const model = SkyCrackModel.ins();
    this.observe(model.postElfTree, this.grown);
    this.refreshOn(this.showTree, model.postMapInfo);
  }

  protected override upHandle(): void {
    SkyCrackCtrl.ins().sendUpElfTree();
  }

  private grown() {
    SoundMgr.ins().playSoundById(SoundId.RISE);
  }

  private showTree() {
    // Before the map info has come the grade counts as 0, so the tab can already be drawn, with
    // step 1 as the next.
    const { labGrade, attrs, btnUp } = this.ui, grade = SkyCrackModel.ins().mapInfo?.tree_grade ?? 0, next = Conf.TreesUpGrade[grade + 1];
    // A missing row and a row without a cost both mean the end: at the last grade, next is
    // undefined.
    const isFull = !next?.SkyCost;
    this.setAddTips(this.showStars(), Conf.TreesUpGrade);
    labGrade.text = StringUtils.format(Lang.CRACK_ADDUP_TREE, grade);
    // Without a second argument no growth is given, as at the top grade.
    attrs.show(attrsAt(grade), isFull ? undefined : attrsAt(grade + 1));
    this.updateCost2(grade + 1, next);
    btnUp.enabled = !isFull;
    btnUp.label = isFull ? Lang.CRACK_ADDUP_BTN3 : Lang.CRACK_ADDUP_BTN1;
  }
}

/** What it adds to each hero, and to his power. */
function attrsAt(grade: number): Attrs {
  // A grade without a row gives a Score of 0 and no attributes, since spreading undefined adds
  // nothing. The attributes are spread last, so a Score among them would win over SkyScore.
  const { SkyAttrNo = 0, SkyScore = 0 } = Conf.TreesUpGrade[grade] ?? {};
  return { Score: SkyScore, ...Conf.ElfTreesAttrs[SkyAttrNo] };
}
