import { beforeEach, expect, test } from 'vitest';
import { stage } from '../display/Stage';
import { touches } from '../display/Touches';
import { BitmapLabel } from './BitmapLabel';
import { Label } from './Label';

beforeEach(() => stage.clear());

test('the size of a text is right at once, wrapped or not', () => {
  const label = new Label('一二三四五');
  label.size = 20;
  expect([label.textWidth, label.textHeight, label.width, label.height]).toEqual([100, 25, 100, 25]);
  label.maxWidth = 60;
  expect([label.width, label.height]).toEqual([60, 50]);
  label.text = '一';
  expect([label.width, label.height]).toEqual([20, 25]);
  label.width = 40;
  label.text = '一二三';
  expect([label.width, label.textHeight]).toEqual([40, 50]);
  label.runs = [{ text: '一' }, { text: '二', size: 40 }];
  expect([label.text, label.textWidth]).toEqual(['一二', 40]);
});

test('a label that was emptied takes any text', () => {
  const label = new Label('a');
  for (const text of ['', 'b']) {
    label.runs = [];
    label.text = text;
    expect(label.text).toBe(text);
  }
});

test('a tap on a link tells its value; the label hears each tap', () => {
  const label = stage.add(new Label());
  label.x = 100;
  label.y = 50;
  label.size = 20;
  label.height = 100;
  label.alignY = 'middle';
  label.runs = [{ text: '找' }, { text: '队长', link: 'player:7' }];
  const heard: string[] = [];
  label.on('link', (signal) => heard.push(signal.data));
  label.on('tap', () => heard.push('tap'));
  for (const [x, y] of [[105, 100], [130, 100], [130, 55]] as const) {
    touches.down(0, x, y);
    touches.up(0, x, y);
  }
  expect(heard.filter((what) => what === 'tap')).toHaveLength(3);
  expect(heard.filter((what) => what !== 'tap')).toEqual(['player:7']);
});

test('letters stand side by side, with gaps below zero, on aligned lines', () => {
  const label = new BitmapLabel('12\n3');
  label.font = { size: 100 };
  const step = label.textWidth / 2;
  expect([label.width, label.height]).toEqual([step * 2, 250]);
  label.letterGap = -10;
  label.lineGap = -15;
  expect([label.width, label.height]).toEqual([step * 2 - 10, 235]);
  label.width = 300;
  label.alignX = 'end';
  label.$layOut();
  expect(label.$places).toEqual([310 - step * 2, 0, 300 - step, 0, 300 - step, 110]);
});
