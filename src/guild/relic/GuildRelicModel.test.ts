/*
 * Drives the relic model with hand-made answers and compares the state that it derives from them.
 * Each answer goes straight into one of the model's operations, and the test then reads fields or
 * getters, so the events themselves are not checked. The values cover the borders: phase codes,
 * the hours in which battles may be looked at, empty bracket places, unopened boxes and reordered
 * teams. The time test needs no model, since it calls the phase helper directly.
 */
import { expect, test, vi } from 'vitest';
import type { cclubleague } from '../../../build/types/messages';
import { play } from '../../../tests/kit/play';
import { Vmgr } from '../../framework/view/ViewMgr';
import { RoleAttr } from '../../role/RoleAttr';
import { RoleModel } from '../../role/RoleModel';
import { GuildRelicModel } from './GuildRelicModel';
import { isAfterBattle } from './phase';

const main = (is_act: number) => ({ is_act }) as cclubleague.S2c_comm_ui;
/** Only the fields that matter there. */
const some = <T extends object>(fields: object) => fields as T;

test('each phase has its stage and its title', async () => {
  await play();
  // The phase is read from the last main answer, so each code has to be stored before its title is
  // asked for.
  const model = GuildRelicModel.ins(), titles = [0, 5, 3, 7, 14, 18, 20, 21].map((code) => {
    model.getMainDataBack(main(code));
    return [code, model.getStrongIndex(code), model.getRiseStateName()];
  });
  expect(titles).toEqual([
    [0, 0, '32强赛 对战阶段'], [5, 0, '32强赛 休整阶段'], [3, 0, '32强赛 竞猜阶段'], [7, 1, '16强赛 对战阶段'], [14, 3, '4强赛 休整阶段'],
    [18, 5, '总决赛 竞猜阶段'], [20, 5, '总决赛 对战阶段'], [21, 0, '32强赛 对战阶段'],
  ]);
  // Code 8 is a rest, the one kind of phase whose title can leave out the stage.
  model.getMainDataBack(main(8));
  expect(model.getRiseStateName(true)).toBe('休整阶段');
});

test('battles can be looked at from eight in the evening of a day of the war to five in the morning', () => {
  // The strings are wall-clock times at UTC+8; the division turns milliseconds into the seconds
  // that isAfterBattle takes.
  const at = (time: string) => isAfterBattle(Date.parse(`${time}+08:00`) / 1000);
  // Five o'clock sharp still counts, one second later does not, and four on Saturday morning
  // belongs to Friday's evening.
  const inside = ['2024-04-29T20:00:00', '2024-04-30T05:00:00', '2024-05-01T23:59:00', '2024-05-04T04:00:00'];
  const outside = ['2024-04-29T19:59:59', '2024-04-30T05:00:01', '2024-05-02T20:00:00', '2024-05-05T21:00:00'];
  expect([inside.map(at), outside.map(at)]).toEqual([[true, true, true, true], [false, false, false, false]]);
});

test('a bracket has fifteen places, whatever has come of it', async () => {
  await play();
  const model = GuildRelicModel.ins(), first = some<cclubleague.Rise>({ rise_index: 1, club_id: 7, club_name: '云海' });
  // One entry is sent for fifteen places, so the other fourteen have to be filled up by the model.
  const statesOf = (group_no: number) => {
    model.getRiseMainInfoBack(some({ group_no, rise_info: [first] }));
    return model.riseInfoAry.map(({ RiseState }) => RiseState).join('');
  };
  expect([statesOf(9), statesOf(1)]).toEqual(['333333334444556', '000000001111223']);
  expect([model.riseInfoAry[0]!.GuildName, model.riseInfoAry[1]]).toEqual(['云海', { RiseState: 0 }]);
});

test('of the boxes each player opens one', async () => {
  await play();
  const model = GuildRelicModel.ins(), uid = Number(RoleModel.ins().getAttrValue(RoleAttr.Uid)), reward = [{ tagtype: 'cash', count: 5 }];
  const get = (...box_info: object[]) => {
    model.getBoxInfoBack(some({ box_type: 1, box_info }));
    return model.boxMainInfo.isGet;
  };
  // A uid without a reward and a reward under another uid both leave isGet false; it takes the two
  // together.
  expect([get({ box_no: 1, uid }), get({ box_no: 1, uid: 5, reward }), get({ box_no: 1, uid, reward })]).toEqual([false, false, true]);
  get({ box_no: 1 }, { box_no: 2 });
  model.getBoxRewardBack(some({ box_info: { box_no: 2, uid, name: '我', reward } }));
  const boxes = model.boxInfoAry.map(({ IsGet, Reward }) => [IsGet, Reward?.Num]);
  expect([model.boxMainInfo.isGet, boxes]).toEqual([true, [[false, undefined], [true, 5]]]);
});

test('the teams of a guild change their places, and each keeps its own', async () => {
  await play();
  const model = GuildRelicModel.ins();
  // The model writes sort_num and is_battle into these very objects, which is why a, b and c can
  // be handed back to it later.
  const team = (uid: number, is_battle = 1, score = 0) => some<cclubleague.Formation>({ uid, battle_type: 144, is_battle, score });
  const [a, b, c] = [team(1), team(2), team(3)], order = () => model.settingTeamList.map(({ uid, sort_num }) => `${uid}:${sort_num}`).join(' ');
  model.getSettingListBack({ role_info: [a, team(8, 0, 5), b, c, team(9, 0, 7)] });
  const begins = order();
  model.stickFightTeam(c);
  const stuck = order();
  model.changeFightTeam(a, c);
  const changed = order();
  // Team 1 goes behind 9 and 8 because its score is 0 against 7 and 5. The 1 it still shows is its
  // old number, which no longer orders it.
  model.deleteFightTeam(a);
  expect([begins, stuck, changed, order()]).toEqual([
    '1:1 2:2 3:3 9:undefined 8:undefined', '3:1 1:2 2:3 9:undefined 8:undefined', '1:1 3:2 2:3 9:undefined 8:undefined',
    '3:1 2:2 9:undefined 8:undefined 1:1',
  ]);
});

test('wins in a row are counted, for who looks at the bracket', async () => {
  const game = await play();
  const model = GuildRelicModel.ins(), side = (is_suc: number) => some<cclubleague.Round>({ left_info: { is_suc } });
  const list = { dan_formation: [1, 1, 0, 1].map(side) };
  model.getBattleListBack(list);
  // No bracket is on show yet, so the answer is dropped and the list stays empty.
  expect(model.battleTeamList).toEqual([]);
  const seen = vi.spyOn(Vmgr, 'getView').mockReturnValue({ isShow: true, isShowTab: (tab: number) => tab === 0 } as never);
  model.getBattleListBack(list);
  seen.mockRestore();
  await game.settle();
  expect(model.battleTeamList.map(({ LeftWinNum }) => LeftWinNum)).toEqual([1, 2, undefined, 1]);
});
