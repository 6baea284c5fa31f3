/*
 * Offers the spirits listed in elfFightUI in the shared pick window and marks the present choice.
 * Confirming sends the number of the picked spirit.
 */
import { PropItemInfo } from '../../records/PropItemInfo';
import type { Pick } from '../theme/PickRow';
import { PickWin, pickSkin } from '../theme/PickWin';

interface SpiritPick extends Pick {
  readonly no: number;
}

/** The player chooses the spirit that he looks for. */
export class ElfFightPickView extends PickWin<SpiritPick> {
  static override skin: object = pickSkin('心愿灵宠', 520);

  override open(): void {
    super.open();
    const { elfs = [], elf_no } = this._model.elfFightUI ?? {};
    // A number for which no item can be made is left out. Without elfFightUI the list is empty.
    this.showPicks(elfs.flatMap((no): SpiritPick[] => {
      const item = PropItemInfo.createCfgItem(no, 1, false);
      return item ? [{ no, item, isChosen: no === elf_no }] : [];
    }));
  }

  protected override confirm({ no }: SpiritPick): void {
    this._ctrl.sendElfFightChangeElf(no);
  }
}
