/*
 * Opens the hero screen and logs the chain of visuals under the middle of camp tab row 5, then
 * taps addBtn and logs the front window with its button texts.
 */
import { test } from 'vitest';
import { play } from '../../../tests/kit/play';
test('x', async () => {
  const game = await play({});
  await game.open('HeroView');
  for (const i of [5]) {
  const row = game.part('campTab').rowAt(i);
  const at = row.toStage(row.width/2, row.height/2);
  const hit = row.stage.pick(at.x, at.y);
  const path = []; for (let v = hit; v; v = v.parent) path.push(`${v.constructor.name}/${v.name} ${v.x},${v.y} ${v.width}x${v.height}`);
  console.log(i, at, path.join('\n'), row.x, row.width);
  }
  game.tap('addBtn'); await game.settle(); console.log(game.front, game.text('grpBtns'));
});
