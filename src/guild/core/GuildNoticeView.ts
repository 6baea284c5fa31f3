/*
 * Lets the player write the guild's notice and sends it off. The text is cut to NoticeMax while he
 * types and goes through replaceName when he leaves the box. On release it takes one of three
 * ways, depending on the platform, and they all end in send, which filters it, passes it to
 * GuildCtrl and closes the window. The new notice reaches the guild's page later, when the model
 * hears of the change.
 */
import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { AppVars } from '../../framework/util/AppVars';
import { EuiUtils } from '../../framework/util/EuiUtils';
import { NameUtil } from '../../framework/util/NameUtil';
import { StringUtils } from '../../framework/util/StringUtils';
import { WordFilter } from '../../framework/util/WordFilter';
import { BaseWin } from '../../framework/view/BaseWin';
import { ChatHelper } from '../../social/chat/ChatHelper';
import { across } from '../../ui/kit/look';
import { Toast } from '../../ui/toast/Toast';
import { GuildCtrl } from './GuildCtrl';
import { GuildModel } from './GuildModel';
import { letterInput } from './letterInput';
import { closeWithout } from './office';

const PUBLIC_TEXT = 2;

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: -60, width: 640, height: 440, parts: {
      paper: {
        is: 'Inset', ...across, top: 84, height: 220, parts: {
          input: { ...letterInput, prompt: '写给帮派成员的话' },
        },
      },
      btnCancel: { is: 'BlueButton', left: 60, bottom: 34, label: '取 消' },
      btnRelease: { is: 'GoldButton', right: 60, bottom: 34, label: '发 布' },
    },
  },
} satisfies Parts;

/** Writes what the guild reads in its hall. */
export class GuildNoticeView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  override titNameSource = 'img_biaoti_xggg_ysz_png';

  override initUI(): void {
    super.initUI();
    // Tied to the same right that shows the button for the notice on the guild's page.
    closeWithout('IsNotice', this);
    const { input, btnCancel, btnRelease } = this.ui;
    // The box has this limit, and the change handler below cuts to the same number with
    // cutOutString; both read NoticeMax, so they stay in step.
    input.limit = Conf.ClubConfData.NoticeMax;
    EuiUtils.blurTextInput(input);
    // What is not released cannot be typed.
    this.addEUIEvent(input, 'change', () => (input.text = StringUtils.cutOutString(input.text, Conf.ClubConfData.NoticeMax)));
    this.addEUIEvent(input, 'blur', () => (input.text = NameUtil.replaceName(input.text)));
    this.addTouchEvent(btnCancel, this.closeSelf);
    this.addTouchEvent(btnRelease, () => this.release());
  }

  override open(): void {
    super.open();
    const { Notice } = GuildModel.ins().myGuildInfo ?? {};
    // Writing starts from the present notice. Where there is none the box stays as it is, with its
    // prompt.
    if (Notice) this.ui.input.text = Notice;
  }

  private release() {
    // The text is read once, and send holds on to it. What is typed while a check is still waiting
    // for its answer does not change what is released.
    const { text } = this.ui.input, send = () => this.send(text);
    // Spaces alone count as nothing. Trimming serves this test only; a text with words in it keeps
    // its outer spaces.
    if (!text.trim()) Toast.popTip(Lang.MSG_NOT_NULL);
    else if (AppVars.isMiniGame) ChatHelper.checkWordMsg(text, send, PUBLIC_TEXT);
    else if (AppVars.isH5SDK) ChatHelper.checkH5WordMsg(text, send);
    else send();
  }

  /** What must not be read there is covered, and the rest released. */
  private send(text: string) {
    // Cut before filtering, so that the filter judges just the part that would be released.
    const cut = StringUtils.cutOutString(text, Conf.ClubConfData.NoticeMax), { hasDirty, filteredWord } = WordFilter.ins().filterWord(cut);
    GuildCtrl.ins().sendChangeNotice(hasDirty ? filteredWord : cut);
    // Closes without waiting for an answer to the request.
    this.closeSelf();
  }
}
