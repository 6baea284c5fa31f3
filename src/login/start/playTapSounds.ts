import { Button, stage, type Touch, type Visual, Widget } from '../../engine';
import { SoundId } from '../../framework/sound/SoundId';
import { SoundMgr } from '../../framework/sound/SoundMgr';

/** From now on each tap sounds: a button as buttons do, and what has a sound of its own with that. */
export function playTapSounds(): void {
  stage.on('tap', ({ hit }: Touch) => SoundMgr.ins().playSoundById(soundOf(hit)), SoundMgr, { early: true });
}

/** What was hit may be the words on a button. */
function soundOf(hit: Visual): number {
  let sound = 0;
  for (let part: Visual | null = hit; part; part = part.parent) {
    if (part instanceof Widget && !part.enabled) return 0;
    sound ||= part.tapSound ?? (part instanceof Button ? SoundId.TAP : 0);
  }
  return sound;
}
