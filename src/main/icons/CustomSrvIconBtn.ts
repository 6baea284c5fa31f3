import { call } from '../../framework/event/features';
import { delayFrame } from '../../framework/event/marks';
import { CommonIconBtn } from './CommonIconBtn';

/** Leads to the customer service of the operator. */
export class CustomSrvIconBtn extends CommonIconBtn {
  @delayFrame(2)
  override onIconClick(): void {
    call('CustomerServiceHelper.openCustomService');
  }
}
