/*
 * Shows the ranking of one boss at one difficulty, with the player's own row below the list.
 * Opening it stores a question for that boss and asks it; the controller posts the answer through
 * the model, and show fills the window from it. When the countdown ends, the same question is
 * asked again.
 */
import type { dreamland } from '../../../build/types/messages';
import { FightCtrl } from '../../battle/flow/FightCtrl';
import { FightModel } from '../../battle/flow/FightModel';
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { BaseWin } from '../../framework/view/BaseWin';
import { showTimeLeft } from '../../framework/util/showTimeLeft';
import { utilHooks } from '../../framework/util/utilHooks';
import { across, onPaper } from '../../ui/kit/look';
import { DreamLandCtrl } from './DreamLandCtrl';
import { DreamLandModel } from './DreamLandModel';

const DreamLandBossRankPanSkin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 1080, parts: {
      labelTips: { is: 'Label', ...onPaper.note, left: 34, top: 92 },
      labCountDown: { is: 'Label', ...onPaper.strong, size: 22, right: 34, top: 92 },
      scroll: { is: 'ListBox', ...across, top: 132, bottom: 160, parts: {
        rankList: { is: 'List', rowClass: 'DreamLandBossNowRankItem', column: { gap: 10 } },
      } },
      lblNotPlayer: { is: 'Label', ...onPaper.body, midX: 0, midY: -20, visible: false },
      ownItem: { is: 'DreamLandBossNowRankItem', ...across, bottom: 30, visible: false },
    },
  },
} satisfies Parts;

/** Who has hurt one boss most, at one difficulty. */
export class DreamLandBossNowRankView extends BaseWin<typeof DreamLandBossRankPanSkin> {
  static override skin: object = DreamLandBossRankPanSkin;
  static override readonly keepUnderVisible = true;
  override titNameSource = 'img_biaoti_paihangbang_ysz_png';
  /**
   * Does nothing until open replaces it with a question that remembers the boss and the
   * difficulty.
   */
  private ask = () => {};

  override initUI(): void {
    super.initUI();
    const { labelTips, lblNotPlayer } = this.ui;
    labelTips.text = Lang.DREAMLAND_TXT_CUR_HURT_SCORE;
    lblNotPlayer.text = Lang.RANK_EMPTY;
    this.observe(DreamLandModel.ins().postBossNowRank, this.show);
    const asked = FightModel.ins().postRequestFightRecord;
    // The name handed on is the same one the rows carry as FightRecordViewKey; change both
    // together.
    this.observe(asked, (row) => FightCtrl.ins().onRequestFightRecord(row, 'DreamLandBossNowRankView'));
  }

  override open(boss: number, difficulty: number): void {
    super.open();
    // Event and tab are read once here, so later repeats ask about the same ones.
    const { themeact_no, tab_no } = DreamLandModel.ins().curIndexInfo;
    this.ask = () => DreamLandCtrl.ins().requeseBossNowRank(themeact_no, tab_no, boss, difficulty);
    this.ask();
  }

  private show({ rinfo = [], sinfo, act_lefttime = 0 }: Partial<dreamland.S2c_boss_rank>) {
    const { rankList, ownItem, lblNotPlayer, labCountDown } = this.ui;
    // Without an own entry the row keeps its old data but is hidden by the next line.
    if (sinfo) ownItem.showOwn(sinfo);
    ownItem.visible = !!sinfo;
    rankList.rows.replaceAll(rinfo);
    lblNotPlayer.visible = !rinfo.length;
    // act_lefttime is a duration, so it is added to the server's clock to get the end: at 1000
    // with 60 left, the countdown runs to 1060.
    showTimeLeft(labCountDown, utilHooks.serverTime() + act_lefttime, { done: () => this.ask() });
  }
}
