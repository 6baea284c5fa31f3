/*
 * Tells the player that a privilege has run out and offers the way to the shop.
 * PrivilegeShopHelper.checkOpenTipsView decides whether it opens; open fills in the texts for one
 * id. Closing does the bookkeeping that keeps it quiet later: a saved flag if the box is ticked,
 * and in any case an entry in onceLoginTypes, which lasts until the next start.
 */
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { StringUtils } from '../../framework/util/StringUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { BaseWin } from '../../framework/view/BaseWin';
import { Vmgr } from '../../framework/view/ViewMgr';
import { Func } from '../../gate/Func';
import { onPaper } from '../../ui/kit/look';
import { PrivilegeShopHelper } from './PrivilegeShopHelper';
import { PrivilegeShopModel, PrivilegeTipsKey } from './PrivilegeShopModel';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 500, parts: {
      grpHero: {
        is: 'Inset', left: 34, top: 84, width: 180, height: 220, parts: {
          grpClip: {
            is: 'Group', left: 4, top: 4, width: 172, height: 212, clip: 'box', parts: {
              imgHero: { is: 'Picture', midX: 0, top: 8, width: 250, height: 310 },
            },
          },
        },
      },
      labTitle2: { is: 'Label', ...onPaper.heading, left: 236, top: 96, width: 390 },
      labTxt: { is: 'Label', ...onPaper.body, left: 236, top: 146, width: 390 },
      labAsk: { is: 'Label', ...onPaper.body, left: 236, top: 222, width: 390 },
      ckNoTips: { is: 'Check', left: 216, bottom: 122 },
      btnCancel: { is: 'BlueButton', midX: -130, bottom: 34 },
      btnBuy: { is: 'GoldButton', midX: 130, bottom: 34, label: '购 买' },
    },
  },
} satisfies Parts;

/** Reminds the player that a privilege has run out. */
export class PrivilegeShopTipsView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  override showStyle = 3;
  override titNameSource = 'img_biaoti_tishi_ysz_png';
  /**
   * Kept from open, because close gets no argument and must know which privilege to mark.
   */
  private id = 0;

  override initUI(): void {
    super.initUI();
    const { btnCancel, btnBuy, ckNoTips } = this.ui;
    btnCancel.label = Lang.CANCEL;
    ckNoTips.label = Lang.PRIVILEGE_NO_TIPS;
    this.addTouchEvent(btnCancel, () => this.closeSelf());
    this.addTouchEvent(btnBuy, () => {
      // Closes first, so the tick is saved and the reminder is out of the way before the shop
      // comes up.
      this.closeSelf();
      Vmgr.jump2ViewById(Func.PRIVILEGE_SHOP);
    });
  }

  override open(id: number): void {
    super.open();
    this.id = id;
    const row = PrivilegeShopHelper.getWishingPondDrawCnfByType(id), { imgHero, labTitle2, labTxt, labAsk, ckNoTips } = this.ui;
    // With no table row, or none in the player's list, the texts are left unfilled. The id is
    // already stored by then, so close still marks the right one.
    if (!row || !PrivilegeShopModel.ins().getInfoById(id)[1]) return;
    imgHero.source = `icon/npc/${row.Hero}.png`;
    labTitle2.text = StringUtils.format(Lang.PRIVILEGE_OVERDUE, row.Name2);
    labTxt.runs = TextFlow(row.Txt.replace('\n', ''));
    labAsk.runs = TextFlow(StringUtils.format(Lang.PRIVILEGE_OVERDUE2, row.Name2));
    ckNoTips.selected = CommonUtils.getCheckBState(PrivilegeTipsKey + id);
  }

  override close(): void {
    super.close();
    // Only a tick is written; an empty box saves nothing. The flag goes back to false in
    // PrivilegeShopModel.onBuySuc when buy_cnt grows, so a privilege bought again may remind
    // again.
    if (this.ui.ckNoTips.selected) CommonUtils.saveCheckBState(PrivilegeTipsKey + this.id, true);
    // Noted on closing, whichever button was used. The same id may get in twice without harm, as
    // the list is only searched with includes.
    PrivilegeShopHelper.onceLoginTypes.push(this.id);
  }
}
