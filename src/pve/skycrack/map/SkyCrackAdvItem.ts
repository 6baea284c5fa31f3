/*
 * Draws one row in the list of challenge entries and lets a tap add that entry to the chosen set
 * in SkyCrackModel or take it out. The row keeps no chosen flag of its own: it looks itself up in
 * the model whenever it paints. So a choice made through another row shows here too, once
 * postPopAdvInfos_Clinet fires.
 */
import type { sky_crack } from '../../../../build/types/messages';
import type { Parts } from '../../../engine';
import { Conf } from '../../../framework/config/Conf';
import { TextFlow } from '../../../framework/util/TextFlowMaker';
import { BaseItemRender } from '../../../framework/view/BaseItemRender';
import { full, onPaper } from '../../../ui/kit/look';
import { SkyCrackModel } from '../SkyCrackModel';

const skin = {
  self: { is: 'Self', percentWidth: 100, height: 78, touchable: true, childrenTouchable: false },
  imgBack: { is: 'Picture', ...full, source: 'kit/row' },
  labName: { is: 'Label', ...onPaper.strong, left: 20, midY: 0 },
  labDesc: { is: 'Label', ...onPaper.body, size: 22, left: 150, midY: 0 },
  imgStar: { is: 'Picture', right: 92, midY: 0, width: 30, height: 30, source: 'kit/star-on' },
  labStar: { is: 'Label', ...onPaper.strong, right: 128, midY: 0 },
  imgCheck: { is: 'Picture', right: 24, midY: 0, width: 46, height: 46 },
} satisfies Parts;

/** A challenge entry; a tap takes it, or gives it up. */
export class SkyCrackAdvItem extends BaseItemRender<sky_crack.Adv, typeof skin> {
  static override skin: object = skin;

  protected override addEvents(): void {
    const model = SkyCrackModel.ins();
    this.refreshOn(this.showChosen, model.postPopAdvInfos_Clinet);
    // The row hands over a copy of its data, so the chosen set does not share an object with the
    // list.
    this.addTouchEvent(this, () => {
      const { adv_no, adv_type } = this.data;
      if (this.isChosen) model.removePopAdvInfo_Clinet(adv_no, adv_type);
      else model.changePopAdvInfo_Clinet({ ...this.data });
    });
  }

  /**
   * Kind and number together identify an entry. The chosen set holds copies, so comparing the
   * objects themselves would find nothing.
   */
  private get isChosen() {
    const { adv_no: no, adv_type: type } = this.data;
    return SkyCrackModel.ins().buffPopAdvInfos.some(({ adv_no, adv_type }) => adv_no === no && adv_type === type);
  }

  /**
   * An entry without a row in the table gets an empty name and description instead of an error.
   * The star count comes from the data, not from the table.
   */
  protected override dataChanged(): void {
    const { labName, labDesc, labStar } = this.ui, { adv_type, adv_no, star_cnt } = this.data;
    const { Name = '', Desc = '' } = Conf.SkyCrackAdv[adv_type]?.[adv_no] ?? {};
    labName.text = Name;
    labDesc.runs = TextFlow(Desc);
    labStar.text = `+${star_cnt}`;
    this.showChosen();
  }

  private showChosen() {
    const { imgBack, imgCheck } = this.ui;
    imgBack.source = this.isChosen ? 'kit/row-own' : 'kit/row';
    imgCheck.source = this.isChosen ? 'kit/check-on' : 'kit/check-off';
  }
}
