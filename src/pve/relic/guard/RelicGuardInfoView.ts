/*
 * Opens on one guardian, shows at once what his record already holds, then asks the server for the
 * rest. `open` stores the guardian and sends the request; the answer comes through the model to
 * `showDetails`, which fills the line-up and the star rows. Until then neither is filled for this
 * guardian.
 */
import type { jet_throne } from '../../../../build/types/messages';
import { Conf } from '../../../framework/config/Conf';
import { Lang } from '../../../framework/config/Lang';
import { AppVars } from '../../../framework/util/AppVars';
import { BaseWin } from '../../../framework/view/BaseWin';
import { Vopen } from '../../../framework/view/ViewMgr';
import { AttrUtil } from '../../../records/AttrUtil';
import { inCircle } from '../../../ui/attr/ComAtrrRender';
import { RelicCtrl } from '../RelicCtrl';
import { RelicHelp } from '../RelicHelp';
import { RelicModel } from '../RelicModel';
import type { GuardStar } from './RelicGuardInfoItemView';
import { RelicGuardInfoSkin } from './RelicGuardInfoSkin';

const FIRST = 1;
const HIGHER = 20;
const Size = { LARGE: 1.1, SMALL: 0.9 } as const;

/** A guardian: what his title adds, whom he fights with, and the stars at which he can be fought. */
export class RelicGuardInfoView extends BaseWin<typeof RelicGuardInfoSkin> {
  static override skin: object = RelicGuardInfoSkin;
  static override readonly keepUnderVisible = true;
  override showStyle = 3;
  /**
   * Set in `open` before the request goes out. The report button and `showDetails` read it, so
   * neither may run earlier.
   */
  private guardian!: jet_throne.Guardian;

  override initUI(): void {
    super.initUI();
    this.ui.labInfo.text = Lang.RELIC_GUARD_INFO1;
    this.addTouchEvent(this.ui.btnReport, () => Vopen('RelicGuardReportView', this.guardian.Rank));
    this.observe(RelicModel.ins().postBattleStarUI, this.showDetails);
  }

  override open(guardian: jet_throne.Guardian): void {
    super.open();
    const { imgTitle, grpModel } = this.ui, { Uid, Rank, adv } = guardian;
    this.guardian = guardian;
    this.hideBtnClose();
    this.hideImgTipsClose();
    imgTitle.offsetY = Rank === FIRST ? -HIGHER : 0;
    imgTitle.source = `icon_chenghao_${Rank}_ysz_png`;
    const isLarge = !!AppVars.isH5SDK;
    grpModel.scale = isLarge ? Size.LARGE : Size.SMALL;
    grpModel.show(adv, isLarge);
    this.showTitle(Conf.NameTitleAttrCnf[RelicHelp.getTitByRank(Rank) ?? 0]);
    RelicCtrl.ins().sendBattleStarUI(Uid);
  }

  /**
   * Without attributes the whole box is hidden. There are two labels, so a third attribute is not
   * shown, and a missing one blanks its label.
   */
  private showTitle(attrs?: Readonly<Record<string, number>>) {
    const { grpAttrs, attr1, attr2 } = this.ui, rows = AttrUtil.getAttrArr(attrs ?? {});
    grpAttrs.visible = !!attrs;
    [attr1, attr2].forEach((label, i) => {
      const row = rows[i];
      label.text = row ? `${inCircle(row.attrName)}:${row.attrValue}` : '';
    });
  }

  private showDetails(details: jet_throne.S2c_BattleStarUI) {
    const { Uid, Rank } = this.guardian, { uid, server_name, win_star = [], can_time: Time = 0 } = details;
    // An answer about another guardian, perhaps one asked for earlier, would put the wrong stars
    // under this one.
    if (uid !== Uid) return;
    // The 0 matters when no star is won, since a maximum of nothing is -Infinity. Stars 1, 2 and 3
    // give 3.
    const common = { Uid, Rank, SfRank: RelicModel.ins().rank, MaxStar: Math.max(0, ...win_star), Time };
    this.ui.lineup.show(details, server_name);
    // Whole-number keys come in rising order, so the trial, with the highest star, is last. They
    // are strings and must become numbers, or the strict comparison with the trial's star would
    // fail.
    this.ui.list.rows.replaceAll(Object.keys(Conf.JetStarData).map((star): GuardStar => ({ ...common, Star: Number(star) })));
  }
}
