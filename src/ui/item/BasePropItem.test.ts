import { beforeEach, expect, test, vi } from 'vitest';
import { frames, grid, Group, List, Picture, resetEngine, Scroller, stage, touches, Tween } from '../../engine';
import { BaseUIEntity } from '../../framework/anim/BaseUIEntity';
import { DBFactory } from '../../framework/anim/DBFactory';
import { Conf } from '../../framework/config/Conf';
import { fillLang } from '../../framework/config/Lang';
import { dropAll } from '../../framework/event/Singleton';
import { PropItemInfo } from '../../records/PropItemInfo';
import { uiHooks } from '../uiHooks';
import { BasePropItem } from './BasePropItem';
import { effectsOf } from './itemEffects';

beforeEach(() => {
  resetEngine();
  dropAll();
  fillLang({ TEN_THOUSAND: '万', LV3: '{0}级', SEAL_TIPS46: '{0}阶' });
  const row = (Kind: number, more = {}) => ({ ItemName: `K${Kind}`, Kind, SubKind: 100, Rare: 4, IconNo: Kind, ...more });
  const items = Object.fromEntries([1, 7, 11].map((kind) => [kind, row(kind)]));
  Object.assign(Conf, {
    ItemData: { ...items, 15: row(15, { Star: 5 }), 30: row(3, { SubKind: 306 }), 31: row(3, { Star: 2 }) },
    ItemVirtualData: { cash: { ItemName: '金币', IconNo: 1, Rare: 4 } },
    HeroData: {}, ElfTreesInfo: {}, MagicDecorat: {},
  });
});

const item = (ItemNo: number | string, more: Partial<PropItemInfo> = {}) =>
  Object.assign(new PropItemInfo(), { PropType: typeof ItemNo === 'string' ? ItemNo : 'item', ItemNo }, more);

/** What can be read and seen on an icon. */
function shown(icon: BasePropItem) {
  const texts: string[] = [];
  let stars = 0;
  const look = (group: Group) => {
    for (let i = 0; i < group.count; i++) {
      const part = group.at(i)!;
      if (!part.visible) continue;
      if ('text' in part) texts.push(`${part.text}`);
      else if (part instanceof Picture) stars += part.source === 'kit/star-on' ? 1 : 0;
      else if (part instanceof Group) look(part);
    }
  };
  look(icon);
  return texts.filter(Boolean).join(' ') + '★'.repeat(stars);
}

test.each<[string, PropItemInfo]>([
  ['', item(1, { Num: 1 })],
  ['2', item(1, { Num: 2 })],
  ['99999', item(1, { Num: 99999 })],
  ['12万', item('cash', { Num: 123456 })],
  ['4 /10', item(1, { Num: 4, needNum: 10 })],
  ['3级', item(7, { Streng: 3, Num: 5 })],
  ['5', item(7, { Streng: 0, Num: 5 })],
  ['+2★★★', item(30, { RefineGrade: 2, Streng: 3 })],
  ['2s★★', item(31, { AwakeLv: 2 })],
  ['5阶', item(15)],
  ['9★', item(11, { Star: 9 })],
])('an icon says "%s"', (text, info) => {
  const icon = stage.add(new BasePropItem());
  icon.data = info;
  expect(shown(icon)).toBe(text);
});

test('nothing of an item stays for the next one', () => {
  const icon = stage.add(new BasePropItem());
  icon.data = item(30, { RefineGrade: 2, Streng: 3, AwakeLv: 2, Num: 8, CornerSource: 'icon/new.png' });
  icon.data = item(99);
  expect([shown(icon), icon.ui.imageIcon.source, icon.ui.backImg.source]).toEqual(['', null, null]);
  icon.data = item(1);
  expect([shown(icon), icon.ui.imageIcon.source]).toEqual(['', 'icon/item/1.png']);
});

