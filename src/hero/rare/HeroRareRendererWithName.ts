/*
 * Adds a name coloured by rank, and a mark for heroes in `heroIdList`, to the star rank tile. The
 * base tile is updated first, then the name is written in full; a caller may shorten it later with
 * `showName(true)`, which lasts until the data changes.
 */
import type { Label } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { ColorUtil } from '../../framework/util/ColorUtil';
import { HeroModel } from '../HeroModel';
import { HeroUpRareCostItem } from '../../records/HeroUpRareCostItem';
import { fitWords } from '../../ui/kit/fitWords';
import { onPaper } from '../../ui/kit/look';
import { HeroRareRenderer } from './HeroRareRenderer';
import { HeroRareRendererWithNameSkin, NAME_WIDTH } from './tileSkin';

const SHORT = 6;

/** The same with his name, for those who choose among few. */
export class HeroRareRendererWithName extends HeroRareRenderer {
  static override skin: object = HeroRareRendererWithNameSkin;

  /** `isCut` shows no more than the first letters. */
  showName(isCut = false): void {
    const { data } = this;
    const labName = this.part<Label>('labName')!;
    // A card takes its name and rank from its item row, a hero from his own record.
    const card = data && HeroUpRareCostItem.isCostItem(data, true) ? Conf.ItemData[data.itemNo] : undefined;
    // Without data this ends in an empty text, which wipes the name shown before.
    const name = card?.ItemName ?? data?.config?.Name ?? '';
    labName.text = isCut ? name.slice(0, SHORT) : name;
    fitWords(labName, onPaper.note.size, NAME_WIDTH);
    labName.colour = ColorUtil.getColorByQuality(card?.Rare ?? data?.Rare ?? 0, true);
  }

  protected override dataChanged(): void {
    super.dataChanged();
    this.showName();
    this.ui.imgFight.visible = !!this.data && HeroModel.ins().heroIdList.includes(this.data.Id);
  }
}
