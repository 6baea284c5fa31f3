/*
 * Shows one side of a battle through showFormation, or hides itself when there is no team.
 * PeakVideoItem calls show() for both sides each time its data changes.
 */
import type { cpfleaguechampion } from '../../../../build/types/messages';
import type { Parts } from '../../../engine';
import { onPaper } from '../../../ui/kit/look';
import { PeakPart } from '../PeakPart';
import { showFormation } from '../showFormation';

const VIEW_HERO = 3;

const skin = {
  self: { is: 'Self', width: 214, height: 220 },
  lblFight: { is: 'Label', ...onPaper.strong, size: 20, midX: 0, top: 0 },
  listHero: { is: 'List', rowClass: 'CmnArrayHero', midX: 0, top: 32, scale: 0.7, grid: { columns: 3, gap: 9 } },
  spirits: { is: 'ChampionMyArraySpiritCom', left: 0, bottom: 0, scale: 0.76 },
  imgQueen: { is: 'Picture', right: 0, bottom: 0, width: 40, height: 40 },
} satisfies Parts;

/** One of the two teams of a battle. */
export class PeakVideoTeam extends PeakPart<typeof skin> {
  static override skin: object = skin;

  /** A team that the server keeps to itself is not there. */
  show(team: cpfleaguechampion.PeakFormation | undefined, id: number, uid: number | undefined): void {
    this.visible = !!team;
    // Runs for a missing team too, with an empty object in its place. A uid that is undefined or 0
    // is left out of the options altogether, not passed on as a key without a value.
    showFormation(this.ui, team ?? {}, { clickType: VIEW_HERO, id, ...(uid && { uid }) });
  }
}
