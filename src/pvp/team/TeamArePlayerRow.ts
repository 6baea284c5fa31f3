/*
 * Shows one fighter with head, name, power and place number, and a grip that marks the row as
 * movable. The dragging itself is done by TeamArePlayerView, which listens to the row and sets its
 * place.
 */
import type { teammatch } from '../../../build/types/messages';
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { colours, onPaper, rowBack } from '../../ui/kit/look';

const line = { is: 'Plate', width: 40, height: 5, corner: 2, colour: colours.paper.weak } as const;

/**
 * With childrenTouchable off, a touch on the head or a label counts as a touch on the row, which
 * is where the listeners sit.
 */
const skin = {
  self: { is: 'Self', width: 600, height: 114, touchable: true, childrenTouchable: false },
  imgBack: rowBack,
  labPlace: { is: 'Label', ...onPaper.title, size: 40, left: 22, midY: 0 },
  comHead: { is: 'BaseHeadView', left: 72, midY: 0 },
  labName: { is: 'Label', ...onPaper.strong, left: 176, top: 24 },
  labPower: { is: 'Label', ...onPaper.note, left: 176, top: 62 },
  grpGrip: { is: 'Group', right: 26, midY: 0, column: { gap: 7 }, parts: { one: line, two: line, three: line } },
} satisfies Parts;

/** One of the team, who can be dragged to another place. */
export class TeamArePlayerRow extends BaseItemRender<teammatch.Fighter, typeof skin> {
  static override skin: object = skin;

  /**
   * Counted from 1 and kept apart from data, because dragging changes the place while the player
   * in the row stays the same.
   */
  set place(place: number) {
    this.ui.labPlace.text = `${place}`;
  }

  protected override dataChanged(): void {
    const { comHead, labName, labPower } = this.ui, { name, score, photo, grade, frame } = this.data;
    comHead.setPlayerInfo(photo, grade, frame);
    labName.text = name;
    labPower.text = Lang.SCORE + CommonUtils.transNum(score);
  }
}
