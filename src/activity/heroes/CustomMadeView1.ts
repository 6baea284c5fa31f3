import { CustomMadeCtrl } from './CustomMadeCtrl';
import { CustomMadeView } from './CustomMadeView';

const GUESTS = 3;

/** The same in the event of the server's first weeks, which has a question of its own. */
export class CustomMadeView1 extends CustomMadeView {
  protected override ask(): void {
    if (this.actType === GUESTS) super.ask();
    else CustomMadeCtrl.ins().sendMainMsg();
  }
}
