import type { Effect } from './effect';
import { ascendEffect } from './ascendEffect';
import { badgeEffect } from './badgeEffect';
import { bountyEffect } from './bountyEffect';
import { drawEffect } from './drawEffect';
import { duelEffect } from './duelEffect';
import { favourEffect } from './favourEffect';
import { feastEffect } from './feastEffect';
import { festivalEffect } from './festivalEffect';
import { giftEffect } from './giftEffect';
import { hallEffect } from './hallEffect';
import { honourEffect } from './honourEffect';
import { legionEffect } from './legionEffect';
import { matchEffect } from './matchEffect';
import { mergeEffect } from './mergeEffect';
import { musicEffect } from './musicEffect';
import { oreEffect } from './oreEffect';
import { payEffect } from './payEffect';
import { peakEffect } from './peakEffect';
import { peakGift } from './peakGifts';
import { plotEffect } from './plotEffect';
import { powerEffect } from '../powers/powerEffect';
import { pulseEffect } from './pulseEffect';
import { puzzleEffect } from './puzzleEffect';
import { riskEffect } from './riskEffect';
import { saleEffect } from './saleEffect';
import { signEffect } from './signEffect';
import { skyEffect } from './skyEffect';
import { titleEffect } from './titleEffect';
import { treeEffect } from './treeEffect';
import { washEffect } from './washEffect';
import { yearEffect } from './yearEffect';

/** What features draw themselves, each by the names that it knows. */
const features: readonly ((name: string) => Effect | null)[] = [
  powerEffect,
  titleEffect,
  riskEffect,
  saleEffect,
  treeEffect,
  pulseEffect,
  badgeEffect,
  washEffect,
  ascendEffect,
  favourEffect,
  feastEffect,
  festivalEffect,
  skyEffect,
  giftEffect,
  plotEffect,
  duelEffect,
  payEffect,
  matchEffect,
  mergeEffect,
  signEffect,
  bountyEffect,
  hallEffect,
  oreEffect,
  legionEffect,
  peakEffect,
  drawEffect,
  musicEffect,
  peakGift,
  honourEffect,
  yearEffect,
  puzzleEffect,
];

export function ownEffect(name: string): Effect | null {
  for (const find of features) {
    const effect = find(name);
    if (effect) return effect;
  }
  return null;
}
