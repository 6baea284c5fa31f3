/*
 * Shows the core of a hero in the tips window that items use. The hero id and the slots are
 * unpacked first, then the parent gets an item record built for the core, with the core's rarity
 * on it. The view swaps the item's picture for a drawn core and adds the elements, the four
 * resonances and the base attributes, the last two from the table row of hero and rarity. The menu
 * leads on to washing the core or raising its rarity.
 */
import { TipBase, type TipRecord } from '../../bag/tips/TipBase';
import { Tip_Ele_Shenpo } from '../../bag/tips/Tip_Ele_Shenpo';
import { Tip_Ele_SpAttribute } from '../../bag/tips/Tip_Ele_SpAttribute';
import { typeLine } from '../../bag/tips/tipLines';
import { TipWin } from '../../bag/TipWin';
import { BagHelp } from '../../bag/BagHelp';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { Vopen } from '../../framework/view/ViewMgr';
import { HeroModel } from '../../hero/HeroModel';
import { AttrUtil } from '../../records/AttrUtil';
import { colours } from '../../ui/kit/look';
import { ShenPoItemSubType } from './elements';
import { written } from './ShenPoAttributeItem';
import type { Slots } from './ShenPoIcon';
import { ShenPoIconItem } from './ShenPoIconItem';

/** What the core is among the items. */
const CORE_ITEM = 201016;
const { SHUI, FENG, DI, YAN } = ShenPoItemSubType;
/**
 * The elements are described at this level, whatever grade the hero has reached.
 */
const LEVEL = 1;

/** Says what the core of a soul disk brings. */
export class ShenPoTeShuTipsView extends TipBase {
  override menuLine = true;
  private heroId = 0;
  private slots: Slots = [];

  override parseParam(args: readonly unknown[]): void {
    // The single argument is itself a pair: ShenPoIcon passes the id and the slots in one array.
    const [[id, slots]] = args as [readonly [heroId: number, slots: Slots]];
    this.heroId = id;
    this.slots = slots;
    // The id must be set by now, because the rarity is read through the hero it points to.
    super.parseParam([Object.assign(BagHelp.bagInfo({ ItemNo: CORE_ITEM, Amount: 1 }), { Rare: this.core?.rare }) as TipRecord]);
  }

  override setView(): void {
    super.setView();
    const { item, grpContent } = this.ui, { core } = this, row = Conf.CoreRare[this.hero?.HeroNo ?? 0]?.[core?.rare ?? 0];
    // Hidden but not removed, as its position is still needed to place the core.
    item.visible = false;
    // If the view is set again, the former core is found by its name and taken away; otherwise the
    // icons would pile up.
    grpContent.find('coreIcon')?.removeSelf();
    const icon = Object.assign(new ShenPoIconItem(), { name: 'coreIcon', x: item.x, y: item.y, data: { rare: core?.rare, pinfo: this.slots } });
    grpContent.add(icon);
    this.addScrollGroup(new Tip_Ele_Shenpo({ types: [SHUI, FENG, DI, YAN], lv: LEVEL }));
    // Without a row for this hero and rarity the tips end after the elements, with neither
    // resonances nor menu.
    if (!row) return;
    this.addLine();
    // Resonances are counted from 1 in the text, and several attributes of one are joined by
    // spaces.
    const lines = [row.Resonance1, row.Resonance2, row.Resonance3, row.Resonance4].map((no, i) => (
      { str: StringUtils.format(Lang.SHENPO_GONGMING, i + 1, written(Conf.GodSoulAttrs[no]).join(' ')), color: colours.ink.strong }
    ));
    this.addScrollGroup(new Tip_Ele_SpAttribute(lines));
    const base = Conf.GodSoulAttrs[row.BaseAttr];
    if (base) {
      this.addLine();
      this.addAttr({ attr: AttrUtil.getAttrArr(base) });
    }
    const { menu_xiLian, menu_uprare2 } = TipWin.TipMenuList;
    this.showMenu([menu_xiLian, menu_uprare2]);
  }

  override setInfo(): void {
    this.setInfos([typeLine(Lang.SHENPO_HEXIN)]);
  }

  override judgeMenuItem(): boolean {
    return true;
  }

  override onMenuBtnsClick(btnName: string): void {
    super.onMenuBtnsClick(btnName);
    // The menu has just two entries, so whatever is not washing means the rarity. A third entry
    // would need a branch of its own.
    if (btnName === 'menu_xiLian') Vopen('ShenPoClearView', this.heroId);
    else Vopen('ShenPoUpRareView', this.heroId);
  }

  private get hero() {
    return HeroModel.ins().heroInfo[this.heroId];
  }

  private get core() {
    return this.hero?.core_godsoul_info;
  }
}
