/*
 * Reuses the common record row and replaces only its rank label: the tag turns gold and names the
 * cleared layer, with tier_cnt written as a Chinese numeral. The cast holds only if the list is
 * filled with pass cases, as SkyCrackPassWin does.
 */
import type { sky_crack } from '../../../../build/types/messages';
import { Lang } from '../../../framework/config/Lang';
import { CommonUtils } from '../../../framework/util/CommonUtils';
import { StringUtils } from '../../../framework/util/StringUtils';
import type { Badge } from '../../../ui/kit/Badge';
import { ComRecordPassItem } from '../../../battle/passed/ComRecordPassItem';

/** A player, and the layer that he has cleared. */
export class SkyCrackPassCaseItem extends ComRecordPassItem {
  protected override initRankLabel(): void {
    const { tier_cnt } = this.data as sky_crack.PassCase;
    const text = StringUtils.format(Lang.CRACK_PASSLAYER, CommonUtils.transNumToCHN(tier_cnt));
    Object.assign(this.part<Badge>('tag')!, { colour: 'gold', text });
  }
}
