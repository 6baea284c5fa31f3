/*
 * Shows one record of flying words as a pooled widget. `getEle` takes a widget out and sets its
 * style and kind, which `setParams` then reads to choose font, colour and text, so that order must
 * be kept. `removeEle` ends its tween and puts it back; in between the owner places and moves it.
 */
import { type Parts, random, Tween, Widget } from '../../engine';
import { ObjectPool } from '../../framework/event/ObjectPool';
import type { Bullet, BulletStyle } from './BulletStyle';

/** In these a name and what he says are parted by a colon. */
const NAMED = 4;
const COLON = '：';
const OWN = { size: 18, colour: 0x25d84b, edge: 2, edgeColour: 0x092c06 } as const;
const OTHERS = { size: 18, colour: 0xfff9ec, edge: 2, edgeColour: 0x2c1406 } as const;
const USUAL = { size: 24, edge: 2, edgeColour: 0x2b2b2b } as const;

const EleBulletChatSkin = {
  self: { is: 'Self', row: { gap: 6, alignY: 'middle' } },
  imgSelf: { is: 'Picture', width: 24, height: 24, source: 'kit/star-on' },
  // Its letters are painted once, however many words fly.
  lab: { is: 'BitmapLabel' },
} satisfies Parts;

/** Words on their way over the screen. */
export class EleBulletChat extends Widget<typeof EleBulletChatSkin> {
  static override skin: object = EleBulletChatSkin;
  /**
   * The record on show, null once given back; `BulletChat` compares it to see that the bullet is
   * still in the same use.
   */
  oneMsg: Bullet | null = null;
  private look: BulletStyle | null = null;
  private kind = 0;

  static getEle(style: BulletStyle, kind: number): EleBulletChat {
    const bullet = ObjectPool.pop(EleBulletChat);
    Object.assign(bullet, { look: style, kind, touchable: false, childrenTouchable: false });
    return bullet;
  }

  /** Back into the pool, as it was at first. */
  static removeEle(bullet: EleBulletChat): void {
    // Otherwise the old tween would go on changing the object in its next use.
    Tween.stop(bullet);
    bullet.removeSelf();
    Object.assign(bullet, { scale: 1, alpha: 1, anchorX: 0, anchorY: 0, look: null, oneMsg: null });
    ObjectPool.push(bullet);
  }

  setParams(record: Bullet): void {
    const { lab, imgSelf } = this.ui, { msg, is_self, color } = record, isNamed = this.kind === NAMED;
    this.oneMsg = record;
    // Out of the layout too, so that a hidden star takes no room in the row.
    imgSelf.visible = imgSelf.inLayout = !isNamed && is_self === 1;
    if (isNamed) {
      // Just the first colon parts: "听风：加油：加油" gives the name 听风 and, joined again, 加油：加油. Without
      // a colon the message stays as it is.
      const [name = '', ...words] = msg.split(COLON);
      lab.font = is_self ? OWN : OTHERS;
      lab.text = words.length ? `【${name}】 ${words.join(COLON)}` : msg;
    } else {
      // A colour of 0 counts as none, and one of the style's is drawn by chance.
      lab.font = { ...USUAL, colour: color || (random.pick(this.look!.colors) ?? OTHERS.colour) };
      lab.text = msg;
    }
    this.settle();
  }
}
