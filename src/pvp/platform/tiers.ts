import type { platform_league } from '../../../build/types/messages';
import { Conf } from '../../framework/config/Conf';
import { RoleAttr } from '../../role/RoleAttr';
import { RoleModel } from '../../role/RoleModel';

/** The card of the cloud top stands above those of the tiers. */
export const CLOUD_CARD = -1;
/** The same among the battlefields. */
export const CLOUD_TYPE = 99;

export type Tier = Pick<platform_league.Tier, 'tier_no'> & Partial<platform_league.Tier>;

// tier_{1,2,3,4,5,99}_png
export const tierImage = (type: number): string => `tier_${type}_png`;
export const tierNameImage = (tier: number): string => `tier_name_${tier}_png`;

/** The player's place in the cloud top, 0 for none. */
export const cloudPlace = (): number => Number(RoleModel.ins().getAttrValue(RoleAttr.CloudTopArenaUnlockRank)) || 0;

/** May who stands in that tier climb to the cloud top? */
export const mayClimb = (tier: number): boolean => tier >= Conf.CloudTopArenaCnfData.Tier;

/** The card on which he stands. */
export const ownCard = (tier: number): number => (cloudPlace() && mayClimb(tier) ? CLOUD_CARD : tier);

/** The cards from top to bottom. */
export const cardsOf = (tiers: readonly platform_league.Tier[]): Tier[] =>
  [{ tier_no: CLOUD_CARD }, ...tiers.toSorted((a, b) => b.tier_no - a.tier_no)];

/** A battlefield, and the cups with which it ends. */
export interface Field {
  readonly type: number;
  readonly maxCup?: number | undefined;
}

/** The battlefields from top to bottom, the cloud top above them. */
export function fields(): Field[] {
  const rows = Conf.PlatformLeagueTier, found: Field[] = [];
  for (let no = 1; rows[no]; no++) {
    const { TierType: type, EndCnt: maxCup } = rows[no]!;
    if (rows[no + 1]?.TierType !== type) found.unshift({ type, maxCup });
  }
  return [{ type: CLOUD_TYPE }, ...found];
}

const STEP = 112;
const WITHIN = 52;
const FULL = 506;

/** How far the bar beside the battlefields is filled by so many cups. */
export function barHeight(cups: number): number {
  const all = fields().slice(1).reverse(), at = all.findIndex(({ maxCup }, i) => i === all.length - 1 || cups < (maxCup ?? Infinity));
  const from = all[at - 1]?.maxCup ?? 0;
  if (cups <= 0) return 0;
  // The last cup of a battlefield still belongs to it.
  if (at === all.length - 1) return cups > from ? FULL : at * STEP;
  return at * STEP + (WITHIN * (cups - from)) / (all[at]!.maxCup! - from);
}
