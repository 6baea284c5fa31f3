import { $emptyStorage } from '../device/storage';
import { host } from '../device/Host';
import { stage } from '../display/Stage';
import { touches } from '../display/Touches';
import { assets } from '../res/Assets';
import { FrameClock, frames } from './FrameClock';
import { random } from './random';
import { time } from './time';
import { $dropTweens } from './Tween';

/** Brings the engine back to its start: an empty stage, clocks at 0, nothing loaded, stored or running. For tests. */
export function resetEngine(): void {
  stage.clear();
  stage.offAll();
  stage.touchesOn = true;
  stage.maxFingers = 2;
  touches.$reset();
  stage.width = 720;
  stage.height = 1280;
  stage.covered = { top: 0, bottom: 0 };
  const { settle, draw } = frames;
  Object.assign(frames, new FrameClock(), { settle, draw, lastId: frames['lastId'] });
  $dropTweens();
  time.set(null);
  time.setZone(null);
  random.state = null;
  assets.$reset();
  $emptyStorage();
  host.$reset();
}
