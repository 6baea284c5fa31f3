/*
 * Lets the player pick a camp and summon a hero for star points. `initUI` ties up to three tiles
 * to the rows of the camp table and puts them in a radio group whose value is the camp number.
 * `refresh` writes costs and balance, and `summon` checks the choice, the rank and the points
 * before the controller sends the request. The answer comes back as a model event, which closes
 * the window.
 */
import { type Parts, RadioGroup } from '../../engine';
import { TipWin } from '../../bag/TipWin';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { SoundMgr } from '../../framework/sound/SoundMgr';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { StringUtils } from '../../framework/util/StringUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { BaseWin } from '../../framework/view/BaseWin';
import { PropItemInfo } from '../../records/PropItemInfo';
import { MoneyType } from '../../role/MoneyType';
import { RoleAttr } from '../../role/RoleAttr';
import { RoleModel } from '../../role/RoleModel';
import { onPaper } from '../../ui/kit/look';
import { Toast } from '../../ui/toast/Toast';
import { WishingPondCtrl } from './WishingPondCtrl';
import { WishingPondHelper } from './WishingPondHelper';
import { WishingPondModel } from './WishingPondModel';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, width: 640, height: 590, title: '心魂召唤', parts: {
      labDesc: { is: 'Label', ...onPaper.body, midX: 0, top: 84, maxWidth: 560, alignX: 'middle', lineGap: 8 },
      grpItems: {
        is: 'Group', midX: 0, top: 142, row: { gap: 18 }, parts: {
          item0: { is: 'WishingStarItem' }, item1: { is: 'WishingStarItem' }, item2: { is: 'WishingStarItem' },
        },
      },
      grpPrice: {
        is: 'Group', midX: 0, top: 368, height: 48, touchable: true, childrenTouchable: false, row: { gap: 8, alignY: 'middle' }, parts: {
          labHave: { is: 'Label', ...onPaper.body },
          imgMoney: { is: 'Picture', width: 44, height: 44 },
          labMoney: { is: 'Label', ...onPaper.strong },
        },
      },
      labVip: { is: 'Label', ...onPaper.note, midX: 0, top: 424 },
      btnTake: { is: 'GoldButton', midX: 0, bottom: 34 },
    },
  },
} satisfies Parts;

const MONEY = 'starpoint';
const SOUND = 100;

/** Summons a legendary hero of a chosen camp for star points. */
export class WishingStarPondView extends BaseWin<typeof skin> {
  static override skin = skin;
  static override readonly keepUnderVisible = true;
  override showStyle = 3;
  /**
   * Holds the chosen camp's number, not the tile's index.
   */
  private readonly camps = new RadioGroup<number>();

  override initUI(): void {
    super.initUI();
    const { ui } = this, model = WishingPondModel.ins(), { MinVIP } = WishingPondHelper.WishingPondCnf;
    ui.labDesc.runs = TextFlow(Lang.TAKE_CARD_STAR_TIPS);
    ui.btnTake.label = Lang.TAKE_CARD;
    ui.labHave.text = `${Lang.HAVE}:`;
    ui.labVip.runs = TextFlow(StringUtils.format(Lang.VIP_DRAW_SHOW, MinVIP));
    // With no rank asked for, the hint would say nothing useful and is hidden.
    ui.labVip.visible = MinVIP > 0;
    ui.imgMoney.source = PropItemInfo.getSmallIconUrl(MONEY);
    // The three tiles follow the order of the table. With two rows the third tile is hidden and
    // also leaves the layout, so the other two stay centred; a fourth row would get no tile.
    [ui.item0, ui.item1, ui.item2].forEach((item, k) => {
      const option = WishingPondHelper.getWishingPondDivineCnfList()[k];
      item.visible = item.inLayout = !!option;
      if (option) this.camps.add(item, option.camp);
    });
    // The sound belongs to a change of choice, not to the tap itself.
    this.camps.on('change', () => SoundMgr.ins().playSoundById(SOUND), this);
    this.addTouchEvent(ui.grpPrice, () => TipWin.showVirtualTips(MONEY));
    this.addTouchEvent(ui.btnTake, () => this.summon());
    this.refreshOn(this.refresh, ...RoleModel.ins().on('ATTRS_CHANGED'));
    // The window stays open until the answer comes; a summons that fails a check in `summon`
    // leaves it as it was.
    model.onEv('POND_STAR_REWARD_BACK', this.closeSelf, this);
  }

  private refresh() {
    const { ui } = this;
    // Rows beyond the third have no tile and are passed over.
    WishingPondHelper.getWishingPondDivineCnfList().forEach((option, k) => [ui.item0, ui.item1, ui.item2][k]?.setData(option));
    ui.labMoney.text = CommonUtils.transNum(RoleModel.ins().getMoneyValue(MoneyType.StarPoint));
  }

  /**
   * The checks run from choice to rank to points, and the first that fails gives the one message
   * shown. Nothing is sent then.
   */
  private summon() {
    const camp = this.camps.value, role = RoleModel.ins(), { MinVIP } = WishingPondHelper.WishingPondCnf;
    // No choice and camp 0 look the same here, so camp numbers in the table must not be 0.
    if (!camp) return Toast.popTip(Lang.SELECT_CAMP);
    if (role.getAttrValue(RoleAttr.Vip) < MinVIP) return Toast.popTip(StringUtils.format(Lang.VIP_DRAW_SHOW, MinVIP));
    // The row is sure to be found, because the group's values were taken from this same list.
    const { Cost } = WishingPondHelper.getWishingPondDivineCnfByCamp(camp)!;
    // Points equal to the cost are enough: 1000 points pay for a cost of 1000.
    if (role.getMoneyValue(MoneyType.StarPoint) < Cost) {
      return Toast.popTip(StringUtils.format(Lang.UN_ENOUGH_TIP, Conf.ItemVirtualData[MONEY]!.ItemName));
    }
    WishingPondCtrl.ins().requestBuyStar(camp);
  }
}
