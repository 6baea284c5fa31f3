/*
 * Takes the player out of the game or over to another account, in the way the present host needs:
 * a shell, a mini game, a page with an SDK, or else a new login over the socket.
 */
import { host } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { MainSocket } from '../../framework/net/MainSocket';
import { AppVars } from '../../framework/util/AppVars';
import { ConfirmWin } from '../../ui/dialog/ConfirmWin';
import { restartMiniGame } from '../../role/startAgain';

/** Ends the game, by the kind of its host. */
export function leaveGame(): void {
  // A shell is called at once, without this confirm window; the other hosts act only after the
  // player agrees.
  if (host.kind === 'shell') return host.call('sdkQuit');
  ConfirmWin.showTips(Lang.EXIT_CONTENT, () => {
    if (AppVars.isMiniGame) restartMiniGame();
    else if (AppVars.isH5SDK) host.reload();
    else MainSocket.ins.reLogin();
  });
}

/** Lets the player come in with another account. */
export function changeAccount(): void {
  // Here the question comes first for a shell too.
  ConfirmWin.showTips(Lang.EXIT_CONTENT, () => {
    if (host.kind === 'shell') host.call('sdkLogout');
    else if (AppVars.isMiniGame) restartMiniGame();
    else if (AppVars.isH5SDK) host.pageFunction('logout')?.();
    else MainSocket.ins.reLogin();
  });
}
