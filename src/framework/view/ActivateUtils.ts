import type { ActivateData } from '../../../build/types/tables';
import { Conf } from '../config/Conf';

/** Knows which functions are open; filled by the feature that keeps them. Until then all are. */
export const gate = {
  init: (): void => {},
  /** `tell` says to the player why it is closed; `special` also asks for what only single functions want. */
  isOpen: (_id: number, _tell: boolean, _special: boolean): boolean => true,
};

/** Tells which functions of the game are open to the player. */
export class ActivateUtils {
  /** Runs when the game is entered. */
  static init(): void {
    gate.init();
  }

  static checkIsOpen(id: number, tell = false, special = false): boolean {
    return gate.isOpen(id, tell, special);
  }

  /** As `checkIsOpen`, but the player is told the reason unless one of the flags is off. */
  static checkIdAndTip(id: number, tell = true, tip = true): boolean {
    return gate.isOpen(id, tell && tip, false);
  }

  /** The window that shows a function, and how it opens. */
  static getDataById(id: number): ActivateData | undefined {
    return Conf.ActivateData[id];
  }
}
