/*
 * Lists the messages a player can subscribe to, as WxSubscribeModel has filtered them; each row
 * does its own subscribing. The window may lie over WxSubscribeMainView or stand alone, and on
 * leaving the stage it drops the model's rows.
 */
import type { Parts } from '../../engine';
import { EuiUtils } from '../../framework/util/EuiUtils';
import { BaseWin } from '../../framework/view/BaseWin';
import { Vopen } from '../../framework/view/ViewMgr';
import { across } from '../../ui/kit/look';
import { WxSubscribeMainView } from './WxSubscribeMainView';
import { WxSubscribeModel } from './WxSubscribeModel';

const RULE = 191;

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 540, title: '我的订阅', parts: {
      btnTips: { is: 'HelpButton', left: 30, top: 26 },
      scroll: {
        is: 'ListBox', ...across, top: 96, bottom: 36, empty: '暂无可订阅的通知', parts: {
          list: { is: 'List', rowClass: 'WxSubscribeListRender', column: { gap: 12 } },
        },
      },
    },
  },
} satisfies Parts;

/** The messages of the host that a player can subscribe to. */
export class WxSubscribeListView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  override initUI(): void {
    super.initUI();
    this.hideBtnClose();
    this.addTouchEvent(this.ui.btnTips, ({ stageX: x, stageY: y }) => Vopen('RuleTipsView', { x, y }, 1, RULE));
    EuiUtils.setListPlayRun(this.ui.list, WxSubscribeModel.ins().subscribeCfgs);
    // The main window is missing when the icon led straight here, hence the optional call.
    WxSubscribeMainView.ins()?.hideImgTipsClose();
  }

  protected override leftStage(): void {
    super.leftStage();
    WxSubscribeMainView.ins()?.hideImgTipsClose(true);
    // subscribeCfgs keeps its first result, so without this a function opened meanwhile would not
    // show up next time.
    WxSubscribeModel.ins().deleteCfgs();
  }
}
