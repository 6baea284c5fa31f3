/*
 * Shows the shop's stall in the gorge, grey while the shop's function is closed, with a red dot
 * when it is open and something waits there. Two sources keep it current: a change of the open
 * functions runs showState, which renews the dot as well, and a change of red points runs refRP
 * alone. A touch opens the shop if its function allows it.
 */
import type { Parts } from '../../engine';
import { createDB } from '../../framework/anim/createDB';
import { ActivateUtils } from '../../framework/view/ActivateUtils';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { Vopen } from '../../framework/view/ViewMgr';
import { ActivateModel } from '../../gate/ActivateModel';
import { Func } from '../../gate/Func';
import { RedPointModel } from '../../role/RedPointModel';
import { liftWhilePressed } from '../../ui/kit/liftWhilePressed';
import { onInk } from '../../ui/kit/look';

const SHOP = 1022;
const REDS = [22604, 22607];

/**
 * The children take no touches, so a press anywhere on the stall or its name reaches the icon
 * itself, on which addEvents listens.
 */
const skin = {
  self: { is: 'Self', width: 240, height: 260, touchable: true, childrenTouchable: false },
  // The effect is drawn far from its origin.
  grpStall: { is: 'Group', x: -114, y: 278 },
  grpName: { is: 'Group', midX: 0, y: 196, width: 200, height: 52, parts: {
    imgName: { is: 'Picture', left: 0, right: 0, top: 0, bottom: 0, source: 'kit/ink' },
    labName: { is: 'Label', ...onInk.heading, size: 26, midX: 0, midY: 0, text: '圣柱商店' },
    imgRed: { is: 'RedDot', right: -4, top: -6, visible: false },
  } },
} satisfies Parts;

/** The shop of the contest for pillars as it stands in the gorge. */
export class OreShopIconView extends BaseItemRender<unknown, typeof skin> {
  static override skin: object = skin;

  refRP(): void {
    this.ui.imgRed.visible = this.isOpen && RedPointModel.ins().checkArrRP(REDS);
  }

  protected override partsReady(): void {
    super.partsReady();
    createDB('kunrukou', 0, 0, this.ui.grpStall);
    liftWhilePressed(this, this.ui.grpName);
  }

  protected override addEvents(): void {
    // The check comes before the &&, so OreShopView opens only when it answers yes.
    this.addTouchEvent(this, () => ActivateUtils.checkIdAndTip(Func.ORE_SHOP) && Vopen('OreShopView', SHOP));
    this.observe(ActivateModel.ins().postFuncOpenList, this.showState, true);
    this.observe(RedPointModel.ins().postServerRPUpdate, this.refRP);
  }

  private get isOpen(): boolean {
    return ActivateUtils.checkIsOpen(Func.ORE_SHOP);
  }

  private showState() {
    this.greyed = !this.isOpen;
    // The dot depends on isOpen too; without this call it would keep its old state until the next
    // update of red points.
    this.refRP();
  }
}
