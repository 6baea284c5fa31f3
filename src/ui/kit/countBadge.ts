import type { Label, Visual } from '../../engine';
import { full, onInk } from './look';

const MOST = 99;
const LEAST_WIDTH = 32;
const EDGES = 18;

/** How much waits to be read, in a corner: `groupChatNum: { ...countBadge, right: -8, top: -6 }`. */
export const countBadge = {
  is: 'Group', height: 30, touchable: false, childrenTouchable: false, visible: false, parts: {
    imgBadge: { is: 'Picture', ...full, source: 'kit/badge-red' },
    lblChatNum: { is: 'Label', ...onInk.body, size: 20, bold: true, midX: 0, midY: -1 },
  },
} as const;

/** Shows a count up to 99, and none for 0. */
export function showCount({ groupChatNum, lblChatNum }: { groupChatNum: Visual; lblChatNum: Label }, count: number): void {
  groupChatNum.visible = count > 0;
  lblChatNum.text = count > MOST ? `${MOST}+` : `${count}`;
  groupChatNum.width = Math.max(LEAST_WIDTH, lblChatNum.textWidth + EDGES);
}
