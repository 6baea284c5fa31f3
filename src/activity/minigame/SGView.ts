/*
 * Settles the shared window VGView on model 2 and game 1011.
 */
import { VGView } from './VGView';

export class SGView extends VGView {
  override readonly gameModel = 2;
  override readonly gameId = 1011;
}
