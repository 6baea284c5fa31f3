import { Queen3AttrView } from './Queen3AttrView';

/** What the stars of a hero add. */
export class ImmortaAlasAttrWinView extends Queen3AttrView {}
