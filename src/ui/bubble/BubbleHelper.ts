import type { Group, Label, Picture, Visual } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { PathUtil } from '../../framework/util/PathUtil';
import { colours } from '../kit/look';

/** Dark bubbles have light words. */
const DARK: readonly number[] = [3];
/** What stretches in a bubble: the tail and what decorates its corners keep their form. */
const INSIDE = { x: 60, y: 52, width: 110, height: 8 };

/** Draws the bubbles around what players say. */
export class BubbleHelper {
  /** Shows a bubble in the picture of a group; the player's own speaks to the right. Answers what the caller has to remove later. */
  static creatBubble(_group: Group, image: Picture, bubble: number, isOwn = false): Visual[] {
    const source = PathUtil.getChatBubble(bubble || Conf.systemSetCommonConfig.DefBubble);
    Object.assign(image, { source, slice: INSIDE, mirrored: isOwn });
    return [];
  }

  static setBubbleLblColor(label: Label, bubble: number, _isOwn = false): void {
    label.colour = DARK.includes(bubble) ? colours.ink.word : colours.paper.word;
  }

  /** The group has grown: what was added besides goes to its place again. */
  static refreshBubblePos(_added: readonly Visual[], _bubble: number, _group: Group): void {}
}
