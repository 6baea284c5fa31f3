/*
 * Sums the soul power that a card's stars have given and shows it beside the sum its next star
 * would bring. Setting data only stores the entry and books a draw a few frames later; the draw
 * then works from whatever entry is held by that time. At full stars the state takes the
 * right-hand part out of both sight and layout.
 */
import type { Parts } from '../../../engine';
import { Lang } from '../../../framework/config/Lang';
import { TimerMgr } from '../../../framework/event/TimerMgr';
import { BaseView } from '../../../framework/view/BaseView';
import { PropItemInfo } from '../../../records/PropItemInfo';
import { onPaper } from '../../../ui/kit/look';
import type { AtlasEntry } from '../SpiritHelper';

const LAST_STAR = 5;
const LATER = 3;
const icon = { is: 'Picture', width: 44, height: 44 } as const;

const SoulPowerUpItemSkin = {
  self: { is: 'Self', height: 60, row: { gap: 12, alignY: 'middle', alignX: 'middle' } },
  labCaption: { is: 'Label', ...onPaper.body },
  imgNow: icon,
  labNow: { is: 'Label', ...onPaper.strong },
  grpNext: {
    is: 'Group', row: { gap: 12, alignY: 'middle' }, in: { full: { visible: false, inLayout: false }, normal: { visible: true } }, parts: {
      imgTo: { is: 'Picture', source: 'kit/becomes' }, imgNext: icon, labNext: { is: 'Label', ...onPaper.good },
    },
  },
} satisfies Parts<'full' | 'normal'>;

/** The soul power that a card has given, and what its next star adds. */
export class SoulPowerUpItem extends BaseView<typeof SoulPowerUpItemSkin> {
  static override skin: object = SoulPowerUpItemSkin;
  private entry: AtlasEntry | null = null;

  get data(): AtlasEntry | null {
    return this.entry;
  }
  set data(entry: AtlasEntry | null) {
    this.entry = entry;
    TimerMgr.ins().setDelayFrame(LATER, this.draw, this, []);
  }

  private draw() {
    // With null the last drawing stays as it is.
    if (!this.entry) return;
    const { labCaption, imgNow, imgNext, labNow, labNext } = this.ui, { Star, MaxStar, AttrCfg } = this.entry;
    const isFull = Star >= MaxStar || Star === LAST_STAR;
    // Adds SendSoul of the first Star entries: with 10, 20, 30 and Star 2 this is 30, and labNext
    // says 60. A negative Star is raised to 0, as slice would otherwise count from the end.
    const now = AttrCfg.slice(0, Math.max(0, Star)).reduce((sum, { SendSoul }) => sum + SendSoul, 0);
    this.state = isFull ? 'full' : 'normal';
    // A card that is full without a star, as with MaxStar 0, keeps the ordinary caption.
    labCaption.text = isFull && Star > 0 ? Lang.SOULSQ_PRE_TIT1 : Lang.SOULSQ_PRE_TIT;
    imgNow.source = imgNext.source = PropItemInfo.getSmallIconUrl('soulpower');
    labNow.text = `${now}`;
    labNext.text = `${now + (AttrCfg[Math.max(0, Star)]?.SendSoul ?? 0)}`;
  }
}
