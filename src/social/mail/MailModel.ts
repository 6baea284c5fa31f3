/*
 * Holds the letters and tells the windows with MAIL_UPDATE when they change. What the server sends
 * passes through mailOf, which makes item infos of the rewards and a fixed end of the time left.
 * From then on a letter can run out by comparing that end with serverTime, without another
 * message.
 */
import type { mail } from '../../../build/types/messages';
import { Lang } from '../../framework/config/Lang';
import { BaseModel } from '../../framework/event/BaseModel';
import { StringUtils } from '../../framework/util/StringUtils';
import { asText } from '../../framework/util/TextFlowMaker';
import type { PropItemInfo } from '../../records/PropItemInfo';
import { RewardHelp } from '../../records/RewardHelp';
import { GameSceneModel } from '../../role/GameSceneModel';
import { Toast } from '../../ui/toast/Toast';
import { MailType, ReadType } from './MailConst';

export interface Mail extends Omit<mail.Mail, 'RewardList'> {
  RewardList: PropItemInfo[];
  /** It is gone then. */
  EndTime: number;
}

/** The player's letters, the newest first. */
export class MailModel extends BaseModel {
  mails: Mail[] = [];

  /**
   * An answer without the field counts as no letters and empties the list.
   */
  setMails(mails: readonly mail.Mail[] = []): void {
    this.mails = mails.map(mailOf);
    this.dispatch('MAIL_UPDATE');
  }

  addMail(mail: mail.Mail): void {
    this.mails.unshift(mailOf(mail));
    this.dispatch('MAIL_UPDATE');
  }

  getMail(sid: number): Mail | undefined {
    return this.mails.find(({ Sid }) => Sid === sid);
  }

  /** The player has opened it. */
  markRead(mail: Mail): void {
    // A TEXT letter is done once opened. One with rewards goes only from NO_READ to
    // ALR_READ_NOGET, so opening it again after taking them does not undo ALR_READ.
    if (mail.Type === MailType.TEXT) mail.ReadType = ReadType.ALR_READ;
    else if (mail.ReadType === ReadType.NO_READ) mail.ReadType = ReadType.ALR_READ_NOGET;
    this.dispatch('MAIL_UPDATE');
  }

  /** Letters whose time has run out go with what they hold. */
  dropOver(): void {
    // The end itself counts as over: with EndTime 1000 a letter stays at 999 and goes at 1000.
    const now = GameSceneModel.ins().serverTime, isOver = ({ EndTime }: Mail) => EndTime <= now, over = this.mails.filter(isOver);
    // MailView calls this each second; without the return every call would redraw all that
    // listens.
    if (!over.length) return;
    this.mails = this.mails.filter((mail) => !isOver(mail));
    for (const { Title } of over) Toast.popTip(StringUtils.format(Lang.MAIL_OVER, asText(Title)));
    this.dispatch('MAIL_UPDATE');
  }

  override reset(): void {
    this.mails = [];
  }
}

/** Does it hold rewards that can be taken? */
export const canTake = ({ Type, ReadType: state }: Mail): boolean => Type === MailType.REWARD && state !== ReadType.ALR_READ;

const mailOf = (told: mail.Mail): Mail => ({
  ...told, RewardList: RewardHelp.allRewardInfo(told.RewardList), EndTime: GameSceneModel.ins().parseToTimeStamp(told.LeftTime),
});
