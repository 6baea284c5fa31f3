/*
 * Shows the rebate event with a picture, a host's words and the time left. The first showing and
 * later news from the operator go through showEvent, which either closes the window or starts
 * picture and countdown. The window reads the event from AppVars each time and keeps no copy.
 */
import type { Parts } from '../../engine';
import { showWebPicture } from '../../framework/res/webPicture';
import { AppVars } from '../../framework/util/AppVars';
import { showTimeLeft } from '../../framework/util/showTimeLeft';
import { BaseWin } from '../../framework/view/BaseWin';
import { GameSceneModel } from '../../role/GameSceneModel';
import { full, onInk, onPicture } from '../../ui/kit/look';
import { numberOf } from './settings';
import { YYActsModel } from './YYActsModel';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 728, title: '限时返利', parts: {
      imgBg: { is: 'Picture', midX: 0, top: 70, width: 620, height: 640, source: 'ui2/bg/off_rebate_harbour.jpg', touchable: false },
      grpHost: {
        is: 'Group', ...full, touchable: false, parts: {
          imgHost: { is: 'Picture', midX: 0, bottom: 210, width: 316, height: 392, source: 'icon/npc/1002.png' },
          board: {
            is: 'Ink', left: 44, right: 44, bottom: 90, height: 116, parts: {
              labNote: { is: 'Label', ...onInk.body, midX: 0, midY: 0, alignX: 'middle', lineGap: 8, text: '感谢您一路同行。活动期间购买钻石，\n可享专属返利，详情请留意平台公告。' },
            },
          },
        },
      },
      labTime: { is: 'Label', ...onPicture.strong, midX: 0, bottom: 40 },
    },
  },
} satisfies Parts;

/** What the operator says of his event for players who have bought much. It goes when the event ends. */
export class OffRebateView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  override initUI(): void {
    super.initUI();
    this.ui.labTime.visible = false;
    this.refreshOn(this.showEvent, YYActsModel.ins().postOffRebateUpdate);
  }

  private showEvent() {
    const { closeTime, bgUrl } = AppVars.offRebateData ?? {}, end = numberOf(closeTime);
    // Written as a negated comparison so that an end that isn't a number expires as well; a plain
    // "end <= now" would let it through.
    if (!(end > GameSceneModel.ins().serverTime)) return this.expire();
    // Not awaited: the countdown must not wait for the web.
    void this.showPicture(bgUrl);
    showTimeLeft(this.ui.labTime, end, { done: () => this.expire() });
  }

  /** The operator's picture says what these words say. */
  private async showPicture(address: unknown) {
    const { imgBg, grpHost } = this.ui;
    // Host and words go only once the picture has loaded. If it fails they stay, along with the
    // harbour from the skin.
    if (await showWebPicture(imgBg, address)) grpHost.visible = false;
  }
}
