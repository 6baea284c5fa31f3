/*
 * Shows one battle of a match with both lineups side by side, the result above each, and a button
 * that requests the record of the fight. The two lineups are drawn by TeamArePrePlayerItem.
 */
import type { Parts } from '../../engine';
import { FightCtrl } from '../../battle/flow/FightCtrl';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { full } from '../../ui/kit/look';
import type { TeamBout } from './TeamArenaHelp';

const WON = 'img_benfuzhengbasai_shengli_png';
const LOST = 'img_benfuzhengbasai_shibai_png';

const skin = {
  self: { is: 'Self', percentWidth: 100, height: 418 },
  imgBack: { is: 'Picture', ...full, source: 'kit/row' },
  imgLeft: { is: 'Picture', midX: -150, top: 12, height: 40 },
  imgRight: { is: 'Picture', midX: 150, top: 12, height: 40 },
  imgLine: { is: 'Plate', midX: 0, top: 20, bottom: 84, width: 2, colour: 0xc7a56b },
  itemLeft: { is: 'TeamArePrePlayerItem', left: 6, top: 58 },
  itemRight: { is: 'TeamArePrePlayerItem', right: 6, top: 58 },
  btnWatch: { is: 'PaperButton', midX: 0, bottom: 10, width: 190, height: 56, label: '查看数据' },
} satisfies Parts;

/** A battle of a match of teams. */
export class TeamAreRePDetRenderer extends BaseItemRender<TeamBout, typeof skin> {
  static override skin: object = skin;

  protected override addEvents(): void {
    // The fid is read at the press, so a row that has been given another battle asks for the one
    // it shows now.
    this.addTouchEvent(this.ui.btnWatch, () => FightCtrl.ins().requestFightRecord(this.data.fid));
  }

  protected override dataChanged(): void {
    const { imgLeft, imgRight, itemLeft, itemRight } = this.ui, { leDa, riDa, win } = this.data;
    // Has to precede the data, since the item reads this flag while it arranges its strip.
    itemRight.isRightCom = true;
    itemLeft.data = leDa;
    itemRight.data = riDa;
    // The flag win is meant from the left side; the right one gets the opposite picture.
    imgLeft.source = win ? WON : LOST;
    imgRight.source = win ? LOST : WON;
  }
}
