/*
 * Shows which rewards of the current stage are still to be found, and asks the player whether to
 * go on. Opening picks the skin state by the type of map and rebuilds the list from the model's
 * table row and its found numbers. Confirming sends one of two requests, chosen by the flag given
 * to open, and then closes the window; cancelling only closes it.
 */
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { BaseWin } from '../../framework/view/BaseWin';
import type { PropItemInfo } from '../../records/PropItemInfo';
import { PropType } from '../../records/PropType';
import { across, onPaper } from '../../ui/kit/look';
import { MapAdventureCtrl } from './MapAdventureCtrl';
import { Attr, MapAdventureModel } from './MapAdventureModel';
import { MapAdventureHelper } from './MapAdventureHelper';

const SECOND_TYPE = 2;

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 620, parts: {
      labDesc0: { is: 'Label', ...onPaper.strong, ...across, top: 88, alignX: 'middle' },
      labDesc1: { is: 'Label', ...onPaper.note, ...across, top: 132, alignX: 'middle', in: { state2: { colour: onPaper.good.colour } } },
      scroll: { is: 'ListBox', ...across, top: 180, bottom: 136, empty: '所有奖励都已获得', parts: {
        list: { is: 'List', rowClass: 'BasePropItemBigWithName', grid: { columns: 4, gap: 24, gapY: 16, alignX: 'middle', pad: { top: 10, bottom: 16 } } },
      } },
      grpDown: { is: 'Group', midX: 0, bottom: 34, row: { gap: 40 }, parts: {
        btnCancel: { is: 'BlueButton' },
        btnConfirm: { is: 'GoldButton' },
      } },
    },
  },
} satisfies Parts<'state2'>;

/** Before a stage ends or begins anew: what was not found in it yet. */
export class MapAdventureEndRewardView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  override showStyle = 3;
  override titNameSource = 'img_biaoti_tishi_ysz_png';
  /** Does the stage end? Otherwise it begins anew. */
  isOver = false;
  private rewards: PropItemInfo[] = [];

  override initUI(): void {
    super.initUI();
    const { labDesc0, labDesc1, btnCancel, btnConfirm } = this.ui;
    labDesc0.text = Lang.ADV_RESET_DESC0;
    labDesc1.text = Lang.ADV_RESET_DESC1;
    btnConfirm.label = Lang.CONFIRM;
    btnCancel.label = Lang.CANCEL;
    this.addTouchEvent(btnCancel, () => this.closeSelf());
    this.addTouchEvent(btnConfirm, () => this.confirm());
  }

  override open(isOver = false): void {
    super.open();
    this.isOver = isOver;
    // Only maps of the second type take state2, for which the skin gives labDesc1 another colour.
    this.state = MapAdventureModel.ins().type === SECOND_TYPE ? 'state2' : '';
    this.refrehTask();
  }

  /**
   * Starts from an empty array, so a second call does not double the list. Where the tables have
   * no row for the current type, chapter and stage, the list gets no rows.
   */
  refrehTask(): void {
    const { row } = MapAdventureModel.ins();
    this.rewards = [];
    if (row) for (const reward of MapAdventureHelper.getExplorations(row)) this.refreshCollection(reward);
    this.ui.list.rows.replaceAll(this.rewards);
  }

  /** What was not found yet is shown. */
  private refreshCollection(reward: number) {
    // One number can bring several items, hence the spread. If the stage has 5, 6 and 7 and the
    // model has found 5 and 7, only the items of 6 are added.
    if (!MapAdventureModel.ins().getAttrInfo(Attr.FOUND).includes(reward)) this.rewards.push(...PropType.getFirstRewardList(reward));
  }

  private confirm() {
    // Type and stage are read at the tap, so the request names the stage the model holds then.
    const { type, stage } = MapAdventureModel.ins(), ctrl = MapAdventureCtrl.ins();
    if (this.isOver) ctrl.sendFinishTask(type, stage);
    else ctrl.sendReseltMsg(type, stage);
    this.closeSelf();
  }
}
