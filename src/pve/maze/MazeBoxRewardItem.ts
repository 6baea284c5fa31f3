/*
 * Draws one row of the maze's star rewards: how many stars it needs, what it brings and whether it
 * can be taken. `MazeBoxRewardView` builds the rows and settles their status; this renderer turns
 * the status into a skin state and compares the stars with those in `MazeModel` for the text.
 */
import type { MazeStarReward } from '../../../build/types/tables';
import { Picture } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { ColorUtil } from '../../framework/util/ColorUtil';
import { StringUtils } from '../../framework/util/StringUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import type { PropItemInfo } from '../../records/PropItemInfo';
import { TaskStatus } from '../../welfare/task/TaskModel';
import { MazeCtrl } from './MazeCtrl';
import { MazeModel } from './MazeModel';
import { StageMissionItemSkin } from './StageMissionItemSkin';

/** What so many stars of a way through the maze bring. */
export interface StarReward {
  conf: MazeStarReward;
  star: number;
  Rewards: PropItemInfo[];
  /** 1 taken, 3 ready, 2 not yet. */
  status: number;
}

const TILT = 15;

export class MazeBoxRewardItem extends BaseItemRender<StarReward, typeof StageMissionItemSkin> {
  static override skin: object = StageMissionItemSkin;
  private star: Picture | null = null;

  protected override addEvents(): void {
    this.addTouchEvent(this.ui.btnGet, () => {
      // Only a ready row sends anything. The request names the chapter and not the row, so one tap
      // asks for every reward that is ready.
      if (this.data.status === TaskStatus.READY) MazeCtrl.ins().sendGetStarReward(MazeModel.ins().chapterId);
    });
  }

  protected override dataChanged(): void {
    const { labDesc, grpDesc, list, btnJump } = this.ui, { star, status, Rewards } = this.data;
    const own = MazeModel.ins().mainTemp?.starNum ?? 0, isReached = own >= star;
    const colour = isReached ? ColorUtil.NEW_COMMON_GREEN : ColorUtil.NEW_COMMON_RED;
    // The count stops at the goal: 12 stars for a goal of 10 read "10/10", and 4 read "4/10" in
    // red.
    labDesc.runs = TextFlow(StringUtils.format(Lang.STAR_GET_NUM_DESC, `(|C=${colour}&T=${Math.min(own, star)}|/${star})`));
    // A renderer may get new data many times, so the star picture is added only the first time.
    this.star ??= grpDesc.add(Object.assign(new Picture('img_public_xingxing_1_png'), { width: 30, height: 30, rotation: TILT }));
    this.state = status === TaskStatus.READY ? 'canGet' : status === TaskStatus.TAKEN ? 'yetGet' : 'notGet';
    btnJump.enabled = status !== TaskStatus.OPEN;
    btnJump.label = Lang.NOREACH1;
    list.rows.replaceAll(Rewards);
  }
}
