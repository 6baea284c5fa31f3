/*
 * Checks addresses with and without a row in the tables, and two lists of attribute names.
 */
import { expect, test } from 'vitest';
import { Conf } from '../config/Conf';
import { PROP_MAX_LEN, PROP_NAME, PROP_NAME_RATE } from './constants';
import { PathUtil } from './PathUtil';

// This must run before the table below, whose calls are made while the file loads, not inside the
// tests.
Object.assign(Conf, {
  ItemData: { 7: { IconNo: 70 } },
  ItemVirtualData: { cash: { IconNo: 3 } },
  HeroData: { 5: { Icon: 50 } },
  ArmyClubIconData: { 1: { ImgRes: 'emblem' } },
});

// Hero 1001 and item 8 have no row, so their own numbers appear; skin 0 adds no ending.
test.each([
  [PathUtil.getHeadImgPath(1001, 2), 'icon/avatar/head/1001_s2.png'],
  [PathUtil.getHeadImgPath(1001, 0), 'icon/avatar/head/1001.png'],
  [PathUtil.getHeadImgPath(5), 'icon/avatar/head/50.png'],
  [PathUtil.getIconPath(7), 'icon/item/70.png'],
  [PathUtil.getIconPath('cash'), 'icon/item/3.png'],
  [PathUtil.getIconPath(8), 'icon/item/8.png'],
  [PathUtil.getBuffIcon(), 'icon/buff/buff_baoji.png'],
  [PathUtil.getWelfareActImg(), ''],
  [PathUtil.mergeImg('a', false), 'ui2/mergeActivity/a.jpg'],
  [PathUtil.getLegionIconImg(1, true), 'emblem_s_png'],
  [PathUtil.getLegionIconImg(2), undefined],
])('%s', (path, expected) => expect(path).toBe(expected));

// The lists differ in length and order, so an index is good for one list only.
test('the rate names are not the attribute names with "Rate"', () => {
  expect([PROP_MAX_LEN, PROP_NAME[23], PROP_NAME_RATE.length, PROP_NAME_RATE[23]]).toEqual([
    36,
    'DefSubHurt',
    39,
    'HeroMaxHpRate',
  ]);
});
