/*
 * Adds spirits and magic wares to the team editor. Requests go out when the line-ups are shown;
 * the answers return as model events, are stored, and end in one common refresh of both panels and
 * the power. The spirit lists run parallel to the teams of the base class, so the same team index
 * serves both.
 */
import type { battle, magic } from '../../../../build/types/messages';
import { call, feature } from '../../../framework/event/features';
import { ActivateUtils } from '../../../framework/view/ActivateUtils';
import { Func } from '../../../gate/Func';
import { lineupScore } from '../../../records/lineupScore';
import type { MagicSlot } from '../slots/ArrayMagicItemRenderer';
import { ArraySystemTeams } from './ArraySystemTeams';

/** What the server keeps of the spirits of a fight type: a list for each team. */
interface SpiritPreset {
  readonly battleType?: number;
  readonly formations?: readonly { readonly forms?: readonly { readonly id: number | string; readonly pos: number }[] }[];
}

interface MagicPlan {
  readonly formations?: readonly magic.Place[];
}

/** The line-up editor, as far as it is about spirits and magic wares. */
export class ArraySystemPlans extends ArraySystemTeams {
  spiritArry: SpiritPreset = {};
  teamSpirt: (readonly battle.Elf[])[] = [];
  magicInfo: MagicPlan = {};

  protected override addEvents(): void {
    super.addEvents();
    this.observe('SpiritTreeModel.postGetPresetInfo', this.setSpirit);
    this.observe('MagicModel.postChangeBattle', this.setMagic);
    this.observe('MagicModel.postGetBattleInfo', this.setMagic);
    // The arrow drops whatever the event carries, so setMagic runs without an argument and keeps
    // the plan it already has.
    feature('MagicModel')?.onEv?.('boxInfo', () => this.setMagic(), this);
  }

  showSpiritForms(types: readonly number[], side: number): void {
    if (!ActivateUtils.checkIsOpen(Func.SPIRITS)) return;
    call('SpiritTreeCtrl.sendTreeInfo');
    // Asks for the first type alone, even when several teams are edited.
    call('SpiritTreeCtrl.sendGetPreset', types[0]!, side);
  }

  showMagicForms(types: readonly number[], side: number): void {
    if (ActivateUtils.checkIsOpen(Func.MAGIC_WARES)) call('MagicCtrl.sendGetBattle', types[0]!, side);
  }

  setSpirit(preset: SpiritPreset = {}): void {
    // An answer for a type other than that of the shown team is dropped. So is a call without a
    // preset, whose `battleType` is undefined.
    if (preset.battleType !== this.curFightType) return;
    this.spiritArry = preset;
    // A spirit whose id is not found falls out of its list, but the list itself stays, even if
    // empty, so that indexes still match the teams.
    this.teamSpirt = (preset.formations ?? []).map(({ forms = [] }) => forms.flatMap(({ id, pos }) => {
      const spirit = feature('SpiritHelper')?.getSpirilById(id);
      return spirit ? { itemNo: spirit.ItemNo, pos, id: `${id}` } : [];
    }));
    this.showPlans();
  }

  /** A plan has come; without one only the boxes have changed. */
  setMagic(plan: MagicPlan = this.magicInfo): void {
    this.magicInfo = plan;
    this.showPlans();
  }

  /** Those of the team that is shown. */
  protected showPlans(): void {
    const { spirt, magic } = this.ui, { curFightType: figType, ackType: adType, _selTeamIdx } = this;
    const grade = call('SpiritTreeModel.treeInfo')?.trees_grade;
    // Teams count from 0 here and from 1 in `teamNo`: the first goes out as 1.
    spirt.data = { data: call('SpiritHelper.setSpiritArray', this.teamSpirt[_selTeamIdx], grade), figType, adType, teamNo: _selTeamIdx + 1 };
    const slots: MagicSlot[] = call('MagicModel.setMagicForm', this.magicInfo.formations) ?? [];
    magic.data = { data: slots, figType, adType };
    this.refreshFP();
  }

  override onChangeTeam(): void {
    super.onChangeTeam();
    this.showPlans();
  }

  /**
   * The base class calls this from refreshFP, so its recounts include the spirits of the shown
   * team.
   */
  protected override getScore(): number {
    return lineupScore(this.curTeamInfo.map(({ id }) => this.displayHero[id]), this.teamSpirt[this._selTeamIdx]);
  }
}
