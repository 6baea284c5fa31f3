/*
 * Lists yesterday's missed rewards and counts down to the reset that replaces them. On opening,
 * the window ties its drawing to both posts of the model and then asks the server for the list.
 * When the countdown ends it asks again, so a window left open gets the new day's rows in the same
 * way.
 */
import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { EuiUtils } from '../../framework/util/EuiUtils';
import { HOUR, nextAt } from '../../framework/util/seconds';
import { showTimeLeft } from '../../framework/util/showTimeLeft';
import { Span } from '../../framework/util/timeStyles';
import { BaseWin } from '../../framework/view/BaseWin';
import { Vopen } from '../../framework/view/ViewMgr';
import { GameSceneModel } from '../../role/GameSceneModel';
import { across, onPaper } from '../../ui/kit/look';
import { FindCtrl } from './FindCtrl';
import { FindModel } from './FindModel';

const RULE = 103;

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 800, title: '资源找回', parts: {
      labTime: { is: 'Label', ...onPaper.note, midX: 0, top: 88 },
      btnRule: { is: 'HelpButton', right: 30, top: 76 },
      scroll: { is: 'ListBox', ...across, top: 142, bottom: 36, empty: '昨日的奖励都已领取', parts: {
        list: { is: 'List', rowClass: 'FindItem', column: { gap: 12 } },
      } },
    },
  },
} satisfies Parts;

/** What was missed yesterday. */
export class FindView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  /**
   * True once the list has been drawn. Only the first drawing passes true to setListPlayRun, so a
   * row that is taken later doesn't set off the run again.
   */
  private isShown = false;

  override initUI(): void {
    super.initUI();
    const model = FindModel.ins();
    this.addTouchEvent(this.ui.btnRule, ({ stageX: x, stageY: y }) => Vopen('RuleTipsView', { x, y }, 1, RULE));
    this.refreshOn(this.show, model.updateAct, model.getActReward);
    // Asked for after refreshOn, so that the view is already listening when the answer comes.
    FindCtrl.ins().sendGetMainInfo();
  }

  private show() {
    const { labTime, list } = this.ui, { list: rows } = FindModel.ins().mainData;
    // While the hour strikes, it is now.
    const reset = nextAt(GameSceneModel.ins().serverTime - 1, Conf.ReBackConf.ReSet * HOUR);
    showTimeLeft(labTime, reset, { words: Lang.FIND_TIME, style: Span.TWO_UNITS, done: () => FindCtrl.ins().sendGetMainInfo() });
    EuiUtils.setListPlayRun(list, rows, !this.isShown);
    this.isShown = true;
  }
}
