import { Lang } from '../../framework/config/Lang';
import { RoleAttr } from '../../role/RoleAttr';
import { RoleModel } from '../../role/RoleModel';
import type { SelectRow } from '../../ui/select/SelectRow';
import { AbattoirModel } from './AbattoirModel';
import { cloudPlace } from './tiers';

/** Where battles are asked for. */
export interface Battlefield extends SelectRow {
  readonly get_type: number;
  readonly rank_type?: number;
}

const Get = { TIER: 1, CLOUDS: 2, HOT_TIER: 3, HOT_CLOUDS: 4, LIKED: 5, LINEUPS: 6 } as const;
const TIERS = 5;
const SUMMIT = 10;
/** The first place of each band of the cloud top, the lowest band first. */
const BANDS = [257, 129, 66, 33, 1];
const LAST = 512;

const Tab = { LATEST: 0, HOT: 1, LINEUPS: 2 } as const;

/** The battlefields of each kind of list. */
export function battlefields(tab: number): Battlefield[] {
  const names = Lang.ABATTOIR_TIP21, [liked = '', lineups = ''] = Lang.ABATTOIR_TIP22;
  const tiers = (get_type: number) => names.slice(0, TIERS).map((lab, i) => ({ lab, get_type, rank_type: i + 1 }));
  if (tab === Tab.LINEUPS) return [{ lab: liked, get_type: Get.LIKED }, { lab: lineups, get_type: Get.LINEUPS }];
  if (tab === Tab.HOT) return [...tiers(Get.HOT_TIER), { lab: names[SUMMIT] ?? '', get_type: Get.HOT_CLOUDS }];
  return [...tiers(Get.TIER), ...BANDS.map((_, i) => ({ lab: names[TIERS + i] ?? '', get_type: Get.CLOUDS, rank_type: BANDS.length - i }))];
}

/** The one that a list begins with: where the player himself fights. */
export function ownBattlefield(tab: number): number {
  const place = cloudPlace(), tier = Number(RoleModel.ins().getAttrValue(RoleAttr.LeaueActTierNo)) || 0;
  if (tab === Tab.LINEUPS) return 1;
  if (!place) return Math.max(0, (AbattoirModel.ins().typeOfTier(tier) ?? 1) - 1);
  if (tab === Tab.HOT) return TIERS;
  return place > LAST ? 0 : TIERS + BANDS.findIndex((first) => place >= first);
}
