/*
 * Draws one row of the letter list and opens its letter on a tap. The letter's ReadType picks the
 * skin state, which dims the row or shows the red dot, and decides between rewards and a hint. A
 * tap marks the letter in MailModel first and then asks MailCtrl for the text; the detail window
 * opens when the answer comes.
 */
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { SoundMgr } from '../../framework/sound/SoundMgr';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { DateUtils } from '../../framework/util/DateUtils';
import { showTimeLeft } from '../../framework/util/showTimeLeft';
import { Span } from '../../framework/util/timeStyles';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { GameSceneModel } from '../../role/GameSceneModel';
import { ItemRendererEffect } from '../../ui/item/ItemRendererEffect';
import { onPaper, rowBack } from '../../ui/kit/look';
import { MailCtrl } from './MailCtrl';
import { MailType, ReadType } from './MailConst';
import { type Mail, MailModel } from './MailModel';

const OPENS = 117;
const SMALL = 18;
/**
 * The values must match the names under "in" in the skin below, since they are what this.state is
 * set to.
 */
const STATES = { [ReadType.ALR_READ]: 'read', [ReadType.ALR_READ_NOGET]: 'readNotGet', [ReadType.NO_READ]: 'notRead' } as const;

const MailSummary1Skin = {
  self: { is: 'Self', percentWidth: 100, height: 144 },
  imgBack: { ...rowBack, in: { ...rowBack.in, read: { alpha: 0.6 } } },
  imgMail: { is: 'Picture', left: 14, midY: 0, width: 92, height: 92, source: 'icon/funcicons/mail.png', in: { read: { alpha: 0.5 }, readNotGet: { alpha: 0.8 } } },
  imgNew: { is: 'Picture', left: 88, top: 24, source: 'kit/red-dot', visible: false, in: { notRead: { visible: true } } },
  stripTitle: {
    is: 'RunningStrip', left: 122, right: 132, top: 16, height: 36, isCentred: false, parts: {
      groupTitle: { is: 'Group', parts: { labTitle: { is: 'Label', ...onPaper.strong, top: 2 } } },
    },
  },
  labAge: { is: 'Label', ...onPaper.note, right: 18, top: 20 },
  stripRewards: {
    is: 'RunningStrip', left: 122, top: 58, width: 560, height: 120, scale: 0.62, isCentred: false, touchable: false, childrenTouchable: false,
    parts: { list: { is: 'List', rowClass: 'BasePropItemBig', row: { gap: 14 } } },
  },
  labHint: { is: 'Label', ...onPaper.note, left: 122, bottom: 18 },
  labLeft: { is: 'Label', ...onPaper.note, right: 18, bottom: 18 },
} satisfies Parts;

/** A letter in the list: a tap opens it. */
export class MailItem extends BaseItemRender<Mail, typeof MailSummary1Skin> {
  static override skin: object = MailSummary1Skin;

  protected override addEvents(): void {
    this.addTouchEvent(this, this.openMail);
  }

  protected override dataChanged(): void {
    this.showMail();
    ItemRendererEffect.pullDownAuto(this);
  }

  private showMail() {
    const { labTitle, labAge, labLeft, labHint, list } = this.ui;
    const { Title, Type, ReadType: state, CreateTime, EndTime, RewardList } = this.data;
    this.state = STATES[state as keyof typeof STATES];
    labTitle.size = CommonUtils.getIsCn() ? onPaper.strong.size : SMALL;
    labTitle.text = Title;
    // The client's clock can be behind the server's, which would give a negative age: created at
    // 1000 with serverTime at 998 makes -2, and is shown as 1 second.
    labAge.text = DateUtils.getFormatBySecond(Math.max(1, GameSceneModel.ins().serverTime - CreateTime), Span.AGO);
    showTimeLeft(labLeft, EndTime, { words: Lang.MAIL_LEFT, style: Span.ROUGH });
    // A letter that is done with shows no rewards, even if it held some; the hint takes their
    // place.
    list.rows.replaceAll(state === ReadType.ALR_READ ? [] : RewardList);
    // A TEXT letter still unread invites the player to open it. A REWARD letter not yet taken has
    // no hint, as its rewards fill that space.
    labHint.text = state === ReadType.ALR_READ ? Lang.MAIL_READ : Type === MailType.TEXT ? Lang.MAIL_OPEN : '';
  }

  private openMail() {
    const { data } = this;
    // A row whose letter has no number, or 0, does not react.
    if (!data.Sid) return;
    SoundMgr.ins().playSoundById(OPENS);
    MailModel.ins().markRead(data);
    // markRead changes this very letter in place, so the row can be drawn from the same data at
    // once, before the server has answered.
    this.showMail();
    MailCtrl.ins().requestMailDetail(data.Sid);
  }
}
