import { beforeEach, expect, test, vi } from 'vitest';
import { Button, Plate, resetEngine, stage, touches, type Visual } from '../../engine';
import { dropAll } from '../../framework/event/Singleton';
import { SoundMgr } from '../../framework/sound/SoundMgr';
import { playTapSounds } from './playTapSounds';

beforeEach(() => {
  resetEngine();
  dropAll();
  playTapSounds();
});

/** A picture that does something when it is tapped. */
class Dice extends Plate {
  constructor() {
    super();
    this.on('tap', () => {});
  }
}

test.each<[string, new () => Visual, object, number]>([
  ['a button sounds as buttons do', Button, {}, 100],
  ['so does a picture that acts as one', Dice, {}, 100],
  ['an object with a sound of its own has that', Plate, { tapSound: 7 }, 7],
  ['so has a button', Button, { tapSound: 115 }, 115],
  ['a plain picture is silent', Plate, {}, 0],
  ['so is a button that is switched off', Button, { enabled: false }, 0],
])('%s', (_, type, fields, sound) => {
  const play = vi.spyOn(SoundMgr.ins(), 'playSoundById').mockImplementation(() => {});
  const object = stage.add(Object.assign(new type(), { width: 100, height: 100 }, fields));
  stage.settle();
  touches.down(0, 50, 50);
  touches.up(0, 50, 50);
  expect([object.stage, play.mock.calls]).toEqual([stage, [[sound]]]);
});
