/*
 * Shows the window for players who have bought much, with a button to the host's customer service.
 * On each open YYActsHelper decides from the launch settings whether the button appears and which
 * of the operator's two pictures is wanted; until that picture has arrived, and if it does not,
 * the figure and greeting of the skin stand there.
 */
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { showWebPicture } from '../../framework/res/webPicture';
import { AppVars } from '../../framework/util/AppVars';
import { BaseWin } from '../../framework/view/BaseWin';
import { isOffered, platform } from '../../login/host/WebPlatform';
import { full, onInk } from '../../ui/kit/look';
import { Toast } from '../../ui/toast/Toast';
import { YYActsHelper } from './YYActsHelper';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 960, title: '超级贵宾', parts: {
      imgBg: { is: 'Picture', left: 18, right: 18, top: 70, bottom: 18, source: 'ui2/bg/super_vip_hall.jpg', touchable: false },
      grpHost: {
        is: 'Group', ...full, touchable: false, parts: {
          imgGlow: { is: 'Picture', midX: 0, bottom: 190, width: 560, height: 560, source: 'kit/glow' },
          imgHost: { is: 'Picture', midX: 0, bottom: 250, width: 380, height: 471, source: 'icon/npc/1009.png' },
          board: {
            is: 'Ink', left: 44, right: 44, bottom: 136, height: 108, parts: {
              labHello: { is: 'Label', ...onInk.heading, midX: 0, top: 14, text: '欢迎回来，贵客' },
              labNote: { is: 'Label', ...onInk.body, midX: 0, bottom: 16, text: '感谢您一路同行，专属服务随时为您待命' },
            },
          },
        },
      },
      btnContact: { is: 'GoldButton', midX: 0, bottom: 40, label: '联系专属客服' },
    },
  },
} satisfies Parts;

/** What the operator offers those who have bought very much. */
export class SuperVipView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  override initUI(): void {
    super.initUI();
    this.addTouchEvent(this.ui.btnContact, this.contact);
  }

  override open(): void {
    super.open();
    const { img_bg3_url, img_bg4_url } = AppVars.superVip ?? {};
    this.ui.btnContact.visible = YYActsHelper.isShowJumpBtn();
    // The fourth picture goes before the third, so who qualifies for both sees the fourth. With
    // both addresses given, level3 at 900 and level4 at 5000, a player at 1000 gets the third. Who
    // qualifies for neither hands on false in place of an address.
    void this.showPicture(YYActsHelper.isJumpVip4View() ? img_bg4_url : YYActsHelper.isJumpVip3View() && img_bg3_url);
  }

  /** The operator's picture says what stands here else. */
  private async showPicture(address: unknown) {
    const { imgBg, grpHost } = this.ui;
    // grpHost holds glow, figure and board, so one flag clears them all off the operator's
    // picture.
    if (await showWebPicture(imgBg, address)) grpHost.visible = false;
  }

  private contact() {
    if (isOffered('openCustomerService')) platform().openCustomerService({});
    else Toast.popTip(Lang.SUPER_VIP_CONTACT);
  }
}
