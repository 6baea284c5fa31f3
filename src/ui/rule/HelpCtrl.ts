import { BaseController } from '../../framework/event/BaseController';
import { viewHooks } from '../../framework/view/viewHooks';
import { OpenHelp } from './OpenHelp';

/** Lets the help button of every window open its rules. */
export class HelpCtrl extends BaseController<undefined> {
  constructor() {
    super(undefined);
    viewHooks.openHelp = OpenHelp;
  }
}
