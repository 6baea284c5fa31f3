/*
 * Raises a spirit by one star, showing it as it is, as it will be, and what that costs. A spirit
 * handed to open goes through showSpirit, which fills both panels and then the costs. A tap leads
 * to rise, which notes the present item number and sends the request; the answer leads to risen,
 * which holds back until the bag shows another number. After that showRisen either sets up the
 * next star or hands over to the window for full spirits.
 */
import type { elf_trees } from '../../../build/types/messages';
import { BagModel } from '../../bag/BagModel';
import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { whenChanged } from '../../framework/event/whenChanged';
import { BaseWin } from '../../framework/view/BaseWin';
import { Vmgr, Vopen } from '../../framework/view/ViewMgr';
import { BagItemInfo } from '../../records/BagItemInfo';
import { PropItemInfo } from '../../records/PropItemInfo';
import { Toast } from '../../ui/toast/Toast';
import { SpiritHelper, type StarCost } from '../spirit/SpiritHelper';
import { changeSpirit } from './changeSpirit';
import { SpiritTreeCtrl } from './SpiritTreeCtrl';
import { SpiritTreeModel } from './SpiritTreeModel';
import { SpiritUpStarFullView } from './SpiritUpStarFullView';

const REST = 600;
const RISEN = 'img_js_jiesuan_shengxingchenggong_ysz_png';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 850, parts: {
      panel: { is: 'SpiritSkillPanel', midX: 0, top: 84 },
      imgTo: { is: 'Picture', midX: 0, top: 286, source: 'kit/becomes', rotation: 90, anchorX: 16, anchorY: 16 },
      panelNext: { is: 'SpiritSkillPanel', midX: 0, top: 326 },
      head: { is: 'Heading', top: 532 },
      listCost: { is: 'List', midX: 0, top: 582, rowClass: 'SpiritUpStarCostItem', row: { gap: 40 } },
      btnChange: { is: 'BlueButton', midX: -145, bottom: 30, in: { inBag: { visible: false } } },
      btnUp: { is: 'GoldButton', midX: 0, bottom: 30, in: { inTree: { midX: 145 } } },
    },
  },
} satisfies Parts<'inTree' | 'inBag'>;

/** Another star for a spirit. From the tree it can also be exchanged for another one. */
export class SpiritUpStarView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  override titNameSource = 'img_biaoti_lcsx_ysz_png';
  private spirit!: BagItemInfo;
  private pos: number | undefined;
  private costs: StarCost[] = [];
  /** What the spirit was when the player asked for another star. */
  private before = 0;

  override initUI(): void {
    super.initUI();
    const { head, btnUp, btnChange } = this.ui, model = SpiritTreeModel.ins();
    head.text = Lang.HERO_STRENT_NEED;
    btnUp.label = Lang.MENU_UPSTAR;
    btnChange.label = Lang.REPLACE;
    this.addTouchEvent(btnUp, this.rise);
    this.addTouchEvent(btnChange, () => this.pos && changeSpirit(this.pos));
    this.observe(model.postUpStarBack, this.risen);
    this.observe(model.postChangeBattle, this.closeSelf);
  }

  override open(spirit: BagItemInfo, pos?: number): void {
    super.open();
    this.pos = pos;
    this.state = pos ? 'inTree' : 'inBag';
    this.showSpirit(spirit);
    // What the player holds can change while the window is open, so the costs follow the bag and
    // not only the spirit.
    this.refreshOn(this.showCosts, ...BagModel.ins().on('BAG_INFO_CAHNGE'));
  }

  private showSpirit(spirit: BagItemInfo) {
    const { panel, panelNext } = this.ui;
    // Each star is an item number of its own, so the next form is found by number. Where the
    // spirit has no upgrade entry the number falls back to 0.
    const next = Conf.ElfUpStarItem[spirit.ItemNo]?.UpItemNo ?? 0, row = Conf.ItemData[next];
    this.spirit = spirit;
    panel.data = { bag: spirit };
    const Appreisal = SpiritHelper.getSkillScore(next);
    // The bag holds no such spirit yet, so the lower panel gets a made-up one, with star and
    // rarity taken from the config row of the next form.
    const bag = Object.assign(new BagItemInfo(), { ItemNo: next, Amount: 1, Appreisal, Star: row?.Star, Rare: row?.Rare });
    panelNext.data = row ? { bag, isNext: true } : null;
    this.showCosts();
  }

  private showCosts() {
    // The spirit must have a row in ItemData, otherwise this throws; a row without a star counts
    // as star 0.
    const { spirit: { ItemNo, Id, IsWarElf }, ui: { listCost, btnUp } } = this, { Rare, Star = 0 } = Conf.ItemData[ItemNo]!;
    this.costs = SpiritHelper.getUpStarCost(ItemNo, Rare, Star, Id, IsWarElf);
    listCost.rows.replaceAll(this.costs);
    // isPaid is true for an empty list, so the length is checked first, or a spirit without costs
    // would get the red mark too.
    btnUp.red = this.costs.length > 0 && this.isPaid && !Vmgr.getView('SpiritBagView');
  }

  private get isPaid() {
    return this.costs.every(({ hasNum, num }) => hasNum >= num);
  }

  private rise() {
    // The first cost has to be the copies, because its ids are the ones sent to be used up.
    // Without any cost there is nothing to ask for.
    const { costs: [copies], spirit } = this;
    if (!copies) return;
    if (!this.isPaid) return Toast.popTip(Lang.JADE_THRONE_INJECT_NOT_ENOUGH);
    this.ui.btnUp.rest(REST);
    // Has to be noted before the answer comes: risen compares the bag with this number.
    this.before = spirit.ItemNo;
    SpiritTreeCtrl.ins().sendUpEleStar(spirit.Id, copies.Id ?? []);
  }

  private risen({ item_id = 0 }: Partial<elf_trees.S2c_ElfUpStar>) {
    // The spirit is looked up afresh on each call, as the bag may still hold its old state when
    // the answer arrives. If before is 101 and the bag says 101, it waits; once the bag says 102,
    // it has risen. A spirit that is gone counts as unchanged.
    const { before } = this, spirit = () => SpiritHelper.getSpirilById(item_id), isRisen = () => (spirit()?.ItemNo ?? before) !== before;
    if (!spirit()) return this.closeSelf();
    whenChanged(this, isRisen, BagModel.ins().on('BAG_INFO_CAHNGE'), () => this.showRisen(spirit()!));
  }

  private showRisen(spirit: BagItemInfo) {
    // The new number decides this, not the old one: without an upgrade entry of its own there is
    // no further star.
    const isFull = !(spirit.ItemNo in Conf.ElfUpStarItem);
    if (isFull) {
      Vopen(SpiritUpStarFullView, spirit, this.pos);
      this.closeSelf();
    }
    // The reward opens last in both cases, after the full view where that one takes over.
    Vopen('RewardView', { rewards: [PropItemInfo.createCfgItem(spirit.ItemNo, 1)!], imgTitle: RISEN });
    if (!isFull) this.showSpirit(spirit);
  }
}
