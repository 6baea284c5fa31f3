/*
 * Checks the badge at its edges: hidden at 0, exact up to 99, and '99+' from 100 on.
 */
import { expect, test } from 'vitest';
import { play } from '../../../tests/kit/play';
import { stage } from '../../engine';
import { CommonChatBtn } from './CommonChatBtn';

test('the chat button counts up to 99', async () => {
  await play();
  const button = stage.add(new CommonChatBtn());
  const shown = (count: number) => {
    button.setChatNum(count);
    return button.ui.groupChatNum.visible && button.ui.lblChatNum.text;
  };
  expect([0, 9, 99, 100].map(shown)).toEqual([false, '9', '99', '99+']);
});
