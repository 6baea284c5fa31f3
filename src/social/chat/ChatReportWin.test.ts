/*
 * Plays a report from a head in the province chat through to the toast, then checks that the count
 * of reports and the mark on the reported player belong to one role and one day.
 */
import { expect, test } from 'vitest';
import { play } from '../../../tests/kit/play';
import { RoleAttr } from '../../role/RoleAttr';
import { RoleModel } from '../../role/RoleModel';
import { Channel, ChatType } from './ChatConst';
import { ChatModel } from './ChatModel';

const BAD = 10_000_007;

test('who lives nearby is reported from his head, once a day; each role has counts of its own', async () => {
  const game = await play({ role: { numbers: { ProvincialNo: 1, CityNo: 1 } } }), model = ChatModel.ins();
  model.addChatInfo({ chat_msg: '加我', channel: Channel.PROVINCE, time: 2e9, uid: BAD, name: '听风', provincial_no: 1, city_no: 2 });
  await game.open('ChatView', ChatType.PROVINCE);
  expect(game.row('list', 0).text('lblPro')).toBe(' 西城 ');
  // The first btnReport belongs to what the head opens, the second to the report window. The wait
  // is as long as that button's REST.
  const report = async () => {
    game.row('list', 0).tap('comHead');
    await game.settle();
    game.tap('btnReport');
    await game.settle();
    game.tap('btnReport');
    await game.pass(3000);
  };
  await report();
  expect([game.told, game.front, model.getReportNum(), model.getIsReport(BAD)]).toEqual([['举报成功'], 'ChatView', 4, true]);
  await report();
  expect([game.told.at(-1), model.getReportNum()]).toEqual(['今日已举报过该玩家，请勿重复操作', 4]);
  const role = RoleModel.ins(), own = role.getAttrValue(RoleAttr.Uid);
  role.setAttrValue(RoleAttr.Uid, own + 1);
  expect([model.getReportNum(), model.getIsReport(BAD)]).toEqual([5, false]);
  // The old Uid is put back before the day turns, so the 5 below comes from the new day and not
  // from the other role.
  role.setAttrValue(RoleAttr.Uid, own);
  game.world.world.turnOn(86_400);
  await game.settle();
  expect([model.getReportNum(), model.getIsReport(BAD)]).toEqual([5, false]);
});
