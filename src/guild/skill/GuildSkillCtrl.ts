/*
 * Sends the requests for the wheels of the careers and passes each answer to GuildSkillModel,
 * which tells the views.
 */
import { Lang } from '../../framework/config/Lang';
import { BaseController } from '../../framework/event/BaseController';
import { Toast } from '../../ui/toast/Toast';
import { GuildSkillModel } from './GuildSkillModel';

export class GuildSkillCtrl extends BaseController<GuildSkillModel> {
  constructor() {
    super(GuildSkillModel.ins());
  }

  requestAllCareerSkill(): void {
    this.send(654, {}, (body) => this.model.getAllSkill(body));
  }

  requestLightSkill(career: number): void {
    this.send(656, { career }, (body) => {
      Toast.popTip(Lang.ACTIVE_SUCCEED);
      this.model.updateSkill(body);
    });
  }

  requestResetSkill(career: number, done?: () => void): void {
    this.send(655, { career }, (body) => {
      this.model.updateSkill(body);
      // The model is updated first, so whoever waits for done already finds the wheel as it is
      // after the reset.
      done?.();
    });
  }
}
