import type { Parts } from '../../engine';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { PropType } from '../../records/PropType';
import { onPaper, rowBack, small } from '../../ui/kit/look';
import { DungeonFloorCtrl } from './DungeonFloorCtrl';

/** A reward that waits until so much is reached. */
export interface KillReward {
  type: number;
  need: number;
  reached: number;
  isTaken: boolean;
  text: string;
  reward: number;
}

const skin = {
  self: { is: 'Self', percentWidth: 100, height: 176 },
  imgBack: rowBack,
  labName: { is: 'Label', ...onPaper.strong, left: 22, top: 16 },
  labCount: { is: 'Label', ...onPaper.note, right: 24, top: 18 },
  list: { is: 'List', rowClass: 'BasePropItem', left: 22, bottom: 16, row: { gap: 12 } },
  btnTake: { is: 'GreenButton', ...small, right: 20, bottom: 26, label: '领 取' },
  imgTaken: { is: 'Badge', right: 30, bottom: 40, text: '已领取', colour: 'green' },
} satisfies Parts;

/** A row of the rewards for guards and floors. */
export class DungeonFloorKillRewardsItem extends BaseItemRender<KillReward, typeof skin> {
  static override skin: object = skin;

  protected override addEvents(): void {
    this.addTouchEvent(this.ui.btnTake, () => DungeonFloorCtrl.ins().C2sTakeKillsRewrad(this.data.type, this.data.need));
  }

  protected override dataChanged(): void {
    const { labName, labCount, list, btnTake, imgTaken } = this.ui, { text, need, reached, isTaken, reward } = this.data;
    labName.text = text;
    labCount.text = `${reached}/${need}`;
    list.rows.replaceAll(PropType.getFirstRewardList(reward));
    btnTake.visible = !isTaken;
    btnTake.enabled = btnTake.red = reached >= need;
    imgTaken.visible = isTaken;
  }
}
