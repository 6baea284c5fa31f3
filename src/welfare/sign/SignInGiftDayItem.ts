/*
 * Draws one day in the row of a new player's gifts. It neither listens for taps nor asks the
 * model: SignInGiftView works out a GiftDay for each row and handles the choice, and the cell
 * turns that into pictures and colours.
 */
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import type { PropItemInfo } from '../../records/PropItemInfo';
import { full, onInk, onPaper, ticked } from '../../ui/kit/look';

/**
 * Made anew at each redraw. hasGet and bCanGet are not both true; both are false for a day still
 * ahead.
 */
export interface GiftDay {
  readonly day: number;
  readonly reward: PropItemInfo | undefined;
  readonly hasGet: boolean;
  readonly bCanGet: boolean;
  readonly isChosen: boolean;
}

/**
 * The item takes no touches, so that a tap on it counts as one on the day.
 */
const skin = {
  self: { is: 'Self', width: 152, height: 114 },
  imgBack: { is: 'Picture', ...full, source: 'kit/row-ink' },
  labDay: { is: 'Label', ...onInk.note, size: 20, midX: 0, top: 8 },
  item: { is: 'BasePropItem', midX: 0, top: 34, scale: 0.74, touchable: false, childrenTouchable: false },
  imgTaken: { ...ticked, right: 8, top: 8 },
  imgRed: { is: 'RedDot', right: -4, top: -4 },
} satisfies Parts;

/** A day and the first thing that it brings. */
export class SignInGiftDayItem extends BaseItemRender<GiftDay, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    const { imgBack, labDay, item, imgTaken, imgRed } = this.ui, { day, reward, hasGet, bCanGet, isChosen } = this.data;
    imgBack.source = isChosen ? 'kit/tab-ink-on' : 'kit/row-ink';
    labDay.text = StringUtils.format(Lang.SIGN_IN_GIFT_TEXT, day);
    labDay.colour = isChosen ? onPaper.strong.colour : onInk.note.colour;
    item.data = reward;
    // A taken gift turns grey and gets its tick together.
    item.greyed = imgTaken.visible = hasGet;
    imgRed.visible = bCanGet;
  }
}
