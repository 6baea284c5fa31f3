import { NoteBaseTaskItem } from './NoteBaseTaskItem';

/** The same for a task of a grade. */
export class NoteGradeTaskItem extends NoteBaseTaskItem {}
