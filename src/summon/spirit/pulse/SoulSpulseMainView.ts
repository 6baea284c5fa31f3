/*
 * Shows the soul maps as a tab pane, with the map in the middle and the soul power gained and held
 * below. On entry it wires its parts to the model, then asks the controller for all maps and for
 * the soul power; the answers come back as posts that redraw the map or the numbers. The number of
 * the shown map lives in the model as mapNo, which the tabs set and which the map component and
 * the windows read. After a lighting has ended or a reset is done, the maps are asked for again.
 */
import type { Parts } from '../../../engine';
import type { BaseUIEntity } from '../../../framework/anim/BaseUIEntity';
import { createDB } from '../../../framework/anim/createDB';
import { Conf } from '../../../framework/config/Conf';
import { Lang } from '../../../framework/config/Lang';
import { CommonUtils } from '../../../framework/util/CommonUtils';
import { BaseTabPane } from '../../../framework/view/BaseTabPane';
import { Vopen } from '../../../framework/view/ViewMgr';
import { TipWin } from '../../../bag/TipWin';
import { PropItemInfo } from '../../../records/PropItemInfo';
import { MoneyType } from '../../../role/MoneyType';
import { RoleAttr } from '../../../role/RoleAttr';
import { RoleModel } from '../../../role/RoleModel';
import { price } from '../../../ui/cost/price';
import { ConfirmBuyUseMonWin } from '../../../ui/dialog/ConfirmBuyUseMonWin';
import { onInk, onPicture } from '../../../ui/kit/look';
import { SoulSpulseCtrl } from './SoulSpulseCtrl';
import type { SoulMapEntry } from './SoulSpulseMapTabItem';
import { SoulSpulseModel } from './SoulSpulseModel';

const icon = { is: 'Picture', width: 44, height: 44, touchable: true } as const;

const skin = {
  self: { is: 'Self', percentWidth: 100, percentHeight: 100 },
  grpBack: { is: 'Group', midX: 0, midY: 0, width: 0, height: 0, touchable: false },
  tabs: { is: 'TabBar', midX: 0, top: 16, rowClass: 'SoulSpulseMapTabItem', reuse: false, row: { gap: 8 } },
  grpScore: {
    is: 'Group', midX: 0, top: 122, height: 44, row: { gap: 8, alignY: 'middle' }, parts: {
      imgPower: { is: 'Picture', width: 38, height: 38, source: 'icon/funcicons/power.png' },
      labScore: { is: 'Label', ...onPicture.title, letterGap: 0 },
    },
  },
  mapCom: { is: 'SoulSpulseMapView', midX: 0, midY: 20 },
  btnDetail: { is: 'IconButton', right: 18, top: 118, icon: 'icon/funcicons/book.png', label: '灵图属性' },
  panel: {
    is: 'Ink', left: 14, right: 14, bottom: 12, height: 104, parts: {
      labGotTip: { is: 'Label', ...onInk.note, left: 24, top: 16, text: '累计获得' },
      imgGot: { ...icon, left: 20, bottom: 12 },
      labGot: { is: 'Label', ...onInk.strong, left: 72, bottom: 20 },
      labHeldTip: { is: 'Label', ...onInk.note, left: 214, top: 16, text: '当前拥有' },
      imgHeld: { ...icon, left: 210, bottom: 12 },
      labHeld: { is: 'Label', ...onInk.strong, left: 262, bottom: 20 },
      btnReset: { is: 'BlueButton', right: 18, midY: 0, label: '重 置' },
    },
  },
} satisfies Parts;

/**
 * The first entry has to be map 1, as onAdded selects row 0 and map 1 side by side. The picture
 * names lack their _png ending, which the tab item appends.
 */
const maps: readonly SoulMapEntry[] = [
  // img_{yuanque,lingge,fangzhen}_01_png img_lingtu{yuanque,lingge,fangzhen}_ysz_png
  { map: 1, backImg: 'img_yuanque_01', titleImg: 'img_lingtuyuanque_ysz' },
  { map: 2, backImg: 'img_lingge_01', titleImg: 'img_lingtulingge_ysz' },
  { map: 3, backImg: 'img_fangzhen_01', titleImg: 'img_lingtufangzhen_ysz' },
];

