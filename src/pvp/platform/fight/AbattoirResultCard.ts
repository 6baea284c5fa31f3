/*
 * Shows the outcome of a battle in cups: tier picture and name, the change with its arrow, and a
 * bar. The tier is looked up from the cups after the battle, so a rise or fall is already visible
 * in it. The bar starts at the old count and goes to the new one a little later.
 */
import { frames, type Parts, Widget } from '../../../engine';
import { Conf } from '../../../framework/config/Conf';
import { colours, onPicture } from '../../../ui/kit/look';
import { AbattoirModel } from '../AbattoirModel';
import { tierImage, tierNameImage } from '../tiers';

const WAIT = 500;

const skin = {
  self: { is: 'Self', width: 520, height: 210, touchable: false, childrenTouchable: false },
  imgTier: { is: 'Picture', left: 8, midY: 0, width: 180, height: 180 },
  imgTierName: { is: 'Picture', left: 212, top: 22 },
  grpChange: {
    is: 'Group', right: 12, top: 28, row: { gap: 8, alignY: 'middle' }, parts: {
      imgArrow: { is: 'Picture', width: 26, height: 30 }, labChange: { is: 'Label', ...onPicture.title, letterGap: 0 },
    },
  },
  grpCups: {
    is: 'Group', left: 212, top: 92, row: { gap: 8, alignY: 'middle' }, parts: {
      imgCup: { is: 'Picture', width: 36, height: 36, source: 'icon_swjjc_jifen_png' }, labCups: { is: 'Label', ...onPicture.strong },
    },
  },
  bar: { is: 'Bar', left: 212, right: 12, top: 144, colour: 'gold' },
} satisfies Parts;

/** What a battle has done to the player's cups, and the tier in which he stands now. */
export class AbattoirResultCard extends Widget<typeof skin> {
  static override skin: object = skin;

  show(before: number, after: number): void {
    const { imgTier, imgTierName, imgArrow, labChange, labCups, bar } = this.ui, model = AbattoirModel.ins(), change = after - before;
    const { tierNo = 1, type = 1 } = model.getTierByCup(after) ?? {}, end = Conf.PlatformLeagueTier[tierNo]?.EndCnt;
    // After a fall the old count may exceed the new tier's end, so the larger end is the limit.
    // From 110 in a tier ending at 200 to 90 in one ending at 100, the bar runs to 200. A tier
    // without an end takes the cups themselves, which fills the bar.
    const most = end ? Math.max(end, Conf.PlatformLeagueTier[model.getTierByCup(before)?.tierNo ?? 0]?.EndCnt ?? 0) : after;
    imgTier.source = tierImage(type);
    imgTierName.source = tierNameImage(tierNo);
    imgArrow.visible = change !== 0;
    imgArrow.source = change > 0 ? 'img_public_jiantou_5_png' : 'img_public_jiantou_6_png';
    // An unchanged count shows neither arrow nor number.
    labChange.text = change ? `${change > 0 ? '+' : '-'}${Math.abs(change)}` : '';
    labChange.colour = change > 0 ? colours.ink.good : colours.ink.bad;
    labCups.text = `${after}/${most}`;
    Object.assign(bar, { showText: false, max: most, value: end ? before : after });
    if (end) frames.after(WAIT, () => (bar.value = after));
  }
}
