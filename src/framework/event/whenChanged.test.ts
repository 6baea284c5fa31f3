import { expect, test } from 'vitest';
import { frames } from '../../engine';
import { BaseModel } from './BaseModel';
import { whenChanged } from './whenChanged';

class Field extends BaseModel {}

test.each(['before', 'after'])('what has changed %s the answer is told once, also where an earlier answer has changed nothing', (order) => {
  const field = Field.ins(), told: string[] = [];
  let isRipe = false;
  const answer = () => whenChanged(field, () => isRipe, field.on('RAIN', 'SUN'), () => told.push('ripe'));
  const ripen = () => {
    isRipe = true;
    for (const news of ['SUN', 'RAIN', 'SUN']) field.dispatch(news);
  };
  answer();
  field.dispatch('RAIN');
  for (const step of order === 'before' ? [ripen, answer] : [answer, ripen]) step();
  frames.frame(16);
  field.dispatch('SUN');
  frames.frame(16);
  expect(told).toEqual(['ripe']);
});
