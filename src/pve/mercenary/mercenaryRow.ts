/*
 * Describes a row as a set of parts and fills it from the data of a hero. `showMercenary` sets the
 * head, the hero's name and the power, but it does not take `labName`, so whoever uses the row has
 * to fill that label himself.
 */
import type { Label, Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { CommonUtils } from '../../framework/util/CommonUtils';
import type { AvatarItemView } from '../../ui/head/AvatarItemView';
import { full, onPaper } from '../../ui/kit/look';
import type { MercenaryHeroData } from './MercenaryHeroData';

/** A hero of somebody in a row: his head, his name and power, and below who it is about. */
export const mercenaryRow = {
  self: { is: 'Self', percentWidth: 100, height: 128 },
  imgBack: { is: 'Picture', ...full, source: 'kit/row' },
  avatar: { is: 'AvatarItemView', left: 16, midY: 0 },
  labHero: { is: 'Label', ...onPaper.heading, left: 130, top: 14 },
  labScore: { is: 'Label', ...onPaper.strong, left: 130, top: 52 },
  labName: { is: 'Label', ...onPaper.note, left: 130, bottom: 12, maxWidth: 220 },
} satisfies Parts;

interface HeroParts {
  avatar: AvatarItemView;
  labHero: Label;
  labScore: Label;
}

export function showMercenary({ avatar, labHero, labScore }: HeroParts, hero: MercenaryHeroData): void {
  avatar.data = hero;
  // A hero without a config gets an empty name, so that a row used again does not keep the last
  // one.
  labHero.text = hero.config?.Name ?? '';
  labScore.text = Lang.SCORE + CommonUtils.transNum(hero.Score);
}
