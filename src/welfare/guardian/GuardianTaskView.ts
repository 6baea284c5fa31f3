/*
 * Draws one guardian task with its first reward, progress and button. The status steers it all: an
 * open task leads to the place where it is done, a ready one is claimed, a taken one shows only
 * the done mark. A jump closes the guardian window, except for the one target that opens over it.
 */
import type { Parts } from '../../engine';
import { TipWin } from '../../bag/TipWin';
import { Lang } from '../../framework/config/Lang';
import { feature } from '../../framework/event/features';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { ActivateUtils } from '../../framework/view/ActivateUtils';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { Vclose, Vmgr } from '../../framework/view/ViewMgr';
import { Func } from '../../gate/Func';
import { GuideConfigsHelp } from '../../main/guide/GuideConfigsHelp';
import { GuideCtrl } from '../../main/guide/GuideCtrl';
import { PropItemInfo } from '../../records/PropItemInfo';
import { ChatModel } from '../../social/chat/ChatModel';
import { ItemRendererEffect } from '../../ui/item/ItemRendererEffect';
import { BlueButton } from '../../ui/kit/BlueButton';
import { GreenButton } from '../../ui/kit/GreenButton';
import { full, onPaper, rowBack, small } from '../../ui/kit/look';
import { TaskCtrl } from '../task/TaskCtrl';
import { type Task, TaskModel, TaskStatus } from '../task/TaskModel';

/** The window of this one opens on a tab, over the guardian. */
const STAYS = 1110;
/**
 * Handed to the opened window as its argument.
 */
const ITS_TAB = 2;
const HINT = 4701;

const skin = {
  self: { is: 'Self', percentWidth: 100, height: 146 },
  imgBack: rowBack,
  item: { is: 'BasePropItem', left: 18, midY: 0 },
  labTitle: { is: 'Label', ...onPaper.heading, left: 134, top: 14 },
  labDesc: { is: 'Label', ...onPaper.note, left: 134, top: 54 },
  bar: { is: 'Bar', left: 134, bottom: 20, width: 270 },
  btnGet: { is: 'BlueButton', ...small, right: 18, midY: 0 },
  grpDone: {
    is: 'Group', ...full, touchable: false, parts: {
      imgMask: { is: 'Plate', left: 4, right: 4, top: 4, bottom: 4, colour: 0xf6ead0, alpha: 0.45 },
      imgDone: { is: 'Badge', right: 40, midY: 0, text: '已完成', colour: 'green' },
    },
  },
} satisfies Parts;

/** A task of the guardian. */
export class GuardianTaskView extends BaseItemRender<Task, typeof skin> {
  static override skin: object = skin;

  protected override addEvents(): void {
    const { item, btnGet } = this.ui;
    // A task may have no rewards; then a tap on the item does nothing.
    this.addTouchEvent(item, () => this.first && TipWin.showTips(this.first));
    this.addTouchEvent(btnGet, () => this.act());
  }

  private get first() {
    return this.data.Rewards[0];
  }

  protected override dataChanged(): void {
    const { item, labTitle, labDesc, btnGet, grpDone } = this.ui, { Id, Status, Title, Desc } = this.data, { first } = this;
    ItemRendererEffect.pullDownAuto(this);
    // The tap is ours.
    if (first) item.data = Object.assign(new PropItemInfo(), first, { isCanClick: false });
    labTitle.runs = TextFlow(Title);
    labDesc.runs = TextFlow(Desc);
    this.showProgress();
    const isReady = Status === TaskStatus.READY;
    // Button and done mark exclude each other, so a taken task cannot be claimed again from here.
    btnGet.visible = Status !== TaskStatus.TAKEN;
    grpDone.visible = Status === TaskStatus.TAKEN;
    // Set on each change, as a row may go from open to ready: green with a red dot for claiming,
    // blue for going there.
    btnGet.skin = isReady ? GreenButton.skin : BlueButton.skin;
    btnGet.label = isReady ? Lang.PICK : Lang.GOBTN;
    btnGet.red = isReady;
    const guide = GuideCtrl.ins();
    // One configured task gets a hint until it is taken. It holds back while another guide runs,
    // so as not to break into it.
    if (Id === GuideConfigsHelp.commonCnf.guartencard && Status !== TaskStatus.TAKEN && !guide.isGuiding) guide.showUnForceGuide(HINT);
  }

  private showProgress() {
    // Gives a number for tasks that ask for a campaign level to be passed, and nothing for the
    // others.
    const { bar } = this.ui, { Id, TaskSubId, CurProgress, MaxProgress } = this.data, pass = TaskModel.ins().getPassNum(Id, TaskSubId);
    // For such a task the progress is the level before the current one: standing at 6 means 5 are
    // passed. With no campaign data it is 1 - 1 = 0. Other tasks bring their own progress.
    const now = pass ? (feature('CampaignHelper')?.getRealLevelCnf()?.PassNum ?? 1) - 1 : CurProgress;
    bar.textOf = (value, max) => `(${value}/${max})`;
    bar.max = pass ?? MaxProgress;
    bar.value = now;
  }

  /**
   * A taken task falls through both cases, so nothing happens.
   */
  private act() {
    const { Id, TaskSubId, TaskType, Status } = this.data;
    if (Status === TaskStatus.OPEN) this.jump();
    else if (Status === TaskStatus.READY) TaskCtrl.ins().requestTaskReward(Id, TaskSubId, TaskType);
  }

  private jump() {
    const { JumpToView: to, guideId } = this.data;
    // Returns early, so the guardian window stays open beneath and no guide is set. A missing
    // entry gives an empty name.
    if (to === STAYS) return void Vmgr.openNamed(ActivateUtils.getDataById(to)?.ViewName ?? '', [ITS_TAB]);
    // Set before the jump, so that the chat finds it when it opens.
    if (to === Func.FAST_SEND) ChatModel.ins().setShowFastSend(true);
    Vmgr.jump2ViewById(to);
    Vclose('GuardianView');
    // The guide starts last, once the target has been asked for and this window closed.
    if (guideId) GuideCtrl.ins().setGuide(guideId);
  }
}
