import { ChooseRankView } from '../choose/ChooseRankView';
import { StarArenaCtrl } from './StarArenaCtrl';
import { StarArenaModel } from './StarArenaModel';

/** Who leads the star arena, and where the player stands. */
export class StarArenaRankView extends ChooseRankView {
  protected override getData(): void {
    this.observe(StarArenaModel.ins().postRank, this.refresh);
    StarArenaCtrl.ins().sendRankMsg();
  }
}
