/*
 * Plays fingers on a plate and compares the log of what `createTwoTouch` calls. The log is made
 * anew for each test, and its order counts. The plate's name in it shows that `onScale` gets the
 * object as its `this`.
 */
import { beforeEach, expect, test } from 'vitest';
import { Plate, resetEngine, stage, touches } from '../../engine';
import { TouchUtil } from './TouchUtil';

let target: Plate;
let log: string[];

beforeEach(() => {
  resetEngine();
  log = [];
  target = stage.add(Object.assign(new Plate(), { name: 'map', width: 720, height: 1280 }));
  TouchUtil.createTwoTouch(
    target,
    function (this: Plate, ratio) {
      log.push(`${this.name} ${ratio}`);
    },
    (x, y) => log.push(`begin ${x},${y}`),
    () => log.push('end'),
  );
});

test('two fingers that move apart, and one that is lifted', () => {
  touches.down(0, 100, 300);
  touches.move(0, 200, 300);
  touches.down(1, 400, 300);
  touches.move(1, 600, 300);
  touches.up(0, 200, 300);
  touches.move(1, 700, 300);
  touches.up(1, 700, 300);
  // The fingers begin 200 apart and get to 400, hence 2. A single finger moves silently, and
  // lifting the last one tells no second end.
  expect(log).toEqual(['begin 300,300', 'map 2', 'end']);
});

test('nothing is heard once the object has left the stage', () => {
  touches.down(0, 100, 300);
  stage.clear();
  stage.add(target);
  touches.down(1, 400, 300);
  expect([log, target.hears('down')]).toEqual([[], false]);
});

test('a finger set down by hand makes two of one', () => {
  TouchUtil.$touchAt(300, 300);
  touches.down(0, 300, 400);
  touches.move(0, 300, 500);
  TouchUtil.$touchAt();
  // The first call sets finger 1 down, the second finds the mark and lifts it.
  expect([log, stage.find('touchDisplay')]).toEqual([['begin 300,350', 'map 2', 'end'], null]);
});
