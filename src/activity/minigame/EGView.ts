/*
 * Settles the shared window VGView on model 3 and game 1010.
 */
import { VGView } from './VGView';

export class EGView extends VGView {
  override readonly gameModel = 3;
  override readonly gameId = 1010;
}
