import { host } from '../engine';
import { CtrlMgr } from '../framework/event/CtrlMgr';
import { MainSocket } from '../framework/net/MainSocket';
import { Vmgr } from '../framework/view/ViewMgr';
import { platform } from '../login/host/WebPlatform';

/** The game begins anew, by the kind of its host. */
export function startAgain(): void {
  if (host.kind === 'shell') host.call('exitGame');
  else if (host.kind === 'miniGame') restartMiniGame();
  else host.reload();
}

/** The platform logs the player in again. */
export function restartMiniGame(): void {
  Vmgr.cleanup();
  platform().onReLoginGame();
  MainSocket.ins.unlisten();
  CtrlMgr.init(true);
}
