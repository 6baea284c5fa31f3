/*
 * Builds hero, icon and reward records from small hand-made tables and messages, and compares them
 * with exact expected results. Before each test the singletons are dropped and the tables are
 * written into `Conf` again, so models filled by one test do not leak into the next. Hero tests go
 * through `HeroItemInfo` and the models; icon and reward tests start at `PropItemInfo`, `PropType`
 * and `RewardHelp`, which look up the same tables. The expected values therefore depend on the
 * rows below.
 */
import { beforeEach, expect, test } from 'vitest';
import type { item } from '../../build/types/messages';
import { BagModel } from '../bag/BagModel';
import { Conf } from '../framework/config/Conf';
import { Lang } from '../framework/config/Lang';
import { pretend } from '../framework/event/features';
import { dropAll } from '../framework/event/Singleton';
import { HeroModel } from '../hero/HeroModel';
import { AttrUtil } from './AttrUtil';
import { HeroItemInfo } from './HeroItemInfo';
import { PropItemInfo } from './PropItemInfo';
import { PropType } from './PropType';
import { RewardHelp } from './RewardHelp';

const VOID = 1008;
const LINKED = 1009;

beforeEach(() => {
  dropAll();
  // Each table named here replaces the whole earlier one. Items 8 and 99 and hero 5 have no row,
  // and later tests depend on that absence.
  Object.assign(Conf, {
    ItemData: { 7: { ItemName: '令', Kind: 1, Rare: 4, IconNo: 70 }, 60: { ItemName: '神通', Kind: 6, Rare: 2, IconNo: 60, IsCircle: 1 } },
    GodStarBase: { RpNeedItems: [] },
    EquipStreng: {},
    Ncircle_Info: {},
    XinghunBreak: {},
    ItemVirtualData: { cash: { ItemName: '金币', IconNo: 1 } },
    HeroData: {
      1001: { Name: '剑客', Camp: 3, Career: 2, Rarity: 3, Icon: 1001 },
      1002: { Name: '仙子', Camp: 1, Career: 3, Rarity: 3, Icon: 1002 },
      [VOID]: { Name: '影', Camp: 8, Career: 2, Rarity: 3 },
      [LINKED]: { Name: '客', Camp: 9, Career: 1, Rarity: 2 },
    },
    RewardData: { 1: [[{ ItemNo: 7, AmountMin: 2 }, { RewardTag: 'cash', AmountMin: 5 }], [{ RewardTag: 'hero', ItemNo: 1001, AmountMin: 1 }]] },
  });
});

test('a hero message fills its record and leaves what only the client knows', () => {
  const hero = HeroItemInfo.trans2Struct({});
  expect(hero).toMatchObject({ LockType: 2, IsWar: 0, FashionNo: 0, BackupGrade: 0 });
  expect(Object.values(hero.attr)).toEqual(Array(36).fill(0));
  hero.setPos(6);
  hero.Stips[5] = 1;
  // Writes into the same record. The message names neither `Pos` nor `Stips`, so both must
  // survive, and an attribute that it leaves out stays 0.
  HeroItemInfo.trans2Struct({ Id: 3, HeroNo: 1001, LockType: 1, Ack: 12.5 }, hero);
  expect(hero).toMatchObject({ Id: 3, LockType: 1, Pos: 6, assistType: 1, Stips: { 5: 1 }, attr: { Ack: 12.5, MaxHp: 0 } });
});

test('heroes are found by the camp that they count for', () => {
  const infos = [1001, 1002, VOID, LINKED].map((HeroNo, i) => ({ Id: i + 1, HeroNo }));
  // Hero 1008 has camp 8 in the table but is found under camp 1: 2 is the `Id` of hero 1002, whose
  // camp is 1.
  Object.assign(infos[2]!, { BingNormalSId: 2 });
  Object.assign(infos[3]!, { LinkCamp: 3 });
  HeroModel.ins().data = infos as never;
  const heroes = Object.values(HeroModel.ins().heroInfo);
  const found = (...by: number[]) => HeroItemInfo.filterInfos(heroes, ...by).map((hero) => hero.HeroNo);
  // The arguments are camp, career and rarity, and 0 or nothing leaves that one open: `found(0,
  // 2)` gives both heroes of career 2.
  expect([found(), found(1), found(3), found(0, 2), found(3, 2, 3), found(6)]).toEqual([
    [1001, 1002, VOID, LINKED], [1002, VOID], [1001, LINKED], [1001, VOID], [1001], [],
  ]);
});

