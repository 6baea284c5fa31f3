/*
 * Draws one kind of destiny and lets the hero chosen in DestinyModel put it on, take it off or
 * look up where to get it. The entry comes ready from DestinyHelper.getEquipList; dataChanged
 * turns its flags into a state, a score arrow and one button. Wearing and taking off go out
 * through DestinyCtrl, and the list closes at once without waiting for the reply.
 */
import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { ColorUtil } from '../../framework/util/ColorUtil';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { Vclose, Vopen } from '../../framework/view/ViewMgr';
import { full, onPaper, small } from '../../ui/kit/look';
import { DestinyCtrl } from './DestinyCtrl';
import { type DestinyEntry, DestinyHelper } from './DestinyHelper';
import { DestinyModel } from './DestinyModel';

const UP = 'img_yuanzhengshouxu_shang_png';
const DOWN = 'img_yuanzhengshouxu_xia_png';

const DestinyListItemSkin = {
  self: { is: 'Self', percentWidth: 100, height: 132 },
  imgBack: { is: 'Picture', ...full, source: 'kit/row', in: { current: { source: 'kit/row-own' } } },
  item: { is: 'BasePropItem', left: 16, midY: 0 },
  labName: { is: 'Label', ...onPaper.strong, left: 130, top: 18 },
  labRare: { is: 'Label', ...onPaper.note, left: 130, top: 52 },
  grpScore: {
    is: 'Group', left: 130, top: 86, row: { gap: 8, alignY: 'middle' }, parts: {
      labScore: { is: 'Label', ...onPaper.note },
      imgChange: { is: 'Picture', width: 24, height: 26 },
    },
  },
  head: { is: 'AvatarItemView', right: 190, midY: 0, scale: 0.78, touchable: false },
  btnOff: { is: 'BlueButton', ...small, right: 18, midY: 0 },
  btnOn: { is: 'GoldButton', ...small, right: 18, midY: 0 },
  btnWay: { is: 'PaperButton', ...small, right: 18, midY: 0, label: '获 取' },
  badgeCur: { is: 'Badge', left: -4, top: -6, text: '已穿戴', colour: 'green', visible: false, in: { current: { visible: true } } },
} satisfies Parts<'current'>;

/** A kind of destiny that a hero could wear. */
export class DestinyListItem extends BaseItemRender<DestinyEntry, typeof DestinyListItemSkin> {
  static override skin: object = DestinyListItemSkin;

  protected override addEvents(): void {
    const { btnOn, btnOff, btnWay } = this.ui;
    this.addTouchEvent(btnOn, this.putOn);
    this.addTouchEvent(btnOff, this.takeOff);
    this.addTouchEvent(btnWay, () => Vopen('ItemGetWayView', this.data.itemInfo.ItemNo));
  }

  protected override dataChanged(): void {
    const { item, labName, labRare, labScore, imgChange, head, btnOn, btnOff, btnWay } = this.ui;
    const { itemInfo, heroInfo, isCur, isHas, change } = this.data;
    const { ItemName = '', Rare = 1 } = Conf.ItemData[itemInfo.ItemNo] ?? {};
    // The state swaps the background and shows the badge, as the skin's "current" entries say.
    this.state = isCur ? 'current' : '';
    item.data = itemInfo;
    item.setGray(!isHas);
    head.visible = !!heroInfo;
    // Rows get new data, so a kind without a wearer must clear the former face with null.
    head.data = heroInfo ?? null;
    labName.text = ItemName;
    ColorUtil.setColorByQuality(labName, Rare);
    labRare.text = Lang.RARE_NAME[Rare - 1] ?? '';
    labScore.text = Lang.APPREISAL2 + CommonUtils.transNum(itemInfo.Appreisal ?? 0);
    // The worn kind has a change of 0, and so has one of equal score; neither gets an arrow. A
    // score of 900 against a worn 1000 gives -100 and the down arrow.
    imgChange.visible = change !== 0;
    imgChange.source = change > 0 ? UP : DOWN;
    // The three buttons share one place, so these conditions must exclude each other: not owned,
    // owned and worn by this hero, owned but not worn by him.
    btnWay.visible = !isHas;
    btnOff.visible = isHas && isCur;
    btnOn.visible = isHas && !isCur;
    btnOff.label = Lang.RUNEPUTOFF;
    btnOn.label = heroInfo ? Lang.EQUIP_REPALCE : Lang.EQUIP;
  }

  /** Whoever wears it. */
  private putOn() {
    const { itemId } = this.data;
    // A kind that the player lacks has no itemId, and then nothing is sent.
    if (itemId) DestinyCtrl.ins().sendWearMsg(DestinyModel.ins().heroId, itemId);
    Vclose('DestinyList');
  }

  /** That which he wears: a better one of its kind may lie beside. */
  private takeOff() {
    // The entry's itemId is that of the piece with the most stars, which need not be the worn one.
    // With a worn piece of 2 stars and a spare of 5, itemId names the spare, so the worn piece is
    // looked up by its wearer.
    const worn = DestinyHelper.getHeroEquip(DestinyModel.ins().heroId);
    if (worn) DestinyCtrl.ins().sendOffMsg(worn.Id);
    Vclose('DestinyList');
  }
}
