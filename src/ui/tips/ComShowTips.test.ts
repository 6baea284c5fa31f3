import { beforeEach, expect, test, vi } from 'vitest';
import { frames, Picture, random, registerKind, resetEngine, stage } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { dropAll } from '../../framework/event/Singleton';
import { RoleModel } from '../../role/RoleModel';
import { RedDot } from '../kit/RedDot';
import { ComShowTips } from './ComShowTips';
import { ConfTipsHelper } from './ConfTipsHelper';

const tip = (StartGrade: number, EndGrade: number, Content: string, PlayerExp = 10) =>
  ({ StartGrade, EndGrade, Content, PlayerExp, Time: 5 });

beforeEach(() => {
  resetEngine();
  dropAll();
  registerKind('RedDot', RedDot);
  Object.assign(Conf, {
    TipsData: { 1: { 1: tip(1, 9, '甲甲甲'), 2: tip(50, -1, '乙乙乙'), 3: tip(20, 90, '丙丙丙') }, 2: { 1: tip(90, 99, '丁') } },
  });
  vi.spyOn(RoleModel.ins(), 'getAttrValue').mockReturnValue(30);
});

const pass = (ms: number) => {
  for (let t = 0; t < ms; t += 10) frames.frame(10);
};

test('a text comes letter by letter, stays, and goes', () => {
  const tips = stage.add(new ComShowTips());
  const bubble = new Picture();
  const ended = vi.fn();
  tips.setTextBtmImg(bubble);
  tips.refreshTips('一二三四五六七八九十', ended);
  expect([tips.ui.label.text, bubble.scale]).toEqual(['一', 0]);
  pass(440);
  expect([tips.ui.label.text.length, bubble.scale]).toEqual([9, 1]);
  pass(20);
  expect(tips.ui.label.text).toHaveLength(10);
  pass(3000);
  expect([tips.ui.label.text.length, ended.mock.calls.length]).toEqual([10, 0]);
  pass(200);
  expect([tips.ui.label.text, ended.mock.calls.length, bubble.scale]).toEqual(['', 1, 0]);
});

test('a new text is not cut off by what the last one waited for', () => {
  const tips = stage.add(new ComShowTips());
  tips.setTips(1);
  pass(4500);
  tips.refreshTips('又一句话', null, 10);
  pass(5000);
  expect(tips.ui.label.text).toBe('又一句话');
});

test('tips that suit the level take turns in their bubble; without any nothing is said', () => {
  const tips = stage.add(new ComShowTips());
  const bubble = new Picture();
  tips.setTextBtmImg(bubble);
  vi.spyOn(random, 'next').mockReturnValue(0);
  tips.setTips(1);
  pass(4900);
  expect(tips.ui.label.text).toBe('乙乙乙');
  vi.spyOn(random, 'next').mockReturnValue(0.99);
  pass(300);
  expect([tips.ui.label.text.slice(0, 1), bubble.scale]).toEqual(['丙', 1]);
  tips.stopTipsAction();
  pass(6000);
  expect([tips.ui.label.text, bubble.scale]).toEqual(['', 0]);
  const silent = stage.add(new ComShowTips());
  silent.setTips(2);
  expect([silent.isHadInit, silent.refreshTips(), ConfTipsHelper.getRandomTips(2)]).toEqual([false, false, undefined]);
});
