import { host } from '../../engine';
import { viewHooks } from '../view/viewHooks';
import { SoundMgr } from './SoundMgr';

/** Called at the start: windows have their sounds and music, and the background is silent. */
export function startSounds(): void {
  viewHooks.playSound = (id) => SoundMgr.ins().playSoundById(id);
  viewHooks.playTopWinSound = (id) => SoundMgr.ins().playTopWinSound(id);
  host.on('pause', () => SoundMgr.ins().onBackGround(), SoundMgr);
  host.on('resume', () => SoundMgr.ins().onFrontGround(), SoundMgr);
}
