import { ChooseRankView } from '../choose/ChooseRankView';
import { StarArenaCtrl } from './StarArenaCtrl';
import { StarArenaModel } from './StarArenaModel';

/** Who leads the star arena, and where the player stands. */
export class StarArenaRankView extends ChooseRankView {
  protected override hear(): void {
    this.observe(StarArenaModel.ins().postRank, this.refresh);
  }

  protected override getData(): void {
    StarArenaCtrl.ins().sendRankMsg();
  }
}
