/*
 * Checks four small things that do not depend on each other: reward rates, the count on the chat
 * button, the reading of records and an attribute row. All but the record test call `play` first;
 * that one works on plain objects.
 */
import { expect, test } from 'vitest';
import { play } from '../../../tests/kit/play';
import { stage } from '../../engine';
import { AttrAddRednerCom } from '../attr/AttrAddRednerCom';
import { CommonChatBtn } from '../../social/chat/CommonChatBtn';
import { ComRecordInfo } from '../../battle/passed/ComRecordInfo';

test('the rates of a reward stand two in a row', async () => {
  const game = await play();
  const { ui } = await game.open('RewardPreView', 1);
  expect(ui.listRate.rows.length).toBe(3);
  expect([0, 1, 2].map((i) => game.row('listRate', i).text())).toEqual([
    '聚贤令 12.5% 灵气露*10 30%', '友情令*5 25% 高级聚贤令 2.5%', '金币*5000 30%',
  ]);
});

test('the chat button counts up to 99', async () => {
  await play();
  const button = stage.add(new CommonChatBtn());
  const shown = (count: number) => {
    button.setChatNum(count);
    // Gives false while the group is hidden and the text otherwise, so one value checks both.
    return button.ui.groupChatNum.visible && button.ui.lblChatNum.text;
  };
  expect([0, 9, 99, 100].map(shown)).toEqual([false, '9', '99', '99+']);
});

test('a pass is read from every form that the modes send', () => {
  // One `info` reads both rows, so the undefined type of the second also shows that the 2 of the
  // first is not left over.
  const info = new ComRecordInfo();
  const read = (row: ComRecordInfo['itemData']) => {
    info.itemData = row;
    const { fid, score, type } = info.otherInfo;
    return [info.playerInfo.name, fid, score, type, info.pType];
  };
  expect(read({ name: 'A', fid: 7, totalScore: 5, record_type: 2 })).toEqual(['A', 7, 5, 2, 0]);
  expect(read({ player: { name: 'B', score: 6 }, fId: 1, fId2: 2, is_friend: 2 })).toEqual(['B', [1, 2], 6, undefined, 2]);
});

test('an attribute without a new value stands in the middle', async () => {
  await play();
  const row = stage.add(new AttrAddRednerCom());
  const shown = (addAttr?: string) => {
    row.data = { key: 'Ack', attrName: '攻击', baseAttr: '1', addAttr };
    return [row.ui.imgArrow.visible, row.ui.addAttr.visible, row.ui.grpLeft.midX === 0];
  };
  // The row is used again for each case; only without `addAttr` does the left group stand at
  // `midX` 0.
  expect([shown('2'), shown(''), shown()]).toEqual([[true, true, false], [false, true, false], [false, false, true]]);
});
