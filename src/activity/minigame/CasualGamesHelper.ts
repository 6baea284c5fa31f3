import { Conf } from '../../framework/config/Conf';
import { call } from '../../framework/event/features';
import { AppVars } from '../../framework/util/AppVars';
import { Vclose, Vmgr, Vready } from '../../framework/view/ViewMgr';
import { MixtureGameModel } from './MixtureGameModel';

/** How a game is played: to the door with its keys, or in a hurry. */
export const GameMode = { KEYS: 1, HURRY: 2 } as const;

export interface CasualGame {
  readonly id: number;
  readonly mode: number;
}

const games: readonly CasualGame[] = [{ id: 1041, mode: GameMode.KEYS }, { id: 1042, mode: GameMode.HURRY }];

/** The small games that a host may offer, also to those who have not entered the game yet. */
export class CasualGamesHelper {
  /** Those of the host's list that this client has. */
  static get list(): readonly CasualGame[] {
    const { casualGameList } = AppVars, wanted = (Array.isArray(casualGameList) ? casualGameList : []).map(numberOf);
    return games.filter(({ id }) => wanted.includes(id));
  }

  static isOpenSmallGameList(): boolean {
    return this.list.length > 0;
  }

  /** Has a player with a role begun with a game and not come to its end? */
  static isCreateEnterSmallGame(): boolean {
    return this.isOpenSmallGameList() && MixtureGameModel.ins().isBegun;
  }

  static levelsOf(mode: number) {
    return mode === GameMode.KEYS ? Conf.capacityLookPassCnf : Conf.toiletLurePassCnf;
  }

  /** A game by its number, and whether its level can be held: only those that there are. */
  static getGameInfoAndBtnStatus(gameId: number, level: number): { game: CasualGame | undefined; isShow: boolean } {
    const game = games.find(({ id }) => id === gameId);
    return { game, isShow: !!game && !!this.levelsOf(game.mode)[level] };
  }

  /** Where a new player meets the games: whatever goes wrong, he comes into the game. */
  static start(): void {
    const model = MixtureGameModel.ins(), { list: [first, ...others] } = this;
    Object.assign(model, { isTryGame: true, isBegun: true });
    const opening = !others.length && first ? this.enterGame(first.id) : Vready('CasualGamesSelectView').then(Boolean);
    void opening.catch(() => false).then((isOpen) => isOpen || this.leave());
  }

  /** Says whether it has begun. */
  static async enterGame(entry: unknown): Promise<boolean> {
    const gameId = numberOf(entry), view = await Vready('CLGameView', gameId);
    if (view && MixtureGameModel.ins().isTryGame) MixtureGameModel.ins().sellGameId = gameId;
    return !!view;
  }

  /** Does the choice of games lie under the one that is played? */
  static get isChoosing(): boolean {
    return !!Vmgr.getView('CasualGamesSelectView');
  }

  /** Is somebody at a game who has not entered the game yet? */
  static get isPlaying(): boolean {
    return MixtureGameModel.ins().isTryGame;
  }

  /** Ends the games. A new player enters the game now. */
  static leave(): void {
    const model = MixtureGameModel.ins(), { isTryGame } = model;
    Vclose('CLGameView');
    Vclose('CasualGamesSelectView');
    if (!isTryGame) return;
    Object.assign(model, { isTryGame: false, isBegun: false });
    call('LoginCtrl.onMiniGameFinish');
  }
}

/** An entry is the number of a game, or a record that has it. */
function numberOf(entry: unknown): number {
  return Number(typeof entry === 'object' && entry ? (entry as { gameId?: unknown }).gameId : entry) || 0;
}
