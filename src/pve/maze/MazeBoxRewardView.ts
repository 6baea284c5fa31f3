/*
 * Lists the star rewards of the maze in a window, one row for each entry of the reward table.
 * `fill` builds the rows from the stars and taken rewards in `MazeModel`, and runs again when the
 * chapter or the taken rewards change.
 */
import { Conf } from '../../framework/config/Conf';
import { BaseWin } from '../../framework/view/BaseWin';
import { PropType } from '../../records/PropType';
import { TaskStatus } from '../../welfare/task/TaskModel';
import { listWindow } from '../../ui/kit/listWindow';
import type { StarReward } from './MazeBoxRewardItem';
import { MazeModel } from './MazeModel';

const skin = listWindow('', 760, 'MazeBoxRewardItem');

/** What the stars bring that were gathered on this way through the maze. */
export class MazeBoxRewardView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  override showStyle = 3;
  override titNameSource = 'img_biaoti_xjjl_ysz_png';

  override initUI(): void {
    super.initUI();
    this.refreshOn(this.fill, ...MazeModel.ins().on('CHAPTER', 'STARREWARDBACK'));
  }

  private fill() {
    const { list, scroll } = this.ui, { starNum = 0, starReward = [] } = MazeModel.ins().mainTemp ?? {};
    const rows = Object.entries(Conf.MazeStarReward).map(([key, conf]): StarReward => {
      const star = Number(key), isTaken = starReward.includes(star);
      // Taken is tested first, because a taken reward is also reached. With 7 stars and 3 already
      // taken, the goals 3, 6 and 9 become taken, ready and open.
      const status = isTaken ? TaskStatus.TAKEN : starNum >= star ? TaskStatus.READY : TaskStatus.OPEN;
      return { conf, star, status, Rewards: PropType.getRewardList(conf.RewardNo) };
    });
    list.rows.replaceAll(rows.sort((a, b) => a.star - b.star));
    scroll.scrollY = 0;
  }
}
