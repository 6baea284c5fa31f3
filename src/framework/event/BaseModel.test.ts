/*
 * Checks how a model announces its changes, with a small model whose marked methods return what
 * listeners hear. Red points are worked out later, so those tests move time on with `pass` before
 * they look. Plain marked methods and `dispatch` reach their listeners at once.
 */
import { expect, test } from 'vitest';
import { frames } from '../../engine';
import { BaseModel } from './BaseModel';
import { post, postRedPoint } from './marks';
import { MessageCenter } from './MessageCenter';

class Field extends BaseModel {
  ripe = 0;
  counted = 0;

  @post
  postBeds(beds: number) {
    return beds > 0 && beds;
  }

  @postRedPoint(1)
  postRipe(least = 1) {
    this.counted++;
    return this.ripe >= least;
  }
}
class Garden extends Field {}

const pass = (ms: number) => {
  for (let t = 0; t < ms; t += 20) frames.frame(20);
};

test('a marked method is announced under the class of its instance, but not when it returns false', () => {
  const heard: unknown[] = [];
  const field = new Field();
  const garden = new Garden();
  // The listener hangs on the method under Garden's name, so the 5 of the Field is not heard,
  // though both share one method.
  MessageCenter.ins().addListener(garden.postBeds, (beds) => heard.push(beds), heard);
  garden.postBeds(3);
  garden.postBeds(0);
  field.postBeds(5);
  expect(heard).toEqual([3]);
  expect((garden.postBeds as { funcallname?: string }).funcallname).toBe('Garden.postBeds');
});

test('a burst of calls works a red point out once, with the first arguments, and tells only changes; the total follows', () => {
  const field = new Field();
  const heard: unknown[] = [];
  const totals: unknown[] = [];
  MessageCenter.ins().addListener(field.postRipe, (on) => heard.push(on), heard);
  MessageCenter.ins().addListener(field.postTotal, (on) => totals.push(on), totals);
  field.ripe = 2;
  field.postRipe(2);
  // Only the 2 of the first call counts: with 9 the flag would be false, as `ripe` is 2.
  field.postRipe(9);
  pass(220);
  expect(heard).toEqual([true]);
  expect(totals).toEqual([true]);
  expect(field.getRedPoint()).toBe(true);
  field.postRipe();
  pass(120);
  // The flag was worked out a second time but is still true, so the listener hears nothing new.
  expect([heard, field.counted]).toEqual([[true], 2]);
});

test('a model that was let go of announces nothing more', () => {
  const field = new Field();
  field.postRipe();
  field.clear();
  pass(120);
  expect(field.counted).toBe(0);
});

test('a path through the red points ends at the first flag', () => {
  const field = new Field();
  field.sourceArr[1] = [false, true];
  // Slot 1 holds a true somewhere, its place 0 is false, and slot 5 was never filled.
  expect([field.getRedPoint(1), field.getRedPoint(1, 0), field.getRedPoint(1, 1), field.getRedPoint(5)]).toEqual([
    true,
    false,
    true,
    false,
  ]);
});

test('a handler that removes itself, or fails, makes no other miss the event', () => {
  const field = new Field();
  const heard: string[] = [];
  const a = () => (heard.push('a'), field.offEv('E', a, heard));
  field.onEv('E', a, heard);
  // A handler added during the event is still called by it, after those already there.
  field.onEv('E', () => heard.push('b') && field.onEv('E', () => heard.push('late'), {}), {});
  field.onEv('E', () => heard.push('c'), {});
  field.dispatch('E');
  expect(heard).toEqual(['a', 'b', 'c', 'late']);
});
