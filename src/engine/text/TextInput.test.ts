/*
 * Checks what a text input holds and which events it raises when it is typed into, tapped or left.
 * Before each test a new input of 200 by 40 goes onto the shared stage, and `heard` starts empty,
 * so a test can compare the whole sequence of events.
 */
import { beforeEach, expect, test } from 'vitest';
import { stage } from '../display/Stage';
import { touches } from '../display/Touches';
import { TextInput } from './TextInput';

let input: TextInput;
let heard: string[];

beforeEach(() => {
  stage.clear();
  stage.offAll();
  input = stage.add(new TextInput());
  input.width = 200;
  input.height = 40;
  heard = [];
  for (const type of ['focus', 'blur', 'change']) input.on(type, () => heard.push(type));
});

test('what is typed is cut at the limit and can be refused; what code sets is silent', () => {
  input.text = '岛';
  expect(heard).toEqual([]);
  input.limit = 4;
  input.type('主12😀5');
  expect(input.text).toBe('岛主12');
  input.limit = 6;
  // The limit counts code points: the emoji is one character though it takes two UTF-16 units, so
  // the six characters just fit.
  input.type('😀5');
  expect(input.text).toBe('岛主12😀5');
  expect(heard).toEqual(['focus', 'change', 'change']);
  input.limit = 0;
  // The handler gets the whole text that would result, not only the typed part.
  input.on('beforeChange', (signal) => /\s/.test(signal.data) && signal.refuse());
  input.type('a b');
  expect(input.text).toBe('岛主12😀5');
});

test('a tap gives it the focus; a touch elsewhere, or one raised on the stage, takes it away', () => {
  const tap = (x: number, y: number) => {
    touches.down(0, x, y);
    touches.up(0, x, y);
  };
  tap(10, 10);
  expect(input.focused).toBe(true);
  // A tap on the focused input raises no second "focus".
  tap(20, 10);
  expect(input.focused).toBe(true);
  tap(500, 500);
  expect(input.focused).toBe(false);
  input.focus();
  stage.raise('down');
  expect(input.focused).toBe(false);
  input.focus();
  input.removeSelf();
  expect(TextInput.focused).toBeNull();
  expect(heard).toEqual(['focus', 'blur', 'focus', 'blur', 'focus', 'blur']);
});

test('the prompt stands there in its own look until something is typed', () => {
  input.prompt = '请输入';
  input.promptSize = 10;
  expect(input.textWidth).toBe(30);
  input.type('一');
  expect(input.textWidth).toBe(24);
});
