/*
 * Shows the dreamland inside an event: bosses, ranking, first prizes and a button to the boss
 * window. The view tells the shared model which event and tab it stands for, then redraws whenever
 * the model posts its info. A finished battle asks the server again. On leaving, it also ends the
 * boss window if the event is over.
 */
import { FightModel } from '../../battle/flow/FightModel';
import { Conf } from '../../framework/config/Conf';
import { Vmgr, Vopen } from '../../framework/view/ViewMgr';
import { DreamLandModel } from '../../pve/boss/DreamLandModel';
import { PropType } from '../../records/PropType';
import { eventPage } from '../theme/eventPage';
import { ThemeActBase } from '../theme/ThemeActBase';

const skin = eventPage({
  labBosses: { is: 'Heading', midX: 0, top: 30, text: '本期首领' },
  listBoss: { is: 'List', midX: 0, top: 96, rowClass: 'DreamLandBossHeadRender', touchable: false, childrenTouchable: false, row: { gap: 56 } },
  comRankInfo: { is: 'DreamLandRankInfoCom', midX: 0, top: 268 },
  labPrize: { is: 'Heading', midX: 0, top: 474, text: '首次击败可得' },
  listPrize: { is: 'List', midX: 0, top: 532, rowClass: 'BasePropItem', row: { gap: 18 } },
  btnGo: { is: 'GoldButton', midX: 0, bottom: 30, label: '前 往' },
}, '首领在梦中等你前来\n伤害越高，积分越多');

/** The dreamland as a tab of an event: its bosses, who hurt them most, and the way there. */
export class DreamLandTabView extends ThemeActBase<typeof skin> {
  static override skin: object = skin;

  override onAdded(): void {
    super.onAdded();
    const { themeId: themeact_no, tab_no } = this, model = DreamLandModel.ins();
    model.curIndexInfo = { themeact_no, tab_no };
    this.setActTitleImg();
    // Collects the first prizes of all the bosses in the config and combines them into one list,
    // whichever bosses are on now.
    const prizes = Object.values(Conf.DreamLandBossCnf).flatMap(({ FirstReward }) => PropType.getFirstRewardList(FirstReward));
    this.ui.listPrize.rows.replaceAll(PropType.combinePropItemInfos(prizes));
    this.refreshOn(this.showBosses, model.postUIInfo);
    this.observeServerRedPoint(this.ui.btnGo, this.cfg?.RedTipsNo?.[0] ?? 0);
    // Each battle may change who leads.
    this.refreshOn(this.sentViewUiMsg, ...FightModel.ins().on('EVENT_FIGHT_RESULT'));
    this.addTouchEvent(this.ui.btnGo, () => Vopen('DreamLandBossView'));
  }

  /** With the event its bosses are gone. */
  override onRemoved(): void {
    // Leaving the tab is no reason to close the boss window, which may have been opened from here.
    // It expires when another event has become current or the tab is no longer open.
    super.onRemoved();
    const { _model, themeId, tab_no } = this, runs = _model.getThemetId() === themeId && _model.checkOpenByTabNo(tab_no);
    if (!runs) Vmgr.getView('DreamLandBossView')?.expire();
  }

  /**
   * Works without info too: the ranking then gets an empty object, and the button stays hidden
   * until there is something to go to.
   */
  private showBosses() {
    const { uiInfo, getBossInfos } = DreamLandModel.ins(), { listBoss, comRankInfo, btnGo } = this.ui;
    this.updateTime();
    listBoss.rows.replaceAll([...getBossInfos]);
    comRankInfo.setRankInfo(uiInfo ?? {});
    btnGo.visible = !!uiInfo;
  }
}
