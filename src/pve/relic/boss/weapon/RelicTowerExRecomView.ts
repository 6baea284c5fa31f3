/*
 * Lists the weapon slots of the relic tower in a window. Opening it asks the server for the slots
 * and for the line-up of BOSS, and showSlots draws the rows again on either of the two model
 * signals observed in initUI.
 */
import type { Parts } from '../../../../engine';
import { Lang } from '../../../../framework/config/Lang';
import { TextFlow } from '../../../../framework/util/TextFlowMaker';
import { BaseWin } from '../../../../framework/view/BaseWin';
import { across, onPaper } from '../../../../ui/kit/look';
import { RelicCtrl } from '../../RelicCtrl';
import { RelicHelp } from '../../RelicHelp';
import { RelicModel } from '../../RelicModel';

const RelicTowerExWeaponSkin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 640, parts: {
      list: { is: 'List', rowClass: 'RelicTowerExRecomItem', ...across, top: 90, column: { gap: 12 } },
      desclb: { is: 'Label', ...onPaper.body, midX: 0, bottom: 38 },
    },
  },
} satisfies Parts;

const BOSS = 46;

/** The heroes whose exclusive weapon the relic tower makes stronger. */
export class RelicTowerExRecomView extends BaseWin<typeof RelicTowerExWeaponSkin> {
  static override skin: object = RelicTowerExWeaponSkin;
  static override readonly keepUnderVisible = true;
  override background = true;
  override showStyle = 3;
  override titNameSource = 'img_biaoti_syzw_ysz_png';

  override initUI(): void {
    super.initUI();
    const model = RelicModel.ins();
    for (const news of [model.updateExList, model.relicTowerExUpdate]) this.observe(news, this.showSlots);
    this.ui.desclb.runs = TextFlow(Lang.RELIC_EX_DESC2);
  }

  override open(): void {
    super.open();
    RelicCtrl.ins().sendGetTralEx();
    RelicCtrl.ins().sendGetArray(BOSS);
  }

  private showSlots() {
    // The rows hold config only; who sits in a slot is read by each row from RelicModel. Replacing
    // them all makes the rows look there again, and their order must stay that of the slots, as a
    // row takes its index plus 1 for its slot.
    this.ui.list.rows.replaceAll(RelicHelp.getExWeapoCnf());
  }
}
