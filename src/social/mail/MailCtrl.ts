import { BaseController } from '../../framework/event/BaseController';
import { Vopen } from '../../framework/view/ViewMgr';
import { MailModel } from './MailModel';

/** Letters: reads them, and takes out what they hold. */
export class MailCtrl extends BaseController<MailModel> {
  constructor() {
    super(MailModel.ins());
    this.listen(4034, ({ mail }) => this.model.addMail(mail));
  }

  requestMailList(): void {
    this.send(4030, {}, ({ mails }) => this.model.setMails(mails));
  }

  /** Opens the letter. */
  requestMailDetail(Sid: number): void {
    this.send(4031, { Sid }, ({ Text }) => Vopen('MailDetailView', Sid, Text));
  }

  /** Takes the rewards of one letter, or of all. */
  requestMailReward(Sid?: number): void {
    this.send(4032, Sid ? { Sid } : {}, ({ mails }) => this.model.setMails(mails));
  }

  requestDeleteRead(): void {
    this.send(4033, {}, ({ mails }) => this.model.setMails(mails));
  }
}
