/*
 * Checks what `InformationCtrl` asks the server about a player, whom it refuses to ask about, and
 * what reaches the model and the windows from an answer. The tests read the messages sent as 205,
 * the tips told to the player and the state of `InformationModel`.
 */
import { expect, test } from 'vitest';
import { play } from '../../../tests/kit/play';
import { Vmgr } from '../../framework/view/ViewMgr';
import { FIRST_UID } from '../../../sandbox/people/Person';
import { InformationCtrl } from './InformationCtrl';
import { InformationInfo } from './InformationInfo';
import { InformationModel } from './InformationModel';

const OTHER = FIRST_UID + 5;

// Each row has a caller, its call and the fields expected in the question. The boss row names
// server 7 without a kind, so `checkIsHasPlay` fills in 1; the legion chat brings its own 12,
// which is kept.
test.each<[string, (ctrl: InformationCtrl) => void, object]>([
  ['a chat', (ctrl) => ctrl.openInformationView(OTHER), { interfaceType: 1, server_id: 0, server_type: 0 }],
  ['a text with his number', (ctrl) => ctrl.openInformationView(`${OTHER}`, false, 2, 3), { interfaceType: 3 }],
  ['the row of a legion boss', (ctrl) => ctrl.openGuildInformationView(OTHER, 7, undefined, 103), { interfaceType: 103, server_id: 7, server_type: 1 }],
  ['the chat of a legion', (ctrl) => ctrl.openCrossChatInformationView(OTHER, false, null, 7, 12), { interfaceType: 1, server_id: 7, server_type: 12 }],
  ['a guild match', (ctrl) => ctrl.openGuildMatchInfoView(OTHER, 901, 7), { interfaceType: 12, server_id: 7, club_id: 901 }],
])('a player is asked for from %s', async (_, open, question) => {
  const game = await play();
  open(InformationCtrl.ins());
  await game.settle();
  // Takes the first question, as a window that opens on the answer asks a second time.
  expect(game.sent(205)[0]).toMatchObject({ uid: OTHER, ...question });
  expect(InformationModel.ins().fightType).toBe((question as { interfaceType: number }).interfaceType);
});

test('nobody looks at himself, or at somebody who does not exist', async () => {
  const game = await play({ role: { numbers: { Uid: 12 } } }), ctrl = InformationCtrl.ins();
  ctrl.openInformationView(12);
  ctrl.openGuildMatchInfoView(12, 901);
  ctrl.openInformationView(99);
  await game.settle();
  // Three calls make two tips and one question: the first is stopped with a tip, the second is
  // stopped silently because no `refused` was given, and only 99 goes to the server.
  expect([game.told, game.sent(205).length]).toEqual([['无法查看自己', '角色不存在'], 1]);
});

test('what comes of a player is announced, with the heroes of his line-up', async () => {
  const game = await play(), model = InformationModel.ins(), heard: string[] = [];
  model.onEv('ROLE_INFO_MAIN_UI_BACK', ({ Name }) => heard.push(Name), game);
  InformationCtrl.ins().sendMainUiMsg(OTHER);
  await game.settle();
  expect([heard, model.mainUiInfo!.Heros.length]).toEqual([[model.mainUiInfo!.Name], 5]);
});

// Ids are 1 to 3 and numbers 1001 to 1003. Id 2 stands at index 1; id 9 is not found, so 1003
// decides and gives 2; with neither the -1 becomes 0.
test.each([[2, undefined, 1], [9, 1003, 2], [9, undefined, 0]])('his heroes open at the one who was asked for: %s, %s', async (heroId, heroNo, index) => {
  const game = await play(), heroes = [1, 2, 3].map((no) => ({ Id: no, HeroNo: 1000 + no, Rare: 6, Grade: 10 }));
  InformationInfo.lookOtherHeroData({ onwerName: '听风', ownerPhoto: 1, hero: heroes, heroId, ...(heroNo && { heroNo }) });
  await game.settle();
  expect([Vmgr.getTop()!.name, InformationModel.ins().selectedIndex]).toEqual(['OthersHeroFV', index]);
});
