/*
 * Shows one grade as a step on a ladder: its badge, its name and the points it takes, with the
 * badge greyed until the grade is reached. Whoever builds the rows decides what counts as reached.
 */
import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { onPaper } from '../../ui/kit/look';

interface Step {
  readonly grade: number;
  readonly isReached: boolean;
}

const skin = {
  self: { is: 'Self', width: 98, height: 144 },
  badge: { is: 'ChooseGradeBadge', midX: 0, top: 0, width: 86, height: 86 },
  labName: { is: 'Label', ...onPaper.strong, size: 22, midX: 0, top: 88 },
  labPoint: { is: 'Label', ...onPaper.note, size: 20, midX: 0, top: 116 },
} satisfies Parts;

/** A grade on the way up. */
export class ChooseGradeItem extends BaseItemRender<Step, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    // The grade must be a key of the grade table, as there is no fallback for an unknown one.
    const { badge, labName, labPoint } = this.ui, { grade, isReached } = this.data, { Name, Point } = Conf.TXRankingGrade[grade]!;
    badge.refByPoint(Point);
    badge.greyed = !isReached;
    labName.text = Name;
    labPoint.text = `${Point}`;
  }
}
