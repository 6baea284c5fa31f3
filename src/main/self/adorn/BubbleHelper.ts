import type { Group, Label, Picture, Visual } from '../../../engine';
import { PathUtil } from '../../../framework/util/PathUtil';
import { colours } from '../../../ui/kit/look';

/** Dark bubbles have light words. */
const DARK: readonly number[] = [3];

/** Draws the bubbles around what players say. */
export class BubbleHelper {
  /** Shows a bubble in the picture of a group. Answers what was added besides, for the caller to remove. */
  static creatBubble(_group: Group, image: Picture, bubble: number): Visual[] {
    image.source = PathUtil.getChatBubble(bubble || 1);
    return [];
  }

  static setBubbleLblColor(label: Label, bubble: number): void {
    label.colour = DARK.includes(bubble) ? colours.ink.word : colours.paper.word;
  }
}
