/*
 * Draws one boss in a bar: his head and name, with marks for locked, beaten, chosen and waiting.
 * The list's data arrives as an AbyssBoss, and dataChanged turns its flags into the look of the
 * parts laid out in skin.
 */
import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { onInk } from '../../ui/kit/look';

export interface AbyssBoss {
  /** Its number in `MonsterData`. */
  readonly no: number;
  readonly isBeaten?: boolean;
  /** His chapter is still closed, or is the one that is looked at; something waits there. */
  readonly isLocked?: boolean;
  readonly isChosen?: boolean;
  readonly red?: boolean;
}

/**
 * The glow sits at y 38, half of this, to be centred behind the head; the two have to change
 * together.
 */
const HEAD = 76;
/**
 * Lock and check mark share this corner, so they overlap if a boss is both locked and beaten.
 */
const mark = { is: 'Picture', x: 62, y: 50, touchable: false } as const;

const skin = {
  self: { is: 'Self', width: 88, height: 104, childrenTouchable: false },
  imgGlow: { is: 'Picture', x: 44, y: 38, anchorX: 66, anchorY: 66, width: 132, height: 132, source: 'kit/glow' },
  imgHead: { is: 'Picture', midX: 0, width: HEAD, height: HEAD },
  imgLock: { ...mark, width: 24, height: 28, source: 'kit/lock' },
  imgBeaten: { ...mark, width: 30, height: 30, source: 'kit/check-on' },
  imgRed: { is: 'RedDot', right: 0, top: -4 },
  labName: { is: 'Label', ...onInk.note, size: 18, midX: 0, bottom: 0 },
} satisfies Parts;

/** A boss of the abyss; one that is beaten is grey. */
export class AbyssBossBarItemView extends BaseItemRender<AbyssBoss, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    const { imgGlow, imgHead, imgLock, imgBeaten, imgRed, labName } = this.ui;
    // Absent flags count as false and each part is set on every call, so nothing stays from the
    // boss shown before.
    const { no, isBeaten = false, isLocked = false, isChosen = false, red = false } = this.data;
    // A number unknown to the table leaves the name empty and asks for the picture 0.png.
    const { Icon = 0, Name = '' } = Conf.MonsterData[no] ?? {};
    imgHead.source = `icon/avatar/head/${Icon}.png`;
    imgHead.greyed = isBeaten || isLocked;
    imgGlow.visible = isChosen;
    imgLock.visible = isLocked;
    imgBeaten.visible = isBeaten;
    imgRed.visible = red;
    labName.text = Name;
    labName.colour = isChosen ? onInk.strong.colour : onInk.note.colour;
  }
}
