/*
 * Follows the number on the chat icon from hidden, through two unread messages, to a tap that
 * opens the chat and brings the count back to 0. Each step waits for `settle` before it looks.
 */
import { expect, test } from 'vitest';
import { play } from '../../../tests/kit/play';
import { stage } from '../../engine';
import { Channel, ChatType } from '../chat/ChatConst';
import { ChatModel } from '../chat/ChatModel';
import { ChatIconBtn } from './ChatIconBtn';
import { CommonIconsHelp } from '../../main/icons/CommonIconsHelp';

const CHAT = 6;

test('the chat icon counts what was not read since a newcomer came, and leads there', async () => {
  const game = await play(), model = ChatModel.ins(), icon = stage.add(new ChatIconBtn());
  icon.data = CommonIconsHelp.getCnf(CHAT)!;
  await game.settle();
  expect(icon.part<{ visible: boolean }>('groupChatNum')!.visible).toBe(false);
  // Both messages go to the guild, so the badge reads 2 and the tap has one channel to lead to.
  for (const channel of [Channel.GUILD, Channel.GUILD]) model.addChatInfo({ chat_msg: '在吗', channel, time: 2e9, uid: 7, name: '甲' });
  await game.settle();
  expect(icon.part<{ text: string }>('lblChatNum')!.text).toBe('2');
  icon.onIconClick();
  await game.settle();
  expect([game.front, game.part('tabs').selectedItem.chatType, model.allChatNum]).toEqual(['ChatView', ChatType.GUILD, 0]);
});
