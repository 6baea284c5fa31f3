import { registerKind } from '../../engine';
import { HideBeeRole } from './HideBeeRole';
import { HideBeeUi } from './HideBeeUi';

/** Lets skins hold the parts of the game of the bees. */
export class HideBeeGameBinder {
  static bindAll(): void {
    registerKind('HideBeeRole', HideBeeRole);
    registerKind('HideBeeUi', HideBeeUi);
  }
}
