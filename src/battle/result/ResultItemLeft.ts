/*
 * Puts a hero's avatar into the shared statistics row.
 */
import type { AvatarItemView } from '../../ui/head/AvatarItemView';
import { ResultItem } from './ResultItem';
import { resultItemSkin } from './resultItemSkin';
import type { ShownRow } from './statRows';

/** A hero. */
export class ResultItemLeft extends ResultItem {
  static override skin: object = resultItemSkin('AvatarItemView');

  protected override showIcon(row: ShownRow): void {
    // A copy, so the row keeps its own `Grade`. An `FGrade` of 0 falls back to it.
    this.part<AvatarItemView>('avatar')!.data = { ...row, Grade: row.FGrade || row.Grade };
  }
}
