import { Widget } from '../../engine';

const FSGMapItemSkin = {};

/** A piece of the map of the full-screen game. */
export class FSGMapItem extends Widget {
  static override skin: object = FSGMapItemSkin;
}
