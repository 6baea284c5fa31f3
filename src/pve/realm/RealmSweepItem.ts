/*
 * Draws one row of the sweep window: a check box, the picture and name of a realm type, its count
 * of attempts and a button that sweeps this type alone. The row writes the tick straight into its
 * entry, so the window that holds the entries can read the player's choice from them without an
 * event. The fixed parts are filled when the row gets its data; the count and the button are
 * worked out again whenever the realm model has news.
 */
import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { RES_DIR_ICON_ITEM } from '../../framework/util/resDirs';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { onPaper, rowBack, small } from '../../ui/kit/look';
import { RealmConfigHelper } from './RealmConfigHelper';
import { RealmCtrl, SweepAll } from './RealmCtrl';
import { RealmModel } from './RealmModel';

export interface SweepEntry {
  type: number;
  isChosen: boolean;
}

const skin = {
  self: { is: 'Self', percentWidth: 100, height: 116 },
  imgBack: rowBack,
  check: { is: 'Check', left: 18, midY: 0, width: 60 },
  icon: { is: 'Picture', left: 84, midY: 0, width: 76, height: 76 },
  labName: { is: 'Label', ...onPaper.strong, left: 176, top: 22 },
  labNum: { is: 'Label', ...onPaper.note, left: 176, top: 62 },
  btnSweep: { is: 'BlueButton', ...small, right: 16, midY: 0 },
} satisfies Parts;

/** A type of the daily realm: is it swept with the others? */
export class RealmSweepItem extends BaseItemRender<SweepEntry, typeof skin> {
  static override skin: object = skin;

  protected override addEvents(): void {
    const { check, btnSweep } = this.ui, model = RealmModel.ins();
    this.addEUIEvent(check, 'change', () => (this.data.isChosen = check.selected));
    this.addTouchEvent(btnSweep, () => RealmCtrl.ins().oneKeySweep(SweepAll.TYPE, this.data.type));
    this.refreshOn(this.showCount, ...model.on('PUSH'), model.postEctypeDailyBattleUI);
  }

  protected override dataChanged(): void {
    const { check, icon, labName, btnSweep } = this.ui, { type, isChosen } = this.data;
    const { EctypeName, Button } = Conf.EctypeDailyBaseData[type]!;
    check.selected = isChosen;
    icon.source = `${RES_DIR_ICON_ITEM}${Button}.png`;
    labName.text = EctypeName;
    btnSweep.label = Lang.BATTLE;
    this.showCount();
  }

  private showCount() {
    const { labNum, btnSweep } = this.ui, { type } = this.data, model = RealmModel.ins(), isWon = model.oneKeyStatus(type) > 0;
    // A type without counts is taken to have no free and no bought attempts, which leaves its
    // button disabled.
    const { free_battle_cnt = 0, buy_cnt = 0 } = model.fbDataList[type] ?? {};
    if (isWon) RealmConfigHelper.showBattleNum(labNum, buy_cnt, free_battle_cnt);
    else labNum.text = Lang.REALM_NOT_WON;
    // Bought attempts do not enable the button: a won type with buy_cnt 3 and free_battle_cnt 0
    // shows its count, yet cannot be swept from here.
    btnSweep.enabled = isWon && free_battle_cnt > 0;
  }
}
