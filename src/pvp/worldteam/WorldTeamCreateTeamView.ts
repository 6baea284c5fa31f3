/*
 * Takes a name, either to found a team or to rename the player's own. The kind given to `open`
 * sets the title, button, hint and starting text, and is kept for `confirm`. A rename is sent at
 * once, a new team only after a further dialog. While `changeNameTime` is above 0 a rename is
 * refused, and the hint counts down.
 */
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { DateUtils } from '../../framework/util/DateUtils';
import { StringUtils } from '../../framework/util/StringUtils';
import { TimeDownController } from '../../framework/util/TimeDownController';
import { utilHooks } from '../../framework/util/utilHooks';
import { BaseWin } from '../../framework/view/BaseWin';
import { ConfirmWin } from '../../ui/dialog/ConfirmWin';
import { onPaper } from '../../ui/kit/look';
import { Toast } from '../../ui/toast/Toast';
import { TEAMNAME } from './TEAMNAME';
import { WorldTeamCtrl } from './WorldTeamCtrl';
import { WorldTeamModel } from './WorldTeamModel';

const YES = 1;
const LONGEST = 12;

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, width: 600, height: 400, parts: {
      input: { is: 'InputBox', midX: 0, top: 100, width: 440, prompt: '输入队伍名字', limit: LONGEST },
      labTips: { is: 'Label', ...onPaper.note, midX: 0, top: 190, width: 500, alignX: 'middle', lineGap: 8 },
      btnBack: { is: 'PaperButton', midX: -130, bottom: 34, width: 220 },
      btnOk: { is: 'GoldButton', midX: 130, bottom: 34, width: 220 },
    },
  },
} satisfies Parts;

/** Founds a team, or gives it another name. */
export class WorldTeamCreateTeamView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  private kind: number = TEAMNAME.CREATE;

  override initUI(): void {
    super.initUI();
    const { input, btnBack, btnOk } = this.ui;
    btnOk.label = Lang.CONFIRM;
    btnBack.label = Lang.CANCEL;
    input.ui.input.alignX = 'middle';
    this.addTouchEvent(btnBack, () => this.closeSelf());
    this.addTouchEvent(btnOk, () => this.confirm());
  }

  override open(kind: number): void {
    super.open();
    const { input, btnOk, labTips } = this.ui, isNew = kind === TEAMNAME.CREATE, model = WorldTeamModel.ins();
    this.kind = kind;
    btnOk.label = isNew ? Lang.WORLDTEAM_CREATE : Lang.WORLDTEAM_CHANGE;
    this.setImgTitle(isNew ? 'img_biaoti_zuduijingjichang_cjzd_ysz_png' : 'img_biaoti_zuduijingjichang_zdgm_ysz_png');
    input.text = isNew ? '' : (model.team.name ?? '');
    labTips.text = isNew ? Lang.WORLDTEAM_TIPS5 : Lang.WORLDTEAM_CHANGETIPS;
    if (!isNew && model.changeNameTime > 0) this.countDown();
  }

  private countDown() {
    const { labTips } = this.ui, { changeNameTime } = WorldTeamModel.ins();
    const tick = (_: unknown, ms: number) => {
      // Rounds to the nearest second: 1499 ms shows as 1 second, 1500 ms as 2.
      labTips.text = StringUtils.format(Lang.WORLDTEAM_TIPS6, DateUtils.getFormatBySecond(Math.round(ms / 1000)));
    };
    // `changeNameTime` is treated as time left, so the server's clock is added to get the end.
    // When that is reached, the usual hint for a rename returns.
    TimeDownController.until(labTips, utilHooks.serverTime() + changeNameTime, tick, () => (labTips.text = Lang.WORLDTEAM_CHANGETIPS));
  }

  private confirm() {
    const name = this.ui.input.text.trim(), ctrl = WorldTeamCtrl.ins();
    if (this.kind === TEAMNAME.CHANGE) {
      // Returns before `closeSelf`, so the window stays open with the typed name.
      if (WorldTeamModel.ins().changeNameTime > 0) return Toast.popTip(Lang.WORLDTEAM_TIPS7);
      ctrl.teamBattleArenaChangeName(name);
    } else {
      // The callback keeps the name read above, so it does not need this window's input later. Any
      // button other than 1 founds nothing.
      const cbFun = (button: number) => button === YES && ctrl.teamBattleArenaCreateTeam(name);
      ConfirmWin.show({ content: Lang.WORLDTEAM_TIPS5, canTouch: false, cbFun });
    }
    // For a new team this runs without waiting for the dialog's answer, so declining there does
    // not lead back to this window.
    this.closeSelf();
  }
}
