/*
 * Shows up to three packs and the time until the next ones. The panel asks for them when it is
 * added and draws them when the model reports them. When the countdown ends it asks again, so new
 * packs can replace the old ones while the page stays open.
 */
import { onPaper } from '../../ui/kit/look';
import { GameSceneModel } from '../../role/GameSceneModel';
import { eventPage } from '../theme/eventPage';
import { ThemeActBase } from '../theme/ThemeActBase';

/**
 * Places count from 1 and lie 230 apart: 62, 292 and 522 from the top.
 */
const slot = (place: number) => ({ is: 'ThemeGiftRender', left: 20, right: 20, top: 62 + 230 * (place - 1), visible: false }) as const;

const skin = eventPage({
  grpRefresh: {
    is: 'Group', right: 24, top: 14, row: { gap: 8, alignY: 'middle' }, parts: {
      labRefresh: { is: 'Label', ...onPaper.note, text: '新礼包将在' }, time: { is: 'Countdown' }, labAfter: { is: 'Label', ...onPaper.note, text: '后到来' },
    },
  },
  comItem1: slot(1), comItem2: slot(2), comItem3: slot(3),
}, '每天一份免费小礼\n还有超值礼包');

/** Some packs for real money, new each day. */
export class ThemeGiftView extends ThemeActBase<typeof skin> {
  static override skin: object = skin;

  override onAdded(): void {
    super.onAdded();
    this.setActTitleImg();
    this.refreshOn(this.refresh, ...this._model.on('GIFT_VIEW_UPDATE'));
    this.sentViewUiMsg();
  }

  private refresh() {
    const { tab_no, tinfo = [], gift_refreshtime: next = 0 } = this._model.getGiftInfoData() ?? {}, { ui } = this;
    // The model may hold no answer yet, or one for another tab; either leaves the page as it is.
    if (tab_no !== this.tab_no) return;
    // More packs than there are places are left out.
    [ui.comItem1, ui.comItem2, ui.comItem3].forEach((slot, i) => {
      slot.visible = i < tinfo.length;
      if (tinfo[i]) slot.show(tinfo[i], i + 1, this.subType);
    });
    this.updateTime();
    ui.grpRefresh.visible = next > GameSceneModel.ins().serverTime;
    if (ui.grpRefresh.visible) ui.time.until(next, () => this.sentViewUiMsg());
  }
}
