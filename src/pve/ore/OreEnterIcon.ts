/*
 * Shows the gate to the contest with a red dot, a line for the time and a button for the defence.
 * What it shows of the time comes from `mainInfo` in `OreModel`: newly opened functions, saved
 * line-ups and a countdown that has run out do not touch the labels but ask the server again, and
 * the reply leads to `show`. `enter` goes by the same info when the gate is touched.
 */
import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { showTimeLeft } from '../../framework/util/showTimeLeft';
import { Span } from '../../framework/util/timeStyles';
import { ActivateUtils } from '../../framework/view/ActivateUtils';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { FightModel } from '../../battle/flow/FightModel';
import { ActivateModel } from '../../gate/ActivateModel';
import { Func } from '../../gate/Func';
import { GameSceneModel } from '../../role/GameSceneModel';
import { RedPointModel } from '../../role/RedPointModel';
import { liftWhilePressed } from '../../ui/kit/liftWhilePressed';
import { onInk, onPicture } from '../../ui/kit/look';
import { Toast } from '../../ui/toast/Toast';
import { OreCtrl } from './OreCtrl';
import { OreHelper } from './OreHelper';
import { OreModel } from './OreModel';
import { openDefence } from './openDefence';

const REDS = [23101, 23103, 23102, 23104, 23106];

/**
 * In `grpGate` the group takes the touch and not its picture, for `enter` is bound to the group.
 */
const skin = {
  self: { is: 'Self', width: 300, height: 340 },
  grpGate: { is: 'Group', midX: 0, y: 0, width: 240, height: 224, touchable: true, childrenTouchable: false, parts: {
    imgGate: { is: 'Picture', midX: 0, y: 0, width: 220, height: 220, source: 'ore_gate_png' },
  } },
  grpName: { is: 'Group', midX: 0, y: 226, width: 220, height: 56, parts: {
    imgName: { is: 'Picture', left: 0, right: 0, top: 0, bottom: 0, source: 'kit/ink' },
    labName: { is: 'Label', ...onInk.heading, midX: 0, midY: 0, text: '圣境争夺' },
    imgRed: { is: 'RedDot', right: -4, top: -6, visible: false },
  } },
  grpTime: { is: 'Group', midX: 0, y: 288, column: { gap: 2, alignX: 'middle' }, parts: {
    labState: { is: 'Label', ...onPicture.note, size: 20 },
    labTime: { is: 'Label', ...onPicture.strong, size: 22 },
  } },
  btnArray: { is: 'IconButton', right: -28, y: 118, icon: 'icon/funcicons/lineup.png', label: '防守' },
} satisfies Parts;

/** The way into the contest for pillars as it stands in the gorge: how long it lasts, or when it begins. */
export class OreEnterIcon extends BaseItemRender<unknown, typeof skin> {
  static override skin: object = skin;

  protected override partsReady(): void {
    super.partsReady();
    liftWhilePressed(this.ui.grpGate, this.ui.grpName);
  }

  protected override addEvents(): void {
    const { grpGate, btnArray, imgRed } = this.ui, ctrl = OreCtrl.ins(), model = OreModel.ins(), reds = RedPointModel.ins();
    this.addTouchEvent(grpGate, () => this.enter());
    this.addTouchEvent(btnArray, openDefence);
    this.observe(model.postUpdateMainInfo, this.show, true);
    this.observe(reds.postServerRPUpdate, () => (imgRed.visible = reds.checkArrRP(REDS)), true);
    const isOurs = (ids: number[] = []) => ids.includes(Func.ORE) || ids.includes(Func.ORE_SECOND);
    // Other functions open too, and without this test each of them would cause a request. News
    // without a list counts as an empty one.
    this.observe(ActivateModel.ins().postFuncOpenList, (ids: number[]) => isOurs(ids) && ctrl.sendMainInfo());
    // `enter` goes by `is_set`, so the info has to be fetched again once line-ups are saved.
    FightModel.ins().onEv('ARRAY_SUCCESS_EVENT', () => ctrl.sendMainInfo(), this);
    ctrl.sendMainInfo();
  }

  private show() {
    const { mainInfo } = OreModel.ins(), { labState, labTime } = this.ui, func = OreHelper.getFuncId();
    // Until the info has come there is no time to show, and the rest is left as it is.
    labTime.visible = !!mainInfo;
    if (!mainInfo) return;
    const { is_open, start_time, end_time } = mainInfo, [soon = '', running = ''] = Lang.TODAY_ACT_TIPS;
    // With the contest and its function both closed, words from the config stand here instead of a
    // countdown. The config must have a row for `func`.
    if (!is_open && !ActivateUtils.checkIsOpen(func)) {
      // `Info` may hold two lines: the first for the time from start to end, both included, the
      // second for any other. With start 100 and end 200 the first still shows at 200 and the
      // second at 201. A single line serves for both.
      const now = GameSceneModel.ins().serverTime, [first = '', second = first] = Conf.ActivateData[func]!.Info.split('\n');
      labState.text = start_time <= now && now <= end_time ? first : second;
      labTime.visible = false;
      return;
    }
    labState.text = is_open ? Lang.CLUBBOUNTY_TXT_TIME_FIGHTING : Lang.CLUBBOUNTY_TXT_TIME_NOT_OPEN;
    // Counts down to the end while the contest is open, and to its start before that. At zero the
    // info is asked for again, so that the line turns to the next state.
    showTimeLeft(labTime, is_open ? end_time : start_time, {
      words: is_open ? running : soon, style: Span.ALL_UNITS, done: () => OreCtrl.ins().sendMainInfo(),
    });
  }

  private enter() {
    // Without info `is_open` is undefined, and a touch counts as one on a closed contest.
    const { is_open, is_set } = OreModel.ins().mainInfo ?? {};
    if (!is_open) {
      if (ActivateUtils.checkIdAndTip(OreHelper.getFuncId())) Toast.popTip(Lang.ACT_NOT_OPEN);
    } else if (is_set) {
      // With `is_set` the map is not asked for: the player gets a hint and the line-ups of his
      // defence instead. Otherwise the map opens only when the reply is there.
      Toast.popTip(Lang.ARRAY_TIPS);
      openDefence();
    } else OreCtrl.ins().sendGetTierInfo(true);
  }
}
