/*
 * Lists the people who can be invited to a match, with a choice of its kind, a search by name and
 * the count of the item an invitation needs. On opening it wires its controls to the model and the
 * controller and then asks for the list, which arrives through launchInfoFinish. The view sends no
 * invitation itself: the chosen kind is left in the model's roomType, where AppointFightSendItem
 * picks it up. Search and refresh both fill the same list from the model's peopleList.
 */
import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { onSetback } from '../../framework/net/setback';
import { BaseWin } from '../../framework/view/BaseWin';
import { Vopen } from '../../framework/view/ViewMgr';
import { RoleModel } from '../../role/RoleModel';
import { Cost } from '../../ui/cost/Cost';
import { across, onPaper, small } from '../../ui/kit/look';
import type { SelectChoice, SelectRow } from '../../ui/select/SelectRow';
import { uiHooks } from '../../ui/uiHooks';
import { AppointFightCtrl } from './AppointFightCtrl';
import { AppointFightModel, Side } from './AppointFightModel';

/** A kind of match to choose. */
interface Kind extends SelectRow {
  readonly type: number;
}

const BELOW = 2;

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 1040, parts: {
      grpItem: {
        is: 'Group', right: 30, top: 80, row: { gap: 8, alignY: 'middle' }, parts: {
          imgItem: { is: 'Picture', width: 48, height: 48 },
          labItem: { is: 'Label', ...onPaper.heading },
          btnAdd: { is: 'PlusButton', scale: 0.8 },
        },
      },
      boxSkip: { is: 'Check', left: 34, top: 142, label: '直接使用已保存的进攻阵容' },
      grpSearch: {
        is: 'Group', ...across, top: 200, height: 64, parts: {
          input: { is: 'InputBox', left: 0, right: 164, prompt: '输入玩家名字' }, btnSearch: { is: 'BlueButton', ...small, right: 0, label: '搜索' },
        },
      },
      scroll: {
        is: 'ListBox', ...across, top: 280, bottom: 30, empty: '没有找到对手', parts: {
          list: { is: 'List', rowClass: 'AppointFightSendItem', column: { gap: 10 } },
        },
      },
      bar: { is: 'CommonSelectBar', left: 30, top: 84, width: 280 },
    },
  },
} satisfies Parts;

/** Invites somebody of the cloud top to a match of the chosen kind. */
export class AppointFightSendView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  override titNameSource = 'img_biaoti_fqyz_ysz_png';

  override initUI(): void {
    const { btnAdd, btnSearch, boxSkip, bar } = this.ui, model = AppointFightModel.ins(), ctrl = AppointFightCtrl.ins();
    // Puts the box back to what the model holds. It runs when the role's attributes change and on
    // a setback, because a tap has already flipped the box before the controller's request is
    // answered.
    const showSkip = () => (boxSkip.selected = model.getArraySkipState(Side.ATTACK));
    super.initUI();
    this.addTouchEvent(btnAdd, () => Vopen('AppointFightItemBuyView'));
    this.addTouchEvent(btnSearch, () => this.search());
    this.addEUIEvent(boxSkip, 'change', () => ctrl.setSkipArray(Side.ATTACK, boxSkip.selected ? 1 : 0));
    this.refreshOn(showSkip, ...RoleModel.ins().on('ATTRS_CHANGED'));
    onSetback(showSkip, this);
    this.refreshOn(this.showItem, ...uiHooks.itemsChanged());
    // A fresh answer replaces the rows with the whole peopleList, so a search made before it no
    // longer narrows the list.
    this.observe(model.launchInfoFinish, () => this.ui.list.rows.replaceAll(model.peopleList));
    // This is the only link between the bar and the rows: the type is stored in the model, and a
    // later tap on a row reads it there.
    bar.setClickCallBackFun({ dic: BELOW, callBack: ({ itemInfo }: SelectChoice<Kind>) => (model.roomType = itemInfo.type) });
    // Object.entries gives its keys as strings, so the type is turned into a number before it is
    // kept as roomType. The callback is set before the choices are filled in with index 0.
    bar.setData(Object.entries(Conf.LaunchBattleType).map(([type, { LaunchName: lab }]): Kind => ({ lab, type: Number(type) })), 0);
    // The request goes last, when the observer for its answer is already in place.
    ctrl.getLaunchInfo();
  }

  private showItem() {
    // The Cost serves here for the item's icon and the held count; only the latter is written, so
    // needNum has no part in the text.
    const { imgItem, labItem } = this.ui, item = new Cost({ itemNo: Conf.LaunchBattleBase.NeedItemNo, needNum: 1 });
    imgItem.source = item.icon;
    labItem.text = `${item.held}`;
  }

  private search() {
    const { input, list } = this.ui, { peopleList } = AppointFightModel.ins();
    // Filtering starts from the model's full list and not from the rows shown, so one search
    // doesn't narrow the next. An input with nothing typed matches every name and brings the whole
    // list back. Upper and lower case count as different.
    list.rows.replaceAll(peopleList.filter(({ name }) => name.includes(input.text)));
  }
}
