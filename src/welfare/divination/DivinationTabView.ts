/*
 * Runs the page where the player draws once or ten times and claims chests on the way. What comes
 * from the tables is filled in once, when the page is added; the rest is redrawn from the model's
 * record whenever that is posted. Taps don't change the page themselves: they send a request, and
 * the next post shows what came of it.
 */
import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { Span } from '../../framework/util/timeStyles';
import { BaseTabPane } from '../../framework/view/BaseTabPane';
import { showTimeLeft } from '../../framework/util/showTimeLeft';
import { PropItemInfo } from '../../records/PropItemInfo';
import { GameSceneModel } from '../../role/GameSceneModel';
import { MoneyType } from '../../role/MoneyType';
import { price } from '../../ui/cost/price';
import { ConfirmBuyUseMonWin } from '../../ui/dialog/ConfirmBuyUseMonWin';
import { drawPanel } from '../../ui/draw/drawSkin';
import { full, onInk, onPicture } from '../../ui/kit/look';
import { DivinationCtrl } from './DivinationCtrl';
import { DivinationModel } from './DivinationModel';

const TEN = 10;

const skin = {
  self: { is: 'Self', ...full },
  labName: { is: 'Label', ...onPicture.title, size: 44, midX: 0, top: 24, text: '占 卜' },
  labTime: { is: 'Label', ...onPicture.body, midX: 0, top: 86 },
  grpWay: { is: 'Card', midX: 0, top: 124, width: 672, height: 126, parts: { chests: { is: 'ChestBar', midX: 0, top: 8, width: 610 } } },
  grpPool: {
    is: 'Ink', left: 24, right: 24, top: 262, height: 290, alpha: 0.92, parts: {
      labPool: { is: 'Label', ...onInk.note, left: 24, top: 14, text: '每次占卜可得其一' },
      listPool: { is: 'List', midX: 0, top: 52, rowClass: 'BasePropItem', grid: { columns: 5, gap: 18, gapY: 12 } },
    },
  },
  scroll: {
    is: 'ListBox', left: 24, right: 24, top: 566, bottom: 180, parts: { listLog: { is: 'List', rowClass: 'ActTHuntLogItem', column: { gap: 4 } } },
  },
  panel: drawPanel,
} satisfies Parts;

/** Where the player has his fortune told. */
export class DivinationTabView extends BaseTabPane<typeof skin> {
  static override skin: object = skin;

  override onAdded(): void {
    const { btnOne, btnTen, cost1, cost10, labFree, listPool } = this.ui, model = DivinationModel.ins();
    const { Price, Pool } = Conf.DivinationCnf;
    btnTen.label = '占卜十次';
    labFree.text = '今日免费';
    cost1.show([price('realyuanbao', Price)]);
    cost10.show([price('realyuanbao', TEN * Price)]);
    this.addTouchEvent(btnOne, () => this.draw(1));
    this.addTouchEvent(btnTen, () => this.draw(TEN));
    // An entry for which no item can be made turns into an empty list, which flatMap drops, so the
    // pool has no gaps.
    listPool.rows.replaceAll(Pool.flatMap(({ ItemNo, Num }) => PropItemInfo.createCfgItem(ItemNo, Num) ?? []));
    this.refreshOn(this.show, model.postUpdateMainInfo, model.postUpdateProReward);
    // The free draw goes by the day, so a new day needs a new record from the server; redrawing
    // the old one would still show yesterday's state.
    this.refreshOn(() => DivinationCtrl.ins().sendMainUI(), ...GameSceneModel.ins().newDay);
  }

  override show(): void {
    super.show();
    const { labTime, chests, btnOne, cost1, labFree, listLog } = this.ui;
    // Before the first record these defaults draw a page with no progress, no chest taken and no
    // free draw.
    const { progress_value = 0, pinfo = [], free = 0, end_time = 0, log = [] } = DivinationModel.ins().dMainInfo ?? {};
    // A step that has no entry in pinfo counts as not taken.
    const isTaken = (step: number) => pinfo.some(({ at, state }) => at === step && state === 1);
    const track = Conf.DivinationCnf.Track.map(({ At: at, Reward: rewId }) => ({ at, rewId, isTaken: isTaken(at) }));
    chests.show(progress_value, track, ({ at }) => DivinationCtrl.ins().sendReward(at));
    showTimeLeft(labTime, end_time, { words: Lang.FIND_TIME, style: Span.TWO_UNITS, done: () => DivinationCtrl.ins().sendMainUI() });
    btnOne.label = free ? '免费占卜' : '占卜一次';
    btnOne.red = labFree.visible = !!free;
    cost1.visible = !free;
    listLog.rows.replaceAll(log);
  }

  private draw(cnt: number) {
    const go = () => DivinationCtrl.ins().sendDraw(cnt);
    // Only a single draw can be free, and then it goes out without a question. Ten draws ask for
    // 10 times Price even while the free one is still waiting.
    if (cnt === 1 && DivinationModel.ins().dMainInfo?.free) return go();
    ConfirmBuyUseMonWin.showBuyView(Lang.DIVINATION_BUY, { type: MoneyType.RealYuanBao, needNum: cnt * Conf.DivinationCnf.Price }, go);
  }
}
