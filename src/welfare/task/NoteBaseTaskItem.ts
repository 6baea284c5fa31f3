import { BasicTaskItem } from './BasicTaskItem';

/** A task in a look of its own, which its list names. */
export class NoteBaseTaskItem extends BasicTaskItem {
  constructor(skin: object | string | null = null) {
    super();
    this.skin = skin;
  }
}
