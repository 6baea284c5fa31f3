/*
 * Shows one letter: its title, the time it has left, its text and its rewards. The text is handed
 * to open() together with the letter's number, and the rest is looked up in MailModel by that
 * number. Each MAIL_UPDATE draws the window again, so the answer to a press on btnTake reaches the
 * buttons by way of the model. A letter that is no longer in the model closes the window.
 */
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { showTimeLeft } from '../../framework/util/showTimeLeft';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { Span } from '../../framework/util/timeStyles';
import { BaseWin } from '../../framework/view/BaseWin';
import { across, onPaper } from '../../ui/kit/look';
import { MailCtrl } from './MailCtrl';
import { canTake, MailModel } from './MailModel';

/**
 * The paper ends here when there are rewards: groupRewards stands 34 from the bottom and is 190
 * high, so its top is at 224 and 18 stay free above it.
 */
const REWARDS = 242;
const WORDS_ONLY = 36;

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 700, title: '信 件', parts: {
      labTitle: { is: 'Label', ...onPaper.heading, ...across, top: 84, alignX: 'middle' },
      labLeft: { is: 'Label', ...onPaper.note, midX: 0, top: 124 },
      paper: {
        is: 'Inset', ...across, top: 166, bottom: REWARDS, parts: {
          scroll: {
            is: 'Scroller', left: 20, right: 20, top: 16, bottom: 16, scrollsX: false, parts: {
              groupText: { is: 'Group', parts: { labText: { is: 'Label', ...onPaper.body, left: 0, right: 0, lineGap: 10 } } },
            },
          },
        },
      },
      groupRewards: {
        is: 'Group', ...across, bottom: 34, height: 190, parts: {
          strip: {
            is: 'RunningStrip', left: 0, right: 0, top: 0, height: 96, parts: { list: { is: 'List', rowClass: 'BasePropItem', row: { gap: 12 } } },
          },
          btnTake: { is: 'GoldButton', midX: 0, bottom: 0, label: '领 取' },
          imgTaken: { is: 'Badge', midX: 0, bottom: 22, text: '已领取', colour: 'green' },
        },
      },
    },
  },
} satisfies Parts;

/** A letter, with what it holds. */
export class MailDetailView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  private sid = 0;

  override initUI(): void {
    super.initUI();
    this.addTouchEvent(this.ui.btnTake, () => MailCtrl.ins().requestMailReward(this.sid));
    this.refreshOn(this.showMail, ...MailModel.ins().on('MAIL_UPDATE'));
  }

  override open(sid: number, text: string): void {
    super.open();
    this.sid = sid;
    this.ui.labText.runs = TextFlow(text);
    this.showMail();
  }

  private showMail() {
    // Until open() has set the number there is no letter to look for, and the failed search below
    // would close the window.
    if (!this.sid) return;
    const mail = MailModel.ins().getMail(this.sid);
    // It has run out meanwhile.
    if (!mail) return this.closeSelf();
    const { labTitle, labLeft, paper, groupRewards, list, btnTake, imgTaken } = this.ui, { Title, EndTime, RewardList } = mail;
    labTitle.text = Title;
    showTimeLeft(labLeft, EndTime, { words: Lang.MAIL_LEFT, style: Span.ROUGH });
    groupRewards.visible = RewardList.length > 0;
    // Without rewards the paper grows down into the room of the hidden group.
    paper.bottom = RewardList.length ? REWARDS : WORDS_ONLY;
    list.rows.replaceAll(RewardList);
    btnTake.visible = canTake(mail);
    // canTake is false for a TEXT letter too, which turns the badge on; it stays unseen when
    // RewardList is empty, because it lies inside groupRewards.
    imgTaken.visible = !canTake(mail);
  }
}
