/*
 * Draws one team as a row of PeakPlayerFormationView. The title comes from the row's place in the
 * list, while showFormation takes care of the rest from the team's data.
 */
import type { cpfleaguechampion } from '../../../../build/types/messages';
import type { Parts } from '../../../engine';
import { Lang } from '../../../framework/config/Lang';
import { CommonUtils } from '../../../framework/util/CommonUtils';
import { StringUtils } from '../../../framework/util/StringUtils';
import { TextFlow } from '../../../framework/util/TextFlowMaker';
import { onPaper } from '../../../ui/kit/look';
import { PeakItemBase } from '../PeakItemBase';
import { showFormation } from '../showFormation';

/**
 * showFormation is handed the whole ui and not single parts, so look there before renaming or
 * removing a part of this skin.
 */
const skin = {
  self: { is: 'Self', percentWidth: 100, height: 226 },
  imgBack: { is: 'Picture', left: 0, right: 0, top: 0, bottom: 0, source: 'kit/row' },
  lblTitle: { is: 'Label', ...onPaper.heading, left: 20, top: 14 },
  lblFight: { is: 'Label', ...onPaper.note, left: 20, top: 56 },
  spirits: { is: 'ChampionMyArraySpiritCom', right: 88, top: 20 },
  imgQueen: { is: 'Picture', right: 18, top: 16, width: 60, height: 60 },
  listHero: { is: 'List', rowClass: 'CmnArrayHero', midX: 0, bottom: 16, row: { gap: 1 } },
} satisfies Parts;

/** A team of another player. */
export class PeakPlayerFormationItem extends PeakItemBase<cpfleaguechampion.PeakFormation, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    // itemIndex counts from 0 and the teams from 1, so the row with index 2 is titled as team 3,
    // with the number in Chinese.
    this.ui.lblTitle.runs = TextFlow(StringUtils.format(Lang.LEGION_WAR_TIP28, CommonUtils.transNumToCHN(this.itemIndex + 1)));
    showFormation(this.ui, this.data);
  }
}
