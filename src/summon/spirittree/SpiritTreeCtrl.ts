import type { elf_trees, elfformation } from '../../../build/types/messages';
import { BaseController } from '../../framework/event/BaseController';
import { SpiritTreeModel } from './SpiritTreeModel';

type Form = elfformation.Form;
/** Displays of battles name their spirits by text. */
type AnyForm = { readonly pos: number; readonly id: number | string };
type Stacks = readonly elf_trees.Stack[];

/** Asks for the spirit tree, and for the spirits of all line-ups. Sides are 1 for attack and 2 for defence. */
export class SpiritTreeCtrl extends BaseController<SpiritTreeModel> {
  constructor() {
    super(SpiritTreeModel.ins());
    this.listen(1512, (push) => this.model.postListenTreeBack(push));
    this.listen(2546, (push) => this.model.postMaxStarPushInfo(push));
  }

  // The tree

  sendTreeInfo(): void {
    this.send(1502, { place_holder: 1 }, (reply) => this.model.postTreeInfoBack(reply));
  }

  /** The new grade is told by itself. */
  sendUpTreeGrade(): void {
    this.send(1500, { place_holder: 1 }, () => this.model.postUpTreeGradeBack());
  }

  // Spirits

  /** `materials` are the copies that it eats. */
  sendUpEleStar(item_id: number, materials: Stacks): void {
    this.send(1499, { item_id, elf_info: [...materials] }, (reply) => this.model.postUpStarBack(reply));
  }

  sendDelElf(spirits: Stacks): void {
    this.send(1501, { elf_info: [...spirits] }, () => this.model.postDelElfBack());
  }

  /** Releases all of a rarity up to a star. */
  sendOnekeyDelElf(rare: number, star: number): void {
    this.send(2526, { rare, star }, () => this.model.postDelElfBack());
  }

  sendResetReviewElf(item_id: number): void {
    this.send(2049, { item_id }, (reply) => this.model.postResetElfReView(reply));
  }

  sendResetElf(item_id: number): void {
    this.send(2050, { item_id }, (reply) => this.model.postResetElf(reply));
  }

  // Line-ups

  sendChangeBattle(battleType: number, adType: number, forms: readonly AnyForm[], showSuccessTip = true): void {
    const body = { battleType, adType, forms: forms.map(({ pos, id }) => ({ pos, id: Number(id) })) };
    this.send(1505, body, (reply) => this.model.postChangeBattle(reply, { showSuccessTip, adType }));
  }

  /** A spirit takes a place; whoever stood there leaves it. */
  doChangeBattle(pos: number, id: number, battleType: number, adType: number): void {
    const team = this.model.teamOf(battleType, adType), [first] = this.model.lineupOf(battleType, adType);
    // Several teams without a fight type of their own: nobody knows which one is meant.
    if (!team && first) return this.sendChangeBattle(battleType, adType, first.forms ?? []);
    const forms = team?.forms ?? [], isThere = forms.some((form) => form.pos === pos);
    const changed = forms.map((form) => ({ pos: form.pos, id: form.pos === pos ? id : form.id }));
    this.sendChangeBattle(battleType, adType, isThere ? changed : [...changed, { pos, id }]);
  }

  // Plans

  sendChangePreset(battleType: number, adType: number, seq: number, forms: readonly Form[]): void {
    this.send(1506, { battleType, adType, seq, forms: [...forms] }, (reply) => this.model.postChangePreset(reply));
  }

  sendGetPreset(battleType: number, adType: number): void {
    this.send(1507, { battleType, adType }, (reply) => this.model.postGetPresetInfo(reply, adType));
  }

  sendGetAllPreset(battleType: number, adType: number): void {
    this.send(1507, { battleType, adType }, (reply) => this.model.postGetAllPersetInfo(reply));
  }

  sendPresetName(seq: number, name: string): void {
    this.send(1508, { seq, name }, () => this.model.postPresetName());
  }

  sendUsePreset(battleType: number, adType: number, seq: number): void {
    this.send(1509, { battleType, adType, seq }, (reply) => this.model.postUsePreset(reply, adType));
  }

  sendNewPreset(): void {
    this.send(1510, {}, () => this.model.postNewPreset());
  }

  /** The line-up becomes the plan. */
  sendBattleAsPreset(battleType: number, adType: number, seq: number): void {
    this.send(1511, { battleType, adType, seq }, () => this.model.postBattleAsPreset());
  }
}
