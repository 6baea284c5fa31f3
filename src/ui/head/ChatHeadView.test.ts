/*
 * Plays touches on a chat head and checks whether the player's name is sent out, then checks which
 * parts of a plain head are seen with and without a photo. The first test replaces `gate.isOpen`
 * for its own duration and listens to `ChatModel` for the names.
 */
import { expect, test } from 'vitest';
import { play } from '../../../tests/kit/play';
import { stage, touches } from '../../engine';
import { gate } from '../../framework/view/ActivateUtils';
import { ChatModel } from '../../social/chat/ChatModel';
import { BaseHeadView } from './BaseHeadView';
import { ChatHeadView } from './ChatHeadView';

const OWN = 12;
const other = { ChatType: 3, Uid: 7, Name: '听风', Photo: 1, Grade: 30 };

// A move of 4 stays within the 8 that `ChatHeadView` allows, one of 40 ends the hold.
test.each<[string, object, isOpen: boolean, moves: number, tagged: string[]]>([
  ['another player', other, true, 4, ['听风']],
  ['a finger that moves', other, true, 40, []],
  ['the player himself', { ...other, Uid: OWN }, true, 0, []],
  ['the system', { ChatType: 2, Photo: 1, Name: '系统' }, true, 0, []],
  ['another player, too early', other, false, 0, []],
])('a finger that rests on a head tags him: %s', async (_, record, isOpen, moves, tagged) => {
  const game = await play({ role: { numbers: { Uid: OWN } } }), names: string[] = [], before = gate.isOpen;
  gate.isOpen = () => isOpen;
  ChatModel.ins().onEv('SIGN_PLAYER_NAME', (name) => names.push(name), game);
  const head = stage.add(new ChatHeadView());
  head.setData(record as typeof other);
  // `setData` is put off by a frame. It must have run before the finger goes down, or the head
  // does not yet know that it may tag.
  await game.settle();
  touches.down(0, 40, 40);
  touches.move(0, 40 + moves, 40);
  // Well beyond the one second that a hold takes.
  await game.pass(2500);
  touches.up(0, 40, 40);
  // Put back before the check, so that a failed check does not leave the changed gate to the next
  // test.
  gate.isOpen = before;
  expect([names, head._isShowSignPlayer]).toEqual([tagged, tagged.length > 0]);
});

test('a head without a photo is empty, whatever else is known', async () => {
  await play();
  const { ui } = stage.add(new BaseHeadView()), head = ui.comHead.parent as BaseHeadView;
  const seen = () => [ui.comHead.visible, ui.groupGrade.visible, ui.imgSex.visible];
  expect(seen()).toEqual([true, false, false]);
  head.setPlayerInfo(1, 30);
  head.setSex(1);
  expect(seen()).toEqual([true, true, true]);
  // Asks for the level and follows `setSex`, yet the missing photo hides both.
  head.setPlayerInfo(0, 30, 1, true);
  expect(seen()).toEqual([false, false, false]);
});