test('a reused icon looks like a new one, whatever it showed before', () => {
  const things = [
    item(11, { Star: 8 }), item(11, { Star: 8, Num: 7 }), item(30, { RefineGrade: 2, Num: 3, CornerSource: 'kit/lock' }),
    item(31, { AwakeLv: 1, rightCorner: 'kit/lock' }),
  ];
  const marks = (icon: BasePropItem) =>
    Array.from({ length: icon.count }, (_, i) => icon.at(i)!).filter(({ name, visible }) => name && visible).map(({ name, x, y }) => `${name} ${x} ${y}`);
  const reused = stage.add(new BasePropItem());
  for (const thing of [...things, ...things.toReversed()]) {
    const fresh = stage.add(new BasePropItem());
    fresh.data = reused.data = thing;
    frames.frame(16);
    expect(marks(reused)).toEqual(marks(fresh));
  }
});

test('in a list that is flung no icon is blank, and each has the count of its item', () => {
  const scroller = stage.add(new Scroller());
  Object.assign(scroller, { width: 600, height: 700 });
  const list = scroller.add(new List());
  list.rowClass = BasePropItem;
  list.arrange = grid({ columns: 5, gap: 10 });
  list.rows.replaceAll(Array.from({ length: 1000 }, (_, i) => item(i % 3 ? 1 : 31, { Num: i + 1, AwakeLv: i % 4 })));
  for (let y = 0; y < 20000; y += 900) {
    list.scrollY = y;
    frames.frame(16);
    const first = Math.ceil(y / 106) * 5;
    for (let i = first; i < Math.min(1000, first + 25); i++) {
      const icon = list.rowAt(i) as BasePropItem;
      const { Num, AwakeLv } = list.rows.at(i)!;
      const count = [Num! > 1 && Num, AwakeLv && `${AwakeLv}s`].filter(Boolean);
      expect(icon.ui.imageIcon.source).toBeTruthy();
      expect(shown(icon).replaceAll('★', '').split(' ').filter(Boolean).sort()).toEqual(count.map(String).sort());
    }
  }
});

test('a count can be read where the icon is small, but not while it only grows in', () => {
  const panel = stage.add(new Group());
  panel.scale = 0.5;
  const icon = panel.add(new BasePropItem());
  const show = () => (icon.data = item(1, { Num: 5, ItemNumScale: 1.2 }));
  show();
  expect(icon.find('groupNum')!.scale).toBeCloseTo(2.4);
  Tween.of(panel).to({ scale: 1 }, 200);
  show();
  expect(icon.find('groupNum')!.scale).toBeCloseTo(1.2);
});

test('effects follow the rank of an item', () => {
  const row = { Kind: 3, ItemEffect: 'a|b' };
  const rainbow = item(3, { Rare: 14 });
  expect([
    effectsOf(item(3, { Rare: 6 }), row),
    effectsOf(rainbow, row),
    effectsOf(rainbow, { ...row, Kind: 13 }),
    effectsOf(rainbow, { ...row, Kind: 19 }),
    effectsOf(item(3, { Rare: 14, isEffect: false }), row),
  ]).toEqual([['a', 'b'], ['daojutx_huancaicai2', 'a', 'b'], ['a', 'b'], ['a'], []]);
});

test('an icon that moves stays when its frame and effects go, and goes with its item', () => {
  DBFactory.build = () => Promise.resolve(null);
  Object.assign(Conf.ItemData, { 40: { Kind: 1, SubKind: 100, Rare: 4, IconNo: 40, Jade: 'jade', ItemEffect: 'light' } });
  const icon = stage.add(new BasePropItem());
  const playing = () => BaseUIEntity.getUIEntities(icon).map(({ dbName }) => dbName).sort();
  icon.data = item(40);
  expect([playing(), icon.ui.imageIcon.source]).toEqual([['jade', 'light'], null]);
  icon.hideBackImg();
  expect(playing()).toEqual(['jade']);
  icon.data = item(1);
  expect(playing()).toEqual([]);
});

test('a long touch shows the tip, and is no tap', () => {
  const heard: string[] = [];
  vi.spyOn(uiHooks, 'showTips').mockImplementation(() => heard.push('tip'));
  const icon = stage.add(new BasePropItem());
  icon.setClickEvent(() => heard.push('tap'));
  icon.data = item(1, { longTouch: 2000 });
  frames.frame(16);
  for (const ms of [16, 1100, 16]) {
    touches.down(0, 40, 40);
    for (let t = 0; t < ms; t += 16) frames.frame(16);
    touches.up(0, 40, 40);
  }
  expect(heard).toEqual(['tap', 'tip', 'tap']);
});
