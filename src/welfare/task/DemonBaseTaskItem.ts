import { NoteBaseTaskItem } from './NoteBaseTaskItem';

/** A task of the demon order. */
export class DemonBaseTaskItem extends NoteBaseTaskItem {
  constructor() {
    super('DemonBaseTaskItemSkin');
  }
}
