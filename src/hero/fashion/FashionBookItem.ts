/*
 * Shows one skin of the book with its camp, picture and name, dimmed while the player lacks it. A
 * tap asks the server for the hero's skins and remembers the skin's number; onFashionData opens
 * the hero's illustration when the fitting reply comes. Each row listens to the same signal, so
 * the remembered number is what tells the tapped row from its neighbours.
 */
import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { PathUtil } from '../../framework/util/PathUtil';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { Vopen } from '../../framework/view/ViewMgr';
import { HeroItemInfo } from '../../records/HeroItemInfo';
import { full, onPicture } from '../../ui/kit/look';
import { FashionBookModel, type BookSkin } from './FashionBookModel';
import { FashionCtrl } from './FashionCtrl';
import { FashionModel } from './FashionModel';
import { GetFashionActType, type SkinReply } from './skinTypes';

const skin = {
  self: { is: 'Self', width: 204, height: 268 },
  imgBack: { is: 'Picture', ...full, source: 'kit/ink' },
  imgIcon: { is: 'Picture', left: 8, right: 8, top: 4, height: 232 },
  imgMask: { is: 'Plate', left: 6, right: 6, top: 6, bottom: 6, colour: 0x0d0a1c, alpha: 0.55 },
  imgShade: { is: 'Plate', left: 6, right: 6, bottom: 6, height: 46, colour: 0x0d0a1c, alpha: 0.6 },
  imgCamp: { is: 'Picture', left: 8, top: 8, width: 44, height: 44 },
  txtName: { is: 'Label', ...onPicture.strong, midX: 0, bottom: 14 },
} satisfies Parts;

/** A skin in the book; a tap shows it on its hero. */
export class FashionBookItem extends BaseItemRender<BookSkin, typeof skin> {
  static override skin: object = skin;
  /** The skin that the last tap asked for. */
  private _currFashionNo = 0;

  protected override addEvents(): void {
    this.addTouchEvent(this, this.onClick);
    this.observe(FashionModel.ins().postFashionData, this.onFashionData);
  }

  protected override dataChanged(): void {
    const { imgCamp, imgIcon, txtName, imgMask } = this.ui, { heroNo, fashionNo, conf } = this.data;
    // Each hero in the skin table must also be in HeroData, since a missing row would throw here.
    const { Camp, Paint } = Conf.HeroData[heroNo]!;
    // avata_com_camp_{1,2,3,4,5,6,8,9}_png
    imgCamp.source = `avata_com_camp_${Camp}_png`;
    imgIcon.source = PathUtil.getHeroSkinPaintPath(Paint, fashionNo);
    txtName.text = conf.FashionName ?? '';
    imgMask.visible = !FashionBookModel.ins().isActivate(heroNo, fashionNo);
  }

  private onClick() {
    // Set before the request goes out, so that the reply finds it; a row without data remembers 0
    // and asks nothing.
    this._currFashionNo = this.data?.fashionNo ?? 0;
    if (this.data) FashionCtrl.ins().getFashionInfoNew(this.data.heroNo, GetFashionActType.FashionBook);
  }

  private onFashionData(reply: SkinReply) {
    const { heroNo, fashionNo } = this.data, asked = this._currFashionNo;
    // Cleared by the first reply of whatever kind, so one tap opens at most one window and a later
    // reply for the same hero does not open it again.
    this._currFashionNo = 0;
    // Two skins of one hero share hero_no, so only the asked number separates their rows. It also
    // stops a row that was given another skin between the tap and the reply.
    if (reply.$arg !== GetFashionActType.FashionBook || reply.hero_no !== heroNo || asked !== fashionNo) return;
    // Passes the reply along as uiData, together with the hero's data and the number of the tapped
    // skin.
    const skins = { heroInfo: HeroItemInfo.getHeroItemData(heroNo), uiData: reply, sellFinNO: fashionNo };
    Vopen('HeroIllustrationHeroMainView', heroNo, true, false, 0, skins);
  }
}
