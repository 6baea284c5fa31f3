/*
 * Lets the player choose who stands at one place of a line-up, or take away who stands there now.
 * Opening it gathers the candidates and chooses the first one. The choice is kept in the model as
 * sellSpirit: a tap posts it there, and the observer shows its skills and sets the button. Both
 * buttons send a changed line-up, and the window closes when the model reports the change.
 */
import type { elfformation } from '../../../build/types/messages';
import { ATTACK } from '../../battle/sim/fightTypes';
import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { BaseWin } from '../../framework/view/BaseWin';
import type { BagItemInfo } from '../../records/BagItemInfo';
import { across } from '../../ui/kit/look';
import { SpiritHelper } from '../spirit/SpiritHelper';
import { SpiritTreeCtrl } from './SpiritTreeCtrl';
import { SpiritTreeModel, TREE } from './SpiritTreeModel';

const REST = 600;

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 900, title: '选择灵宠', parts: {
      scroll: { is: 'ListBox', ...across, top: 78, bottom: 338, empty: '没有可以上阵的灵宠', foot: 'kit/slot', parts: {
        list: { is: 'List', rowClass: 'SpiritCell', grid: { columns: 5, gap: 18, gapY: 14, pad: { left: 6, top: 8, bottom: 8 } } },
      } },
      panel: { is: 'SpiritSkillPanel', midX: 0, bottom: 126 },
      btnDown: { is: 'BlueButton', midX: -145, bottom: 30, label: '下 阵', visible: false, in: { taken: { visible: true } } },
      btnUp: { is: 'GoldButton', midX: 0, bottom: 30, in: { taken: { midX: 145 } } },
    },
  },
} satisfies Parts<'taken'>;

/** Who shall stand at a place of a line-up? On the tree, where nothing else is said. */
export class SpiritChooseView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  private place = 0;
  private fightType = TREE;
  private side = ATTACK;

  static getIsOnKind(forms: readonly elfformation.Form[] = [], pos = 0): Record<number, boolean> {
    return SpiritHelper.getIsOnKind(forms, pos);
  }

  override initUI(): void {
    super.initUI();
    const { list, btnUp, btnDown } = this.ui, model = SpiritTreeModel.ins();
    btnUp.label = Lang.SPIRIT_GO_BATTEL;
    // The tap goes through the model and comes back to showChosen by the observer below, so other
    // listeners hear of the choice too.
    this.addTouchList(list, ({ item }) => model.postSellSpirit(item));
    this.addTouchEvent(btnUp, this.putOn);
    this.addTouchEvent(btnDown, this.takeOff);
    this.observe(model.postSellSpirit, this.showChosen);
    this.observe(model.postChangeBattle, this.closeSelf);
  }

  override open(place: number, fightType = TREE, side = ATTACK): void {
    super.open();
    // Has to come before forms is read, since that getter looks up the team by fightType and side.
    Object.assign(this, { place, fightType, side });
    const { list } = this.ui, forms = this.forms, stands = forms.find(({ pos }) => pos === place);
    const spirits = this.candidates(forms, stands?.id);
    // The taken state shows the button for taking away and moves the other one aside to make room.
    this.state = stands ? 'taken' : '';
    list.rows.replaceAll(spirits);
    list.selectedIndex = spirits.length ? 0 : -1;
    // Called directly so that a choice left in the model from an earlier window is replaced, by
    // undefined if nobody can be chosen.
    this.showChosen(spirits[0]);
  }

  private get forms() {
    return SpiritTreeModel.ins().teamOf(this.fightType, this.side)?.forms ?? [];
  }

  /** One of each item: the one who stands here before the others, and nobody whose kind stands at another place. */
  private candidates(forms: readonly elfformation.Form[], standing: number | undefined): BagItemInfo[] {
    // Holds the kinds that stand elsewhere; the place itself is passed along so that its own kind
    // stays allowed.
    const model = SpiritTreeModel.ins(), taken = SpiritChooseView.getIsOnKind(forms, this.place);
    const own = standing === undefined ? undefined : SpiritHelper.getSpirilById(standing);
    // The copy matters: spirits of the tree may be added to it below, and that must not change the
    // object that came from the model.
    const [onTree, others] = model.getOnTreeSp(), all = { ...others };
    // Elsewhere those of the tree may stand too.
    if (this.fightType !== TREE) for (const one of onTree) all[one.ItemNo] ??= one;
    const isFree = ({ ItemNo }: BagItemInfo) => !taken[Conf.ItemData[ItemNo]!.SubKind] && ItemNo !== own?.ItemNo;
    // The spirit standing here is put first outside the sorting, and isFree drops its item number
    // from the rest. If item 7 stands here and the bag has 7 and 9, the result is the standing 7,
    // then 9.
    return [...(own ? [own] : []), ...Object.values(all).filter(isFree).sort(SpiritHelper.spSort)];
  }

  private showChosen(spirit?: BagItemInfo) {
    SpiritTreeModel.ins().sellSpirit = spirit;
    this.ui.panel.data = spirit ? { bag: spirit } : null;
    // Choosing the very spirit that stands here would change nothing, so the button is off.
    // Another one of the same kind, with a different Id, can still be put on.
    this.ui.btnUp.enabled = !!spirit && !this.forms.some(({ pos, id }) => pos === this.place && id === spirit.Id);
  }

  private putOn() {
    const { sellSpirit } = SpiritTreeModel.ins();
    if (!sellSpirit) return;
    this.ui.btnUp.rest(REST);
    SpiritTreeCtrl.ins().doChangeBattle(this.place, sellSpirit.Id, this.fightType, this.side);
  }

  private takeOff() {
    this.ui.btnDown.rest(REST);
    // Taking away sends the whole line-up without this place, not a removal. With places 1, 2 and
    // 3 filled and 2 open here, the forms of 1 and 3 are sent.
    SpiritTreeCtrl.ins().sendChangeBattle(this.fightType, this.side, this.forms.filter(({ pos }) => pos !== this.place));
  }
}
