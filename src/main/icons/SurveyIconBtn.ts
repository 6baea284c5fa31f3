import { delayFrame } from '../../framework/event/marks';
import { openPage } from '../../login/host/openPage';
import { RoleModel } from '../../role/RoleModel';
import { CommonIconBtn } from './CommonIconBtn';

/** Leads to the questions that the operator asks his players. */
export class SurveyIconBtn extends CommonIconBtn {
  @delayFrame(2)
  override onIconClick(): void {
    openPage(RoleModel.ins().questionSurveyData?.url);
  }
}
