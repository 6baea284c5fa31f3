/*
 * Shows one defending team with its title, score, heroes, magic wares and, if that feature is
 * open, its spirits. The arrangement is settled once when the parts are ready; the data afterwards
 * only fills them. A team that is missing still gives a row, with a score of 0 and whatever the
 * helpers make of undefined.
 */
import type { ore_battle } from '../../../../build/types/messages';
import type { Parts } from '../../../engine';
import { Lang } from '../../../framework/config/Lang';
import { call } from '../../../framework/event/features';
import { CommonUtils } from '../../../framework/util/CommonUtils';
import { ActivateUtils } from '../../../framework/view/ActivateUtils';
import { BaseItemRender } from '../../../framework/view/BaseItemRender';
import { Func } from '../../../gate/Func';
import { SpiritHelper } from '../../../summon/spirit/SpiritHelper';
import { onPaper } from '../../../ui/kit/look';
import { OreHelper } from '../OreHelper';

/** A team that defends a pillar; `boxes` are the places for wares that are open. */
export interface OreTeam {
  /**
   * Counts from 0 and picks the title from TEAMS, which has two entries, so only 0 and 1 have one.
   */
  readonly no: number;
  readonly team: ore_battle.Team | undefined;
  readonly boxes: readonly number[];
  readonly treesGrade: number;
}

/** Where the wares stand beside spirits, and alone. */
const BESIDE = 70;
const ALONE = 250;
const TEAMS = ['一队', '二队'];

const skin = {
  self: { is: 'Self', width: 600, height: 216 },
  imgBack: { is: 'Picture', left: 0, right: 0, top: 0, bottom: 0, source: 'kit/row' },
  labTeam: { is: 'Label', ...onPaper.strong, left: 18, top: 12 },
  labPower: { is: 'Label', ...onPaper.strong, right: 18, top: 12 },
  listHero: { is: 'List', rowClass: 'AvatarItemBigView', midX: 0, top: 46, height: 120, scale: 0.76, row: { gap: 8 } },
  magics: { is: 'ChampionMyArrayMagicCom', x: ALONE, bottom: 12 },
  spirits: { is: 'ChampionMyArraySpiritCom', x: 306, bottom: 12, visible: false },
} satisfies Parts;

/** A team as it defends a pillar: its heroes, magic wares and spirits. */
export class OreTeamCom extends BaseItemRender<OreTeam, typeof skin> {
  static override skin: object = skin;

  protected override partsReady(): void {
    super.partsReady();
    // Asked only here, so a row that already exists does not rearrange itself if the feature opens
    // later.
    const { magics, spirits } = this.ui, hasSpirits = ActivateUtils.checkIsOpen(Func.SPIRITS);
    spirits.visible = hasSpirits;
    // Repeats the choice of the skin, where the wares start at ALONE and the spirits are hidden.
    magics.x = hasSpirits ? BESIDE : ALONE;
  }

  protected override dataChanged(): void {
    const { labTeam, labPower, listHero, magics, spirits } = this.ui, { no, team, boxes, treesGrade } = this.data;
    labTeam.text = TEAMS[no]!;
    labPower.text = Lang.SCORE + CommonUtils.transNum(team?.score ?? 0);
    listHero.rows.replaceAll(OreHelper.disposeHero(team?.hero, team?.assist));
    // Reached by its name through call() and without an import here, so a rename there has to be
    // carried into this string.
    magics.data = call('ChampionModel.getMagicDatas', boxes, team?.magicFormationInfo);
    spirits.data = SpiritHelper.getSpiritArr(team?.elf, treesGrade);
  }
}
