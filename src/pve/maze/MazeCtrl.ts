import type { maze } from '../../../build/types/messages';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { BaseController } from '../../framework/event/BaseController';
import { StringUtils } from '../../framework/util/StringUtils';
import { ActivateUtils } from '../../framework/view/ActivateUtils';
import { Vmgr, Vopen } from '../../framework/view/ViewMgr';
import { Func } from '../../gate/Func';
import { RewardModel } from '../../ui/reward/RewardModel';
import { Toast } from '../../ui/toast/Toast';
import { MazeModel } from './MazeModel';

/** What belongs to a room that is gone. */
const WINDOWS = [
  'MazeFightPanel', 'MazeCampView', 'MazeMysticalShopPanel', 'MazeMercenaryPanel', 'MazeHireHeroView', 'MazeChooseTreasureView', 'MazeArrayView',
] as const;

/** The maze: leads the party through its rooms. */
export class MazeCtrl extends BaseController<MazeModel> {
  constructor() {
    super(MazeModel.ins());
    this.listen(3210, (body) => this.beginAnew(body));
  }

  /** Asks where the party is, and shows the room. A chapter that is done leads to the next. False while the maze is closed. */
  mazeMainUI(opens = false): boolean {
    if (!ActivateUtils.checkIdAndTip(Func.MAZE)) return false;
    const show = (chapter: maze.S2c_maze_Chapter) => {
      this.model.setChapter(chapter);
      if (opens) Vopen('MazeLevelView');
    };
    this.send(3201, {}, (chapter) => {
      const next = chapter.chapterId + 1;
      if (chapter.isFinish && Conf.MazeChapter[next]) this.send(3201, { chapterId: next }, show);
      else show(chapter);
    });
    return true;
  }

  /** A battle may have changed the room. */
  refreshChapter(): void {
    this.send(3201, {}, (chapter) => this.model.setChapter(chapter));
  }

  /** Goes through a door: 1 the normal one, 2 the hard one. */
  mazeRoom(next: number): void {
    this.send(3202, { next }, (chapter) => this.model.setChapter(chapter));
  }

  /** Opens the box of the room. */
  mazeReward(_count: number, shows: boolean): void {
    this.send(3203, {}, ({ rinfo, chapter }) => {
      if (shows) RewardModel.ins().showRewardInfo(rinfo);
      this.model.setChapter(chapter);
    });
  }

  chooseBuff(passId: number, buff: number, done?: () => void): void {
    this.send(3204, { passId, buff }, (chapter) => {
      done?.();
      this.model.setChapter(chapter);
    });
  }

  /** The party rests at a spring, or wakes a hero there. */
  rest(passId: number, heroId = 0, done?: () => void): void {
    this.send(3205, { passId, ...(heroId && { heroId }) }, (chapter) => {
      done?.();
      this.model.setChapter(chapter);
    });
  }

  askShop(passId: number, show: (goods: readonly maze.Goods[]) => void): void {
    this.send(3206, { passId }, ({ goods = [] }) => show(goods));
  }

  buy(passId: number, id: number, show: (goods: readonly maze.Goods[]) => void): void {
    this.send(3207, { passId, id }, ({ goods = [] }) => show(goods));
  }

  /** Asks who can be hired at the cell that the player looks at. */
  mazeHeroToInformation(): void {
    this.model.setOffer({});
    this.send(3208, { passId: this.model.currentPassId }, (reply) => this.model.setOffer(reply));
  }

  hire(passId: number, heroId: number, heroNo: number): void {
    this.send(3208, { passId, heroId }, () => {
      Toast.popTip(StringUtils.format(Lang.MAZE_HIRED, Conf.HeroData[heroNo]?.Name));
      this.refreshChapter();
    });
  }

  /** Takes all star rewards that are ready. */
  sendGetStarReward(chapterId: number): void {
    this.send(3209, { chapterId }, ({ starReward, rinfo }) => {
      this.model.setStarReward(starReward);
      RewardModel.ins().showRewardInfo(rinfo);
    });
  }

  private beginAnew(chapter: maze.S2c_maze_Chapter) {
    Vmgr.closeWithOthers(...WINDOWS);
    if (Vmgr.getView('MazeLevelView')) Toast.popTip(Lang.MAZE_OVER);
    this.model.setChapter(chapter);
  }
}
