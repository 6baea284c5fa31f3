/*
 * Shows one skin at full size with its attributes, its saying and the way to get it. Opening
 * builds the list of skins to show, either the one that an item stands for or all in
 * Conf.FashionData, and the arrows move an index through it. The drawing and the button that leads
 * to the source both read the skin at that index, so the index has to change before the page is
 * drawn.
 */
import type { Parts } from '../../engine';
import { ItemGetWayHelper } from '../../bag/ways/ItemGetWayHelper';
import { ItemGetWayJump } from '../../bag/ways/ItemGetWayJump';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { ActivateUtils } from '../../framework/view/ActivateUtils';
import { BaseWin } from '../../framework/view/BaseWin';
import { Toast } from '../../ui/toast/Toast';
import { full, onInk, onPicture, small } from '../../ui/kit/look';
import { GROUND } from '../frame/HeroFrameSkin';
import { HeroHelper } from '../HeroHelper';
import { BAR } from '../state/gradeSkin';
import { FashionHelper } from './FashionHelper';

/**
 * Both arrows share this base. Touches land on the group of 84 by 90, which is larger than the
 * arrow head inside it.
 */
const arrow = { is: 'Group', bottom: GROUND - 120, width: 84, height: 90, touchable: true, childrenTouchable: false } as const;
const arrowHead = { is: 'Picture', width: 40, height: 44, midY: 0, source: 'btn_public_jiantou_1_png' } as const;

const skin = {
  rect: { is: 'Plate', ...full, colour: 0x0d0a1c },
  bgImg: { is: 'Scenery', bottom: 0, touchable: true },
  middle: { is: 'HeroPainting', midX: 0, bottom: GROUND - 180, touchable: false, childrenTouchable: false },
  btnLeft: { ...arrow, left: 0, parts: { imgLeft: { ...arrowHead, left: 14 } } },
  btnRight: { ...arrow, right: 0, parts: { imgRight: { ...arrowHead, right: 14, mirrored: true } } },
  txtName: { is: 'Label', ...onPicture.title, midX: 0, bottom: BAR + 236 },
  grpInfo: {
    is: 'Ink', left: 10, right: 10, bottom: BAR + 20, height: 200, parts: {
      listAttr: { is: 'List', rowClass: 'FashionActSkinAttrItem', left: 24, top: 22, row: { gap: 28 } },
      txtDesc: { is: 'Label', ...onInk.note, left: 24, right: 210, top: 74 },
      labWay: { is: 'Label', ...onInk.strong, left: 24, bottom: 24 },
      btnWay: { is: 'GoldButton', ...small, width: 170, right: 20, bottom: 22 },
    },
  },
  bottomGroup1: {
    is: 'BottomStrip', height: BAR, parts: {
      goBackBtn: { is: 'BackButton', left: 14, midY: 2 }, labTitle: { is: 'Label', ...onInk.title, midX: 0, midY: 0, text: '时装鉴赏' },
    },
  },
} satisfies Parts;

/**
 * The two keys into Conf.FashionData, as numbers.
 */
interface Shown {
  heroNo: number;
  fashionNo: number;
}

/** A skin, large, with what it adds and where it is to be had; without an item all of them, one after the other. */
export class FashionPreView extends BaseWin<typeof skin> {
  static override skin: object = skin;

  /**
   * Must hold at least one skin by the time the page is drawn, since the entry at the index is
   * read without a check.
   */
  private shown: readonly Shown[] = [];
  private index = 0;

  override initUI(): void {
    super.initUI();
    const { btnLeft, btnRight, btnWay, goBackBtn } = this.ui;
    this.addTouchEvent(btnLeft, () => this.walk(-1));
    this.addTouchEvent(btnRight, () => this.walk(1));
    this.addTouchEvent(btnWay, this.goGet);
    this.addTouchEvent(goBackBtn, () => this.closeSelf());
    btnWay.label = Lang.GETWAY2;
  }

  /**
   * With no item number, with 0, or with an item that stands for no skin, all skins are shown. The
   * index goes back to 0 because an earlier, longer list may have left it beyond the end of the
   * new one.
   */
  override open(itemNo?: number): void {
    super.open();
    const one = itemNo ? FashionHelper.skinOf(itemNo) : null;
    this.shown = one ? [one] : allSkins();
    this.index = 0;
    for (const button of [this.ui.btnLeft, this.ui.btnRight]) button.visible = this.shown.length > 1;
    this.showSkin();
  }

  private walk(step: number) {
    const count = this.shown.length;
    // Wraps round at both ends. With 5 skins, a step of -1 from 0 gives (0 - 1 + 5) % 5 = 4, and a
    // step of 1 from 4 gives 10 % 5 = 0. Without the added count the first case would be -1, as %
    // keeps the sign in JavaScript.
    this.index = (this.index + step + count) % count;
    this.showSkin();
  }

  /**
   * Worked out anew from the current index on each read; a skin without GetWayId is looked up as
   * 0.
   */
  private get way() {
    const { heroNo, fashionNo } = this.shown[this.index]!;
    return ItemGetWayHelper.getCnf(Conf.FashionData[heroNo]?.[fashionNo]?.GetWayId ?? 0);
  }

  private showSkin() {
    const { bgImg, middle, txtName, listAttr, txtDesc, labWay, btnWay } = this.ui, { heroNo, fashionNo } = this.shown[this.index]!;
    const { GetWayDesc = '', GachaWord = '' } = Conf.FashionData[heroNo]?.[fashionNo] ?? {};
    bgImg.source = HeroHelper.getHeroBg(heroNo, fashionNo);
    middle.show(heroNo, fashionNo);
    txtName.runs = TextFlow(FashionHelper.getName(heroNo, fashionNo));
    listAttr.rows.replaceAll(FashionHelper.getAttrs(heroNo, fashionNo));
    // An empty saying stays empty instead of leaving a bare pair of quotation marks.
    txtDesc.text = GachaWord && `“${GachaWord}”`;
    labWay.text = GetWayDesc;
    btnWay.visible = !!this.way;
  }

  private goGet() {
    const { way } = this;
    if (!way) return;
    // While the function behind the way is closed, a tip appears and the window stays open.
    if (way.FuncOpenNo && !ActivateUtils.checkIsOpen(way.FuncOpenNo)) return Toast.popTip(Lang.ACT_NOT_OPEN);
    this.closeSelf();
    ItemGetWayJump.jumpFun(way);
  }
}

/**
 * Flattens the table by hero: two skins of hero 7 and one of hero 8 give three entries. Object
 * keys are strings, hence the conversion to numbers.
 */
const allSkins = (): Shown[] =>
  Object.entries(Conf.FashionData).flatMap(([heroNo, skins]) =>
    Object.keys(skins).map((fashionNo) => ({ heroNo: Number(heroNo), fashionNo: Number(fashionNo) })));