test('a hero who wears potential pieces is no material', () => {
  pretend('BagModel', BagModel);
  const hero = HeroItemInfo.trans2Struct({ Id: 3, HeroNo: 1001 });
  const wear = (Id: number, ItemNo: number, WearId: string) =>
    BagModel.ins().addItems([{ Id, ItemNo, Amount: 1, WearId } as item.ItemInfo]);
  // Neither of the first two pieces counts: item 7 is not of kind 6, and the second piece is worn
  // by hero 4. Only the third is both of kind 6 and worn by hero 3.
  wear(1, 7, '3');
  wear(2, 60, '4');
  expect(hero.isEmptyPotential).toBe(true);
  wear(3, 60, '3');
  expect(hero.isEmptyPotential).toBe(false);
});

test('each thing has its icon: items, moneys, heroes, and what nobody knows', () => {
  const icon = (kind: string, no = 0, circle = false) => {
    const info = PropItemInfo.createInfo(kind, 3, no, { HeroNo: no });
    return info && PropItemInfo.getPropData(info, circle).iconUrl;
  };
  expect([icon('item', 7), icon('item', 60, true), icon('cash'), icon('hero', 1001), icon('hero', 1001, true)]).toEqual([
    'icon/item/70.png', 'icon/itemCircle/60.png', 'icon/item/1.png', 'icon/avatar/small/1001.png', 'icon/avatar/head/1001.png',
  ]);
  // An item without a row gives no record at all, while an unknown hero or money gives a record
  // whose icon is empty.
  expect([icon('item', 8), icon('hero', 5), icon('unheardof')]).toEqual([undefined, '', '']);
});

test('rewards of the tables and of the server become icons, each thing once', () => {
  const short = (infos: PropItemInfo[]) => infos.map((info) => [info.ItemNo, info.Num]);
  expect(short(PropType.getRewardList(1))).toEqual([[7, 2], ['cash', 5], [1001, 1]]);
  // Cash is second in its group, so it drops out here.
  expect(short(PropType.getFirstRewardList(1))).toEqual([[7, 2], [1001, 1]]);
  const entries = [
    { tagtype: 'cash', count: 5 }, { tagtype: 'item', no: 7, count: 1 }, { tagtype: 'item', no: 99, count: 1 },
    { tagtype: 'hero', no: 1001, count: 1, rare: 6, is_new: 1 }, { tagtype: 'item', no: 7, count: 2 },
  ];
  const rewards = RewardHelp.allRewardInfo(entries);
  // Item 99 has no row and vanishes; the two entries of item 7 merge to 1 + 2 = 3.
  expect(short(RewardHelp.sortRewardList(rewards))).toEqual([[1001, 1], [7, 3], ['cash', 5]]);
  expect(rewards.find((info) => info.IsNewHero)).toMatchObject({ PropType: 'hero', Rare: 6, Grade: 1 });
  // Nothing is merged here: five entries less the unknown item leave four.
  expect(RewardHelp.getRewardDatas(entries).goodsAry).toHaveLength(4);
});

test('attributes are written as numbers or percentages, in the order of battle', () => {
  Object.assign(Lang, { Ack: '攻击', Crit: '暴击', MaxHp: '生命', ATTR_RATE: '{0}加成' });
  // `Crit` adds up to 350 + 50 = 400, in 1/10000, hence 4%. `Def` is 0 and gets no row.
  const attrs = AttrUtil.combineAttrObjs({ Crit: 350, Ack: 812.6 }, { Crit: 50, AckRate: 1000, Def: 0 });
  const rows = AttrUtil.getAttrArr(attrs);
  expect(rows.map((row) => `${row.attrName} ${row.attrValue}`)).toEqual(['攻击 812', '攻击加成 10%', '暴击 4%']);
  expect(AttrUtil.compareAttrArr([], rows)[2]).toMatchObject({ beforValue: '0%', attrValue: '4%' });
});
