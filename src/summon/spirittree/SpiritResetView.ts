/*
 * Fills the refund window for one spirit and holds its reset back until the saved plans are known.
 * Pressing the button asks for the plans of the tree first; if one of them contains the spirit,
 * the player must confirm, otherwise the reset goes out at once. The callbacks that the window
 * hands over are kept in fields, because the answers arrive later as events of SpiritTreeModel.
 */
import type { elf_resetstar } from '../../../build/types/messages';
import { ATTACK } from '../../battle/sim/fightTypes';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { onSetback } from '../../framework/net/setback';
import { StringUtils } from '../../framework/util/StringUtils';
import { asText } from '../../framework/util/TextFlowMaker';
import type { BagItemInfo } from '../../records/BagItemInfo';
import { price } from '../../ui/cost/price';
import { ConfirmWin } from '../../ui/dialog/ConfirmWin';
import { type Refund, RefundWin } from '../../ui/reward/RefundWin';
import { SpiritHelper } from '../spirit/SpiritHelper';
import { SpiritTreeCtrl } from './SpiritTreeCtrl';
import { SpiritTreeHelper } from './SpiritTreeHelper';
import { type SpiritPreset, SpiritTreeModel, TREE } from './SpiritTreeModel';

/** Takes a spirit back to its first star; all that the others have cost comes back. */
export class SpiritResetView extends RefundWin {
  override titNameSource = 'img_biaoti_lccz_ysz_png';
  private id = 0;
  /** It has asked for the plans that may need the spirit. */
  private isAsking = false;
  private preview: Parameters<Refund['preview']>[0] = () => {};
  private done: () => void = () => {};

  override initUI(): void {
    super.initUI();
    const model = SpiritTreeModel.ins();
    this.observe(model.postResetElfReView, ({ rinfo = [] }: Partial<elf_resetstar.S2c_ResetReview>) => this.preview(rinfo));
    this.observe(model.postGetPresetInfo, this.plansTold);
    this.observe(model.postResetElf, () => this.done());
    onSetback(this.refused, this);
  }

  override open(spirit: BagItemInfo): void {
    super.open();
    const ctrl = SpiritTreeCtrl.ins();
    this.id = spirit.Id;
    // Forgets a question left over from an earlier spirit, so that its late answer can't start a
    // reset of this one.
    this.isAsking = false;
    this.offer({
      thing: Object.assign(SpiritHelper.ItemInfo(spirit), { Num: 1 }),
      price: price('realyuanbao', Conf.ElfTreesBase.ResetStarCost),
      poor: Lang.LIFE_RESET_TIP1,
      question: Lang.SPIRIT_RESET_TIP,
      preview: (show) => {
        this.preview = show;
        ctrl.sendResetReviewElf(spirit.Id);
      },
      send: (done) => {
        this.done = done;
        // Must be set before the plans can arrive, since plansTold drops them otherwise.
        this.isAsking = true;
        ctrl.sendGetPreset(TREE, ATTACK);
      },
    });
  }

  /** Plans that come later were asked for by somebody else. */
  private refused() {
    this.isAsking = false;
  }

  private plansTold({ battleType, presets = [] }: SpiritPreset) {
    // The same event also tells of plans requested elsewhere, so only an awaited answer for the
    // tree counts, and only once.
    if (!this.isAsking || battleType !== TREE) return;
    this.isAsking = false;
    const { btnDo } = this.ui;
    const reset = () => {
      // Keeps the button from sending a second reset while the first is under way.
      btnDo.enabled = false;
      SpiritTreeCtrl.ins().sendResetElf(this.id);
    };
    // The first plan with the spirit is enough: the question names that one, even if others hold
    // it too.
    const plan = presets.find(({ forms }) => forms?.some(({ id }) => id === this.id));
    if (!plan) return reset();
    const content = StringUtils.format(Lang.SPIRIT_RESET_COF2, asText(SpiritTreeHelper.getPlanName(plan)));
    ConfirmWin.show({ content, cbFun: (button) => button === 1 && reset(), closeFun: () => (btnDo.enabled = true) });
  }
}
