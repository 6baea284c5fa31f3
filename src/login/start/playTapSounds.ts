import { Button, List, Row, stage, type Touch, type Visual, Widget } from '../../engine';
import { SoundId } from '../../framework/sound/SoundId';
import { SoundMgr } from '../../framework/sound/SoundMgr';
import { BaseEuiView } from '../../framework/view/BaseEuiView';
import { BaseTabPane } from '../../framework/view/BaseTabPane';

/** From now on each tap sounds: whatever acts as a button as buttons do, and what has a sound of its own with that. */
export function playTapSounds(): void {
  stage.on('tap', ({ hit }: Touch) => SoundMgr.ins().playSoundById(soundOf(hit)), SoundMgr, { early: true });
}

/** What was hit may be the words on a button. */
function soundOf(hit: Visual): number {
  let sound = 0;
  for (let part: Visual | null = hit; part; part = part.parent) {
    if (part instanceof Widget && !part.enabled) return 0;
    sound ||= part.tapSound ?? (isButton(part) ? SoundId.TAP : 0);
  }
  return sound;
}

/** Does a tap on it do something? Windows, their pages and lists hear whatever is tapped in them. */
function isButton(part: Visual): boolean {
  if (part instanceof Button || (part instanceof Row && part.list?.hears('rowTap'))) return true;
  return part.hears('tap') && ![BaseEuiView, BaseTabPane, List].some((type) => part instanceof type) && part !== stage;
}
