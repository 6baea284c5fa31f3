/*
 * Shows the training dummy with the player's best damage and leads on to the fight, the ranking
 * and the records. initUI builds the dummy and connects the buttons and the listener once; open
 * asks for the current best, which comes back through setHurt and ends in showHurt. The fight is
 * not started directly: the line-up comes in between.
 */
import type { Parts } from '../../engine';
import { createDB } from '../../framework/anim/createDB';
import { FightCtrl } from '../../battle/flow/FightCtrl';
import { FightType } from '../../battle/sim/fightTypes';
import { STAND } from '../../framework/anim/stand';
import { Lang } from '../../framework/config/Lang';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { StringUtils } from '../../framework/util/StringUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { BaseWin } from '../../framework/view/BaseWin';
import { Vopen } from '../../framework/view/ViewMgr';
import { RedPointCtrl } from '../../role/RedPointCtrl';
import { RedPointModel } from '../../role/RedPointModel';
import { across, glimpse, onPaper } from '../../ui/kit/look';
import { JadeThroneCtrl } from './JadeThroneCtrl';
import { JadeThroneModel } from './JadeThroneModel';
import { TrainRankView } from './TrainRankView';
import { TrainRecordView } from './TrainRecordView';

/**
 * The same red point that JadeThroneView shows on its button for this window.
 */
const RED = 20407;
const DUMMY = '5015';

/**
 * The picture of 588 by 388 sits 6 from the edges of a well 400 high. The buttons take 170 + 220 +
 * 170 and two gaps of 16, together 592 of the frame's 660.
 */
const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, width: 660, height: 720, parts: {
      well: {
        is: 'Inset', ...across, top: 84, height: 400, parts: {
          view: { ...glimpse('ui2/bg/training_bamboo.jpg', 588, 388), x: 6, y: 6 },
          imgShadow: { is: 'Picture', midX: 0, bottom: 46, width: 170, height: 34, source: 'kit/shadow' },
          grpDummy: { is: 'Group', midX: 0, bottom: 64 },
        },
      },
      labelHurt: { is: 'Label', ...onPaper.heading, midX: 0, top: 506 },
      labHint: { is: 'Label', ...onPaper.note, midX: 0, top: 550, text: '60秒内，对木桩造成尽可能高的伤害' },
      grpButtons: {
        is: 'Group', midX: 0, bottom: 34, row: { gap: 16, alignY: 'middle' }, parts: {
          btnrank: { is: 'BlueButton', width: 170, label: '排 行' },
          btnbattle: { is: 'GoldButton', width: 220, label: '开始训练' },
          btnrecord: { is: 'BlueButton', width: 170, label: '记 录' },
        },
      },
    },
  },
} satisfies Parts;

/** The training dummy: how much damage the player's heroes can do. */
export class TrainView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  override showStyle = 3;
  override titNameSource = 'img_public_xldg_ysz_png';

  override initUI(): void {
    super.initUI();
    const { btnbattle, btnrank, btnrecord, grpDummy } = this.ui;
    createDB({ dbName: DUMMY, aniName: STAND }, 0, 0, grpDummy, 2, 2);
    this.addTouchEvent(btnbattle, () => FightCtrl.ins().openFight(FightType.SURVIVE));
    this.addTouchEvent(btnrank, () => Vopen(TrainRankView));
    this.addTouchEvent(btnrecord, () => Vopen(TrainRecordView));
    // Registered while the window is being built, ahead of the request in open.
    this.observe(JadeThroneModel.ins().setHurt, this.showHurt);
  }

  override open(): void {
    super.open();
    // Asked for on opening and not while building, so the number is requested anew each time open
    // runs.
    JadeThroneCtrl.ins().trainDummyMainUiReq();
    // Opening the window counts as having seen the hint; the message is sent only while the point
    // is lit.
    if (RedPointModel.ins().getServerRP(RED)) RedPointCtrl.ins().sendDelRPMsg(RED);
  }

  private showHurt(hurt?: number) {
    // Missing and 0 are treated alike: both say that there is no record yet.
    const text = hurt ? StringUtils.format(Lang.TRAIN_MAXHURT, CommonUtils.transNum(hurt)) : Lang.TRAIN_NO;
    this.ui.labelHurt.runs = TextFlow(text);
  }
}
