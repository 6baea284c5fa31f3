/*
 * Shows one notice at a time in a single line that is used again for each. The owner calls tell,
 * which hands over the data and lets the words slide in.
 */
import { type Parts, Tween } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { full, onInk, rankOnInk } from '../../ui/kit/look';
import type { Notice } from './GuildDishModel';
import { GuildDishNoticeItem } from './GuildDishNoticeItem';

const skin = {
  self: { is: 'Self', ...full },
  imgBack: { is: 'Picture', ...full, source: 'kit/notice', alpha: 0.85 },
  labWords: { is: 'Label', ...onInk.body, size: 22, midX: 0, midY: 0 },
} satisfies Parts;

/** The same in a line above the pot, one after the other. */
export class GuildDishRollNoticeItem extends GuildDishNoticeItem {
  static override skin: object = skin;
  protected override readonly colours = rankOnInk;

  override getLang1(): string {
    return Lang.GUILD_DISH_ROLL;
  }

  tell(notice: Notice): void {
    const { labWords } = this.ui;
    this.visible = true;
    this.data = notice;
    // A notice may come while the last one is still sliding in; without the stop two tweens would
    // move the same label.
    Tween.stop(labWords);
    Tween.of(labWords).set({ offsetY: 24, alpha: 0 }).to({ offsetY: 0, alpha: 1 }, 240, 'sineOut');
  }

  protected override leftStage(): void {
    super.leftStage();
    // Ends a slide of 240 ms that may still be under way.
    Tween.stop(this.ui.labWords);
  }
}
