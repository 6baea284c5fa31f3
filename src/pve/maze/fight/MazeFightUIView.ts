import { call } from '../../../framework/event/features';
import { FightUIView } from '../../../battle/view/hud/FightUIView';

/** Who leaves a battle of the maze finds the room as it is now. */
export class MazeFightUIView extends FightUIView {
  protected override onBtnExit(): void {
    super.onBtnExit();
    call('MazeCtrl.refreshChapter');
  }
}
