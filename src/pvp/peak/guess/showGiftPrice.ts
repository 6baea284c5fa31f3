import type { LeagueChampionGiftBuy } from '../../../../build/types/tables';
import { Lang } from '../../../framework/config/Lang';
import { PathUtil } from '../../../framework/util/PathUtil';
import { StringUtils } from '../../../framework/util/StringUtils';
import { PayConfigsHelper } from '../../../role/PayConfigsHelper';
import { RoleHelper } from '../../../role/RoleHelper';
import type { KitButton } from '../../../ui/kit/KitButton';

/** Says on its button what a gift costs: money, one of the moneys of the game, or nothing. */
export function showGiftPrice(button: KitButton, { ChongZhiId, Price = 0, PriceType = 0 }: LeagueChampionGiftBuy): void {
  const price = ChongZhiId ? PayConfigsHelper.getChargeRmb(ChongZhiId) : Price;
  button.icon = ChongZhiId || !price ? null : PathUtil.getVirtualPath(RoleHelper.getMoneyAttrKey(PriceType)?.toLowerCase() ?? '');
  button.label = !price ? Lang.FREE : ChongZhiId ? StringUtils.format(Lang.COST_MONEY, price) : `${price}`;
}
