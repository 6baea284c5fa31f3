/*
 * Offers one camp as a row with a tick. Its data says which camp it stands for and which one the
 * hero has now; a touch is checked against the waiting time, confirmed by the player and then sent
 * as a request. The row does not tick itself: that waits for new data.
 */
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { ConfirmWin } from '../../ui/dialog/ConfirmWin';
import { onPicture } from '../../ui/kit/look';
import { Toast } from '../../ui/toast/Toast';
import { HeroCtrl } from '../HeroCtrl';
import { HeroModel } from '../HeroModel';
import { campName, linkedCamps } from './linkedCamps';

export interface CampChoice {
  camp: number;
  /** The hero. */
  hid: number;
  isselect: boolean;
  /**
   * The camp he fights for now, sent along with the new one.
   */
  camp_old: number;
  /** When he changed last. */
  campTime: number | undefined;
}

const skin = {
  self: { is: 'Self', width: 620, height: 150 },
  imgBack: { is: 'Picture', width: 620, height: 150 },
  labTip: { is: 'Label', ...onPicture.heading, edge: 4, left: 150, top: 20 },
  labDes: { is: 'Label', ...onPicture.note, size: 20, left: 150, top: 66, width: 380, lineGap: 6 },
  check: { is: 'InkCheck', right: 14, midY: 0, width: 64 },
} satisfies Parts;

/** A camp that a linked hero can fight for. */
export class HeroChangeCampItem extends BaseItemRender<CampChoice, typeof skin> {
  static override skin: object = skin;

  protected override addEvents(): void {
    this.addEUIEvent(this.ui.check, 'change', this.choose);
  }

  protected override dataChanged(): void {
    const { imgBack, labTip, labDes, check } = this.ui, { camp, isselect } = this.data;
    // The camp has to be one of linkedCamps, since the colours are read from the entry found.
    const { colour, edge: edgeColour } = linkedCamps.find((one) => one.camp === camp)!;
    // liandong_camp_0{1,2,3,5,6}_png
    imgBack.source = `liandong_camp_0${camp}_png`;
    Object.assign(labTip, { colour, edgeColour, text: StringUtils.format(Lang.LIANDONG_TIPS, campName(camp)) });
    labDes.text = Lang.LIANDONG_DES[camp] ?? '';
    check.selected = isselect;
  }

  /** The tick moves when the server has agreed. */
  private choose() {
    const { camp, hid, isselect, camp_old, campTime } = this.data;
    // The control has already flipped when it reports the change. Putting it back first means that
    // a refusal or a cancelled question needs no undoing.
    this.ui.check.selected = isselect;
    if (isselect) return;
    // The time is worked out at the touch, so a row drawn while he still had to wait lets him
    // through once the wait is over.
    if (HeroModel.ins().computeTime(campTime) > 0) return Toast.popTip(Lang.LIANDONG_TIPS2);
    const question = StringUtils.format(Lang.LIANDONG_TIPS1, campName(camp));
    ConfirmWin.showTips(question, () => HeroCtrl.ins().heroLinkHeroChangeCampReq(hid, camp, camp_old));
  }
}
