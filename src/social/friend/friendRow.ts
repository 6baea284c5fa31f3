/*
 * Gives rows of players their common parts and fills them from a `Friend`. A skin that takes in
 * `friendRow` has the four parts that `showFriend` asks for.
 */
import type { Label, Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import type { BaseHeadView } from '../../ui/head/BaseHeadView';
import { showPlayer } from '../../ui/head/showPlayer';
import { colours, onPaper, rowBack } from '../../ui/kit/look';
import { fitWords } from '../../ui/kit/fitWords';
import type { Friend } from './FriendModel';

/**
 * Room for a name: it begins at 120 and so has to end by 330.
 */
const NAME = 210;

/** What all rows of players begin with; their buttons stand at the right. */
export const friendRow = {
  self: { is: 'Self', percentWidth: 100, height: 132 },
  imgBack: rowBack,
  comHead: { is: 'BaseHeadView', left: 16, midY: 0 },
  labName: { is: 'Label', ...onPaper.strong, left: 120, top: 20 },
  labPower: { is: 'Label', ...onPaper.note, left: 120, top: 54 },
  labState: { is: 'Label', ...onPaper.note, left: 120, top: 84 },
} satisfies Parts;

interface Shown {
  comHead: BaseHeadView;
  labName: Label;
  labPower: Label;
  labState: Label;
}

export function showFriend(parts: Shown, friend: Friend): void {
  const { labName, labState } = parts, isOnline = !!friend.is_online;
  showPlayer(parts, friend);
  // Follows `showPlayer`, because the name must stand in the label before it can be fitted.
  fitWords(labName, onPaper.strong.size, NAME);
  labState.text = isOnline ? Lang.FRIEND_ONLINE : Lang.FRIEND_AWAY;
  // A missing `is_online` counts as away, in words and colour alike.
  labState.colour = isOnline ? colours.paper.good : colours.paper.weak;
}
