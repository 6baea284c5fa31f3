import { expect, test } from 'vitest';
import { frames } from '../../engine';
import { BaseModel } from './BaseModel';
import { whenChanged } from './whenChanged';

class Field extends BaseModel {}

test.each(['before', 'after'])('what has changed %s the answer is told once', (order) => {
  const field = Field.ins(), told: string[] = [];
  let isRipe = order === 'before';
  whenChanged({}, () => isRipe, field.on('RAIN', 'SUN'), () => told.push('ripe'));
  field.dispatch('RAIN');
  isRipe = true;
  for (const news of ['SUN', 'RAIN', 'SUN']) field.dispatch(news);
  frames.frame(16);
  expect(told).toEqual(['ripe']);
});
