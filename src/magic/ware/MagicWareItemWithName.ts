import { Label } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { ColorUtil } from '../../framework/util/ColorUtil';
import type { MagicWareInfo } from '../MagicWareInfo';
import { RedPointModel } from '../../role/RedPointModel';
import { onPaper } from '../../ui/kit/look';
import { fitWords } from '../../ui/kit/fitWords';
import { MagicWareItem } from './MagicWareItem';
import { MagicWareNamedSkin } from './MagicWareItemSkin';

/** The red points of the server for single wares begin behind this one. */
const RED = 33002;
/** From this rarity on a line has a name of its own. */
const NAMED_LINE = 14;
const SIZE = 24;

/** How a ware is called, and in which colour; the line of a high rarity that it has reached goes before its name. */
export function nameOfWare({ cfg, ItemNo }: MagicWareInfo, line = 0, isDark = false): { text: string; colour: number } {
  const before = line >= NAMED_LINE ? `${(Lang as unknown as Record<string, string>)[`RARE_NAME_${line}`] ?? ''}·` : '';
  return { text: before + cfg.Name, colour: ColorUtil.getColorByQuality(line || (Conf.ItemData[ItemNo]?.Rare ?? 0), false, isDark) };
}

/** A magic ware that can be chosen for a place, with its name. */
export class MagicWareItemWithName extends MagicWareItem {
  static override skin: object = MagicWareNamedSkin;
  override isRedShow = false;
  private labName: Label | undefined;

  protected override addEvents(): void {
    super.addEvents();
    this.refreshOn(this.showRed, RedPointModel.ins().postServerRPUpdate);
  }

  protected override dataChanged(): void {
    super.dataChanged();
    const { item, imgSel } = this.ui;
    item.touchable = true;
    imgSel.visible = this.place > 0;
    this.labName ??= this.add(Object.assign(new Label(), onPaper.strong, { midX: 0, bottom: 4 }));
    Object.assign(this.labName, nameOfWare(this.data, item.getLinesRare()));
    fitWords(this.labName, SIZE, this.width);
  }

  protected override showRed(): void {
    this.ui.imgRed.visible = RedPointModel.ins().getServerRP(RED + (this.data.Id % 10));
  }
}
