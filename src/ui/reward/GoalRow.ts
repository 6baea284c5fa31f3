import type { Parts } from '../../engine';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import type { PropItemInfo } from '../../records/PropItemInfo';
import { onPaper, rowBack, small } from '../kit/look';

/** Something to reach, and what it brings once. */
export interface Goal {
  /** May be styled. */
  readonly text: string;
  /** How far the player is: "3/5". */
  readonly progress?: string;
  readonly rewards: readonly PropItemInfo[];
  readonly isReached: boolean;
  readonly isTaken: boolean;
}

export const goalSkin = {
  self: { is: 'Self', percentWidth: 100, height: 172 },
  imgBack: rowBack,
  labName: { is: 'Label', ...onPaper.strong, left: 22, top: 16 },
  labCount: { is: 'Label', ...onPaper.note, right: 24, top: 18 },
  list: { is: 'List', rowClass: 'BasePropItem', left: 20, bottom: 12, scale: 0.95, row: { gap: 10 } },
  btnTake: { is: 'GreenButton', ...small, right: 20, bottom: 26, label: '领 取' },
  imgTaken: { is: 'Badge', right: 30, bottom: 40, text: '已领取', colour: 'green' },
} satisfies Parts;

/** A row of goals: its reward can be taken once the goal is reached. */
export abstract class GoalRow<T> extends BaseItemRender<T, typeof goalSkin> {
  static override skin: object = goalSkin;

  protected abstract goal(): Goal;

  /** Asks the server for the reward. */
  protected abstract claim(): void;

  protected override addEvents(): void {
    this.addTouchEvent(this.ui.btnTake, () => this.claim());
  }

  protected override dataChanged(): void {
    const { labName, labCount, list, btnTake, imgTaken } = this.ui, { text, progress = '', rewards, isReached, isTaken } = this.goal();
    labName.runs = TextFlow(text);
    labCount.text = progress;
    list.rows.replaceAll(rewards);
    btnTake.visible = !isTaken;
    btnTake.enabled = btnTake.red = isReached;
    imgTaken.visible = isTaken;
  }
}
