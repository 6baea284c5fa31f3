/*
 * Shows the days of the sign-in with their rewards, and a button that claims without naming a day.
 * The model keeps one page, which the answers to claiming and making up only patch with new days,
 * so every message ends in the same redraw.
 */
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { RewardHelp } from '../../records/RewardHelp';
import { full, onPicture } from '../../ui/kit/look';
import { DayState } from '../sign/DayState';
import { helpButton } from './eventSkin';
import { MergeType } from './MergeHelper';
import { SIGNIN_RED } from './MergeSigninItem';
import { MergeWinBase } from './MergeWinBase';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 980, title: '合服签到', parts: {
      grpHead: {
        is: 'Group', left: 30, right: 30, top: 66, height: 330, childrenTouchable: false, parts: {
          imgBg: { is: 'Picture', ...full },
          groupEffect: { is: 'Group', x: -30, y: -66 },
          imgBanner: { is: 'Picture', left: 28, top: 60 },
          labTime: { is: 'Label', ...onPicture.body, size: 22, left: 28, bottom: 20 },
        },
      },
      btnHelp: helpButton,
      list: { is: 'List', rowClass: 'MergeSigninItem', midX: 0, top: 420, width: 592, grid: { columns: 4, gap: 32, gapY: 20 } },
      btnGet: { is: 'GoldButton', midX: 0, bottom: 34 },
    },
  },
} satisfies Parts;

/** Each day of the event brings something; one that was missed can be made up for. */
export class MergeSigninView extends MergeWinBase<typeof skin> {
  static override skin: object = skin;
  protected readonly type = MergeType.SIGNIN;

  override initUI(): void {
    super.initUI();
    this.setHelpId = 225;
    const { btnGet } = this.ui, { model } = this;
    // Sends no day, unlike a tap on a cell, which names its own.
    this.addTouchEvent(btnGet, () => this.ctrl.sendSigninRewMsg(this.actNo, this.tabNo));
    this.observeServerRedPoint(btnGet, SIGNIN_RED);
    this.setBgEft('hfhd_qingdianhaoli_2', 400, 740);
    this.setBgEft('hfhd_qingdianhaoli_1', 360, 400);
    this.refreshOn(this.showPage, model.postViews, model.postSignin, model.postSigninRew, model.postFillSignin);
  }

  private showPage() {
    const { signin } = this.model, { list, btnGet } = this.ui;
    // Draws nothing until both the page and the event's look are there.
    if (!signin || !this.showFrame()) return;
    // Missing lists count as empty, which leaves no day ready.
    const { signList = [], rinfo = [] } = signin, isReady = signList.some(({ status }) => status === DayState.READY);
    // Rewards belong to days by position: the third day gets `rinfo[2]`, and only the first reward
    // of that entry is shown. The two lists must therefore keep the same order.
    list.rows.replaceAll(signList.map((day, i) => ({ ...day, reward: RewardHelp.allRewardInfo(rinfo[i]?.dinfo)[0] })));
    // One ready day among many is enough. With none, the button is disabled and bears the label
    // for picked.
    btnGet.enabled = isReady;
    btnGet.label = isReady ? Lang.PICK : Lang.PICKED;
  }
}
