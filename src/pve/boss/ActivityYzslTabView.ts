/*
 * Fills a tab with the trial's dates, time left, leading players and prizes, and opens the main
 * window from its button. The dates come from the limited activity, the ranks and the end from
 * BraveFightModel. When the activity changes, the server is asked again; its answer goes through
 * postUIInfo, which runs show once more.
 */
import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { DateUtils } from '../../framework/util/DateUtils';
import { showTimeLeft } from '../../framework/util/showTimeLeft';
import { Stamp } from '../../framework/util/timeStyles';
import { BaseTabPane } from '../../framework/view/BaseTabPane';
import { Vopen } from '../../framework/view/ViewMgr';
import { BraveFightCtrl } from './BraveFightCtrl';
import { BraveFightModel } from './BraveFightModel';
import { PropType } from '../../records/PropType';
import { RedPointModel } from '../../role/RedPointModel';
import { full, onInk, onPicture } from '../../ui/kit/look';
import { LimitActivateModel } from '../../welfare/limited/LimitActivateModel';
import { WelfareHelp } from '../../welfare/WelfareHelp';

const ACTIVITY = 12;
const PAGE = 33;

const skin = {
  self: { is: 'Self', ...full },
  labName: { is: 'Label', ...onPicture.title, size: 44, midX: 0, top: 26, text: '勇者试炼' },
  labDate: { is: 'Label', ...onPicture.body, midX: 0, top: 88 },
  labTime: { is: 'Label', ...onPicture.good, midX: 0, top: 124 },
  ranks: { is: 'TopRanksView', midX: 0, midY: -30 },
  grpDown: {
    is: 'Ink', left: 24, right: 24, bottom: 20, height: 190, parts: {
      labPrize: { is: 'Label', ...onInk.note, left: 24, top: 16, text: '试炼奖励' },
      listPrize: { is: 'List', rowClass: 'BasePropItem', left: 22, bottom: 18, row: { gap: 14 } },
      btnGo: { is: 'GoldButton', right: 24, midY: 10, label: '进入试炼' },
    },
  },
} satisfies Parts;

/** Leads into the trial of the brave: when it runs, who leads, and what it brings. */
export class ActivityYzslTabView extends BaseTabPane<typeof skin> {
  static override skin: object = skin;

  override onAdded(): void {
    const { btnGo, ranks } = this.ui, red = RedPointModel.ins();
    ranks.setTitle('img_yongzheshilian_jrshphb_ysz_png');
    this.addTouchEvent(btnGo, () => Vopen('BraveFightMainView'));
    this.observe(BraveFightModel.ins().postUIInfo, this.show);
    // The red mark has its own sources, so a change there touches only the button and leaves the
    // ranks and prizes as they are.
    this.refreshOn(this.showRed, red.postServerRPUpdate, red.postNewFuncRPUpdate);
    // Each week begins another trial.
    this.refreshOn(() => BraveFightCtrl.ins().sendMainUI(), ...LimitActivateModel.ins().on('LIMIT_ACTIVE_UPDATE'));
  }

  /**
   * Works before the server has answered: the ranks are then an empty list and the end is still 0.
   * The prizes come from the tables and need no answer.
   */
  override show(): void {
    super.show();
    const { rankInfo = [] } = BraveFightModel.ins().uiInfo ?? {}, { labTime, labDate, listPrize, ranks } = this.ui;
    const { start_time, end_time } = LimitActivateModel.ins().getLimitActiveInfo(ACTIVITY) ?? {};
    showTimeLeft(labTime, BraveFightModel.ins().end);
    // A missing time becomes 0 so that the formatter gets a number. The next line drops both dates
    // unless both times are known, so that stand-by value is not shown.
    const dates = [start_time, end_time].map((at = 0) => DateUtils.getFormatByTimeStamp(at, Stamp.MONTH_AND_DAY));
    labDate.text = start_time && end_time ? dates.join('~') : '';
    listPrize.rows.replaceAll(PropType.getFirstRewardList(Conf.BraveFightBaseCfg.ShowRewardNo));
    ranks.refreshRank(rankInfo, ({ hurt }) => CommonUtils.transFightNum(hurt));
  }

  /**
   * PAGE leads to the welfare row, and its RedTipsNo names the marks to check. Where there is no
   * such row, checkArrRP gets undefined.
   */
  private showRed() {
    this.ui.btnGo.red = RedPointModel.ins().checkArrRP(WelfareHelp.getWelfareCfgById(PAGE)?.RedTipsNo);
  }
}
