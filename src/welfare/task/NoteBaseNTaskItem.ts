import { NoteBaseTaskItem } from './NoteBaseTaskItem';

/** A task of a note. */
export class NoteBaseNTaskItem extends NoteBaseTaskItem {
  constructor() {
    super('NoteBaseNTaskItemSkin');
  }
}
