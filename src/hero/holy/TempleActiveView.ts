/*
 * Shows which material one sleeping holy weapon needs and sends the request that wakes it. `open`
 * stores the entry and fills the labels from it, and the button leads to `activate`, which counts
 * the bag again before it asks `HolyTempleCtrl`. The press does not close the window; that happens
 * when `onActBa` of the model fires, so a request without that event leaves it open.
 */
import type { Parts } from '../../engine';
import { BagModel } from '../../bag/BagModel';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { ColorUtil } from '../../framework/util/ColorUtil';
import { PathUtil } from '../../framework/util/PathUtil';
import { StringUtils } from '../../framework/util/StringUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { BaseWin } from '../../framework/view/BaseWin';
import { Vopen } from '../../framework/view/ViewMgr';
import { PropItemInfo } from '../../records/PropItemInfo';
import { across, onPaper } from '../../ui/kit/look';
import { Toast } from '../../ui/toast/Toast';
import { HolyTempleCtrl } from './HolyTempleCtrl';
import { HolyTempleModel } from './HolyTempleModel';
import { HoTemCnf } from './HoTemCnf';
import type { TempleEntry } from './TempleRenderer';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, width: 600, height: 800, title: '唤醒神兵', parts: {
      inset: {
        is: 'Inset', ...across, top: 84, height: 300, parts: {
          imgIcon: { is: 'Picture', midX: 0, midY: 0, width: 260, height: 260, touchable: true },
        },
      },
      txtTitle: { is: 'Label', ...onPaper.heading, midX: 0, top: 404 },
      txtDesc: { is: 'Label', ...onPaper.body, midX: 0, top: 452, maxWidth: 500, alignX: 'middle', text: '集齐所需材料，便能唤醒这件神兵。' },
      needMe: { is: 'BasePropItem', midX: 0, top: 514 },
      labNeed: { is: 'Label', ...onPaper.strong, midX: 0, top: 624 },
      btnAct: { is: 'GoldButton', midX: 0, bottom: 34, label: '唤 醒' },
    },
  },
} satisfies Parts;

/** What it takes to wake a holy weapon. It stays until that has gone through. */
export class TempleActiveView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  override showStyle = 3;
  /**
   * Set in `open`, after `super.open()`. `held`, `activate` and the touch on the icon read it, so
   * none of them may run earlier.
   */
  private entry!: TempleEntry;

  override initUI(): void {
    super.initUI();
    const { imgIcon, btnAct } = this.ui;
    // The entry is read at the touch and not here, because `initUI` runs before `open` has stored
    // one.
    this.addTouchEvent(imgIcon, () => Vopen('TipHeroHoly', HoTemCnf.bestOf(this.entry.key), false));
    this.addTouchEvent(btnAct, this.activate);
    this.observe(HolyTempleModel.ins().onActBa, this.closeSelf);
  }

  override open(entry: TempleEntry): void {
    super.open();
    this.entry = entry;
    const { imgIcon, txtTitle, txtDesc, needMe, labNeed } = this.ui;
    const { ItemNo, NeedCnt } = entry.hoTeLook;
    // A weapon without a row gives an undefined `UnlockDes`, and `txtDesc` then keeps the text it
    // already has.
    const { UnlockDes } = Conf.PyxUnlockData[entry.key] ?? {};
    const { held } = this;
    // Having exactly enough counts as enough: with a `NeedCnt` of 30, 29 turns red and 30 green.
    // `activate` draws the line at the same place.
    const colour = held < NeedCnt ? ColorUtil.NEW_COMMON_RED : ColorUtil.NEW_COMMON_GREEN;
    imgIcon.source = PathUtil.getBigIconPath(entry.icon);
    txtTitle.text = entry.name || (Conf.ItemData[entry.key]?.ItemName ?? '');
    if (UnlockDes !== undefined) txtDesc.runs = TextFlow(UnlockDes);
    needMe.data = PropItemInfo.createCfgItem(ItemNo, 0);
    labNeed.runs = TextFlow(StringUtils.format(Lang.HOLY_EXPEN, colour, held, NeedCnt));
  }

  /**
   * Counted anew at each read, so the check at the press sees the bag of that moment and not the
   * number on the label.
   */
  private get held(): number {
    return BagModel.ins().getGoodsNumByNo(this.entry.hoTeLook.ItemNo);
  }

  private activate() {
    if (this.held < this.entry.hoTeLook.NeedCnt) return Toast.popTip(Lang.ITEM_NOT_ENOUGHT);
    HolyTempleCtrl.ins().activeHo(Number(this.entry.key));
  }
}
