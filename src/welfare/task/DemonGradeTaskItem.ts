import { NoteGradeTaskItem } from './NoteGradeTaskItem';

/** A grade of the demon order. */
export class DemonGradeTaskItem extends NoteGradeTaskItem {
  constructor() {
    super('DemonGradeTaskItemSkin');
  }
}
