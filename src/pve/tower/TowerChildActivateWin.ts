/*
 * Lists the sub-towers that are open today and leads on to the towers' window. Its rows come from
 * TowerModel and are rebuilt on the model's news, while closing the window moves the sub-towers'
 * guide one step on.
 */
import type { Parts } from '../../engine';
import { onNews } from '../../framework/event/onNews';
import { BaseWin } from '../../framework/view/BaseWin';
import { GameSceneModel } from '../../role/GameSceneModel';
import { across, onPaper } from '../../ui/kit/look';
import { MAIN_TOWER, TowerChildGuideState } from './TowerConst';
import { TowerCtrl } from './TowerCtrl';
import { TowerHelper } from './TowerHelper';
import { TowerModel } from './TowerModel';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 500, title: '分殿开启', parts: {
      labText: { is: 'Label', ...onPaper.body, ...across, top: 92, alignX: 'middle', text: '新的命运分殿已经开启，每日轮换开放两座' },
      list: { is: 'List', rowClass: 'TowerGateItem', midX: 0, top: 150, row: { gap: 44 } },
      btnGo: { is: 'GoldButton', midX: 0, bottom: 36, label: '前 往' },
    },
  },
} satisfies Parts;

/** New towers are open: shows those of today. */
export class TowerChildActivateWin extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  override initUI(): void {
    super.initUI();
    this.addTouchEvent(this.ui.btnGo, () => {
      this.closeSelf();
      TowerCtrl.ins().showSubTowers();
    });
    this.refreshOn(this.showGates, ...TowerModel.ins().on('MAIN_REFRESH_MSG'));
    // The open towers change with the day, so the list is asked for anew; the answer goes into
    // TowerModel, not straight to this window.
    onNews(GameSceneModel.ins().newDay, () => TowerCtrl.ins().requestTowerMain(), this);
  }

  private showGates() {
    const towers = TowerModel.ins().getMainTowList().filter(({ kind, isOpen }) => kind !== MAIN_TOWER && isOpen === 1);
    this.ui.list.rows.replaceAll(towers.map(({ kind }) => ({ kind, name: TowerHelper.getSubTowerName(kind) })));
  }

  /** The finger comes next. */
  override close(): void {
    super.close();
    // Only None moves on to PopWin, so a guide that has already reached Click is not set back.
    // setGuide stores the new state before sending it, so a second close sends nothing.
    if (TowerModel.ins().childTowerGuideStatus === TowerChildGuideState.None) TowerCtrl.ins().setGuide(TowerChildGuideState.PopWin);
  }
}
