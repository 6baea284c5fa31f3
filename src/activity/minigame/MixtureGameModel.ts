import { storage } from '../../engine';
import { BaseModel } from '../../framework/event/BaseModel';
import { AppVars } from '../../framework/util/AppVars';

const PASSED = 'casualGamePassed';

/** The casual games: which levels were passed on this device. */
export class MixtureGameModel extends BaseModel {
  /** Does somebody play before he has entered the game? */
  isTryGame = false;
  /** The game that he has played then. */
  sellGameId = 0;

  /** How many levels of a game have been passed, one after the other. */
  passedOf(gameId: number): number {
    return Number(storage.read(`${PASSED}${gameId}`)) || 0;
  }

  pass(gameId: number, level: number): void {
    if (level > this.passedOf(gameId)) storage.write(`${PASSED}${gameId}`, `${level}`);
  }

  /** A new player has begun with a game: it waits for him, if he leaves before its end. */
  get isBegun(): boolean {
    return storage.read(begunKey()) === '1';
  }
  set isBegun(on: boolean) {
    if (on) storage.write(begunKey(), '1');
    else storage.remove(begunKey());
  }
}

const begunKey = () => `casualGameBegun_${AppVars.user ?? ''}_${AppVars.serverid ?? ''}`;
