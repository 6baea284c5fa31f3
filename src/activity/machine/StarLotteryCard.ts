/*
 * Shows a card either closed, with a question mark, or open, with a hero's icon, depending on
 * HeroNo. New data is drawn at once, or with a turn if IsShowTurnAction is set.
 */
import { type Parts, Tween } from '../../engine';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { full, onPicture } from '../../ui/kit/look';
import { heartIcon } from '../draw/heartIcon';
import type { StarCard } from '../theme/links/ThemeMachinesData';

const TURN = 160;

/**
 * The card is anchored at its middle, 84 and 88 being half of 168 and 176, so it narrows towards
 * the centre and not to one side.
 */
const skin = {
  self: { is: 'Self', width: 168, height: 176, childrenTouchable: false },
  grpCard: {
    is: 'Group', x: 84, y: 88, anchorX: 84, anchorY: 88, width: 168, height: 176, parts: {
      imgBack: { is: 'Picture', ...full, source: 'kit/ink' },
      labClosed: { is: 'Label', ...onPicture.title, size: 60, midX: 0, midY: 0, text: '?' },
      icon: { is: 'BasePropItemBig', midX: 0, midY: 0 },
      imgRed: { is: 'RedDot', right: 6, top: 6, visible: false },
    },
  },
} satisfies Parts;

/** One of nine cards; it turns over when it is opened. */
export class StarLotteryCard extends BaseItemRender<StarCard, typeof skin> {
  static override skin: object = skin;

  /** The next one that a coin opens. */
  set red(value: boolean) {
    this.ui.imgRed.visible = value;
  }

  protected override leftStage(): void {
    super.leftStage();
    // A turn still running would call turned on a card that has left the stage.
    Tween.stop(this.ui.grpCard);
  }

  protected override dataChanged(): void {
    const { grpCard } = this.ui;
    Tween.stop(grpCard);
    // New data can come in the middle of a turn, when the card is still narrow.
    grpCard.scaleX = 1;
    if (!this.data.IsShowTurnAction) return this.turned();
    // The face changes at scaleX 0, where the swap can't be seen; both halves take 160, so 320 in
    // all.
    Tween.of(grpCard).to({ scaleX: 0 }, TURN).call(() => this.turned()).to({ scaleX: 1 }, TURN);
  }

  private turned() {
    const { imgBack, labClosed, icon } = this.ui, { HeroNo } = this.data;
    imgBack.source = HeroNo ? 'kit/row-own' : 'kit/ink';
    labClosed.visible = !HeroNo;
    icon.visible = HeroNo > 0;
    icon.data = HeroNo ? heartIcon(HeroNo) : undefined;
  }
}
