import { beforeEach, expect, test } from 'vitest';
import { type Game, play } from '../../../tests/kit/play';
import { Conf } from '../../framework/config/Conf';
import { Vmgr } from '../../framework/view/ViewMgr';
import { HeroModel } from '../HeroModel';
import { MagicWareInfo } from '../../magic/MagicWareInfo';
import { BagHelp } from '../../bag/BagHelp';
import { TipWin } from '../../bag/TipWin';
import { TipsEleAttrItem } from '../../bag/tips/attr/TipsEleAttrItem';

let game: Game;
beforeEach(async () => {
  game = await play({});
});
const sword = (Streng: number, more = {}) => Object.assign(BagHelp.bagInfo({ Id: 9, ItemNo: 33001, Amount: 1, Streng }), more);
const destiny = (more = {}) => Object.assign(BagHelp.bagInfo({ Id: 9, ItemNo: 17010001, Amount: 1 }), more);
const DestinyInfo = { DestinyStar: 2, shufAttr: [{ no: 1, name: 'Crit', value: 350 }, { no: 2, name: 'Hit', value: 0 }] };

test.each([
  ['closed', 0, 0, ['(强化满级效果预览)', '13200'], ['可激活'], false],
  ['to be activated', 1, 0, ['(强化满级效果预览)', '13200'], ['激 活'], false],
  ['active', 2, 1, ['(强化后提升)', '1600'], ['强 化'], true],
  ['at its end', 2, 30, ['(强化后提升)', '13200'], ['强化已满级'], true],
])('an exclusive item that is %s', async (_, status, level, attrs, last, canReset) => {
  HeroModel.ins().currentHeroId = HeroModel.ins().heroes.find(({ HeroNo }) => HeroNo === 1001)!.Id;
  await game.open('TipExclusiveEqu', sword(level), status);
  for (const text of attrs) expect(game.text('scrollGroup')).toContain(text);
  for (const text of last) expect(game.text('scrollContent')).toContain(text);
  expect(game.shows('btnDestroy')).toBe(canReset);
});

test('a void hero who is not bound can do nothing with his item', async () => {
  const hero = HeroModel.ins().heroes[0]!;
  hero.HeroNo = 1027;
  Object.assign(Conf.HeroData[1027]!, { Camp: 8 });
  const tip = await game.open('TipExclusiveEqu', sword(1, { WearId: `${hero.Id}` }), 2);
  tip.onMenuBtnsClick('menu_exclusive_strengthen');
  expect(game.told).toEqual(['封印状态下不可强化']);
});

test('destiny shows its star, what washing has brought and what its places wait for; in the bag it has no buttons', async () => {
  await game.open('TipDestiny', destiny({ DestinyInfo }));
  expect(game.text('scrollGroup')).toMatch(/1320.*洗练属性.*3.5%.*\(命格2星激活\).*\(命格5星激活\).*攻击提升5%/);
  expect(game.text('grpBtns')).toBe('卸 下 升 星 更 换');
  await game.open('BagView');
  TipWin.showItemTips(destiny({ DestinyInfo }));
  await game.settle();
  expect([game.front, Vmgr.getView('TipDestiny')!.menuBtns]).toEqual(['TipDestiny', null]);
});

test('behind the stars of a magic ware follow the lines of high rarities', async () => {
  const ware = new MagicWareInfo(1001);
  ware.setInfo({ MagicNo: 1001, Star: 3 });
  await game.open('TipMagicSkill', [ware]);
  const { scrollGroup } = (await game.open('TipMagicSkill', [ware])).ui;
  expect([scrollGroup.count, game.text('labValue1')]).toEqual([5 * 2 + 1, '法宝技']);
});

test('a row without an attribute says what would bring one', () => {
  const row = new TipsEleAttrItem();
  row.data = null;
  expect([row.ui.labNone.text, row.ui.imgAttr.source]).toEqual(['激活妖灵后可获得属性', null]);
  row.data = { key: 'Crit', value: 350 };
  expect([row.ui.labNone.text, row.ui.labValue.text]).toEqual(['', '3.5%']);
});
