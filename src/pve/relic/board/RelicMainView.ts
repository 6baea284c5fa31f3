/*
 * The entrance to the three relic parts, each one a `RelicEntryItem` that opens its own window on
 * a tap. The tower entry chooses between the running board and the gate of a new one at the moment
 * of the tap. Opening the window also asks for the idle box state, and red dots are kept up by the
 * model and by `RedPointModel`.
 */
import type { Parts } from '../../../engine';
import { BaseWin } from '../../../framework/view/BaseWin';
import { ActivateUtils } from '../../../framework/view/ActivateUtils';
import { Vopen } from '../../../framework/view/ViewMgr';
import { Func } from '../../../gate/Func';
import { RedPointModel } from '../../../role/RedPointModel';
import { RelicCtrl } from '../RelicCtrl';
import { RelicModel } from '../RelicModel';

/**
 * The two lower entries share a row: 322 + 20 + 322 fills the width of 664, and 494 + 376 fills
 * the height of 870.
 */
const beside = { width: 322, height: 376, top: 494 } as const;

/**
 * In each entry `size` must come before `art`: the setter of `art` reads `size` at once, and the
 * other way round the skeleton would be made at scale 1.
 */
const skin = {
  imgBack: { is: 'Scenery', midY: 0, source: 'ui2/bg/relic_tower1.jpg' },
  grpEntries: {
    is: 'Group', midX: 0, midY: 0, width: 664, height: 870, parts: {
      btnTower: {
        is: 'RelicEntryItem', width: 664, height: 474, title: '圣墟之巅', desc: '步步登高，挑战神使与魔王', hall: 'img_sxzd_bossdi_zi_png',
        size: 0.66, art: 'shengxuzhidian_kaichang2',
      },
      btnGuard: {
        is: 'RelicEntryItem', ...beside, left: 0, title: '遗迹守护者', desc: '击败守护者，夺取称号', hall: 'img_sxzd_bossdi_lan_png',
        size: 1.35, art: 'relic_guard1',
      },
      btnForce: {
        is: 'RelicEntryItem', ...beside, right: 0, title: '法宝器灵', desc: '唤醒器灵，强化法宝', hall: 'img_sxzd_bossdi_hong_png',
        size: 1.35, art: 'relic_blessing',
      },
    },
  },
  comTopView: { is: 'TopStrip', title: '遗迹塔', moneys: [30, 2] },
  backBtn: { is: 'BackButton', left: 18, bottom: 18 },
} satisfies Parts;

const TOWER_RED = [22601, 22602, 22603, 22608];

/** All that belongs to the relics: the tower, its guardians, and the relic force. */
export class RelicMainView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly funcId = Func.RELIC_TOWER;

  override initUI(): void {
    super.initUI();
    const { btnTower, btnGuard, btnForce } = this.ui, model = RelicModel.ins();
    // While the function is locked, the entry shows the lock in place of its description.
    btnForce.gate = Func.RELIC_BLESSING;
    // Where a board runs the player goes on at once.
    this.addTouchEvent(btnTower, () => Vopen(model.isBoxOpen ? 'RelicTowerView' : 'RelicNewOpenView'));
    this.addTouchEvent(btnGuard, () => Vopen('RelicGuardView'));
    // The entry can still be tapped while it is locked, so the check comes first and the window
    // opens only if it passes.
    this.addTouchEvent(btnForce, () => ActivateUtils.checkIdAndTip(Func.RELIC_BLESSING) && Vopen('RelicForceMainView'));
    this.refreshOn(this.showRed, RedPointModel.ins().postServerRPUpdate);
    this.observeRedPoint(model.postTotal, btnForce.ui.imgRed);
    RelicCtrl.ins().sendHookUi();
  }

  private showRed() {
    this.ui.btnTower.ui.imgRed.visible = RedPointModel.ins().checkArrRP(TOWER_RED);
  }
}