/** The soul maps: soul power lights their points, for heroes and spirits. */
export class SoulSpulseMainView extends BaseTabPane<typeof skin> {
  static override skin: object = skin;
  /**
   * The animation behind the map, held from onAdded to onRemoved so that it can be released.
   */
  private back: BaseUIEntity | null = null;

  override onAdded(): void {
    const { tabs, btnDetail, btnReset, imgGot, imgHeld, grpBack } = this.ui, model = SoulSpulseModel.ins(), ctrl = SoulSpulseCtrl.ins();
    // Each visit starts at the first map, whatever was shown before; the selected tab below has to
    // agree with it.
    model.mapNo = 1;
    tabs.rows.replaceAll([...maps]);
    tabs.selectedIndex = 0;
    this.back = createDB({ dbName: 'lt_beijing', loopTime: 0 }, 0, 0, grpBack);
    this.addTouchList<SoulMapEntry>(tabs, ({ item: { map } }) => this.choose(map));
    this.addTouchEvent(btnDetail, () => Vopen('SoulSpulseMapDetailView', model.mapNo));
    this.addTouchEvent(btnReset, this.doResetMap);
    for (const money of [imgGot, imgHeld]) {
      money.source = PropItemInfo.getSmallIconUrl('soulpower');
      this.addTouchEvent(money, () => TipWin.showVirtualTips(MoneyType.SoulPower));
    }
    // Replies and pushes of the server both end in these two posts, so one handler covers them.
    this.refreshOn(this.refreshMap, model.postSpulseAllMap, model.postSpulseMapInfo);
    this.refreshOn(this.showSoul, RoleModel.ins().postSoulPowerAtt);
    // The map posts postLightedEff only when its last point is lit, so the new data does not
    // arrive in the middle of the sequence. The reset post carries no data at all, which makes
    // asking again necessary.
    for (const news of [model.postLightedEff, model.postSpulseResetAllMap]) this.observe(news, () => ctrl.sendSpulseAllMapInf());
    ctrl.sendSpulseAllMapInf();
    // This request has no reply handler; showSoul runs when the role's soul power is posted.
    ctrl.sendSpulseSetSoulPower();
  }

  override onRemoved(): void {
    super.onRemoved();
    // Drops the marked chain, so that the next visit does not start with points still chosen.
    SoulSpulseModel.ins().sellPoints = [];
    this.back?.release();
    this.back = null;
  }

  private choose(map: number) {
    // Has to be set before the redraw, since refreshMap and the map component both take the number
    // from the model.
    SoulSpulseModel.ins().mapNo = map;
    this.refreshMap();
  }

  private refreshMap() {
    const { mapNo, soulMapInfo } = SoulSpulseModel.ins();
    // Before the first reply there is no entry for the map, and the score shows as 0.
    this.ui.labScore.text = CommonUtils.transNum(soulMapInfo[mapNo]?.all_score ?? 0);
    this.ui.mapCom.updateMapView();
  }

  private showSoul() {
    // Gained in all is held plus spent: 45 held and 55 spent show 100 and 45. Lighting points
    // moves soul power from one to the other, so the first number stays the same.
    const [held, spent] = [RoleAttr.SoulPower, RoleAttr.EatSoulPower].map((attr) => RoleModel.ins().getAttrValue<number>(attr));
    this.ui.labGot.text = CommonUtils.transNum(held! + spent!);
    this.ui.labHeld.text = CommonUtils.transNum(held!);
  }

  private doResetMap() {
    // The price comes from the table. The order of the labels matters: cancel is button 0, confirm
    // is button 1.
    const moneyInfo = price('realyuanbao', Conf.SoulSpulseBaseData.NeedYuanBao), btnLabels = [Lang.CANCEL, Lang.CONFIRM];
    // The reset is sent from the callback of the dialog, never from the tap on the button itself.
    const cbFun = ConfirmBuyUseMonWin.genCbFun(moneyInfo, () => SoulSpulseCtrl.ins().sendSpulseResetAllMap());
    ConfirmBuyUseMonWin.show({ content: Lang.SOULSQ_RESET_TIP, moneyInfo, btnLabels, cbFun });
  }
}
