import { GoalRow, type Goal } from '../../ui/reward/GoalRow';

/** A row of an activity's list. */
export interface ListRow extends Goal {
  /** What its button says; that the reward is taken where nothing is said. */
  readonly button?: string;
  /** Can it be tapped before the goal is reached? So a button leads there. */
  readonly canGo?: boolean;
  /** The button was tapped. */
  tap(): void;
}

/** One of them. */
export class ThemeListRow extends GoalRow<ListRow> {
  protected override goal(): Goal {
    return this.data;
  }

  protected override claim(): void {
    this.data.tap();
  }

  protected override dataChanged(): void {
    super.dataChanged();
    const { btnTake } = this.ui, { button, canGo, isReached } = this.data;
    btnTake.label = button ?? '领 取';
    if (canGo && !isReached) btnTake.enabled = true;
  }
}
