/*
 * Shows the treasure's board together with the icon for its extra rewards. When added, it listens
 * to the model first and asks for the board last. Each board update sets the banner's end time
 * and, while time is left, asks for the rewards, whose answer redraws the icon.
 */
import type { Parts } from '../../engine';
import { BaseTabPane } from '../../framework/view/BaseTabPane';
import { full } from '../../ui/kit/look';
import { JadeActivateCtrl } from './JadeActivateCtrl';
import { ThemeTreausreCtrl } from './ThemeTreausreCtrl';
import { ThemeTreausreModel } from './ThemeTreausreModel';
import { bagBanner } from './ThemeLuckyBagView';

/**
 * The same number as in bags.ts, where the board is asked for with it too.
 */
const TREASURE = 105;

const skin = {
  self: { is: 'Self', ...full },
  actImg: { ...bagBanner, source: 'ui2/themeBg/treasure_bag.png', title: '秘宝福袋', text: '用秘宝钥匙翻开福袋' },
  lastRewarIcon: { is: 'LimitRewardIcon', right: 196, top: 34, visible: false },
  board: { is: 'LuckyBagBoard', isThemeAct: false },
} satisfies Parts;

/** The treasure. */
export class ThemeLuckyBagView2 extends BaseTabPane<typeof skin> {
  static override skin: object = skin;

  override onAdded(): void {
    const model = ThemeTreausreModel.ins(), { lastRewarIcon } = this.ui;
    // The model's setTouch ends here: false locks the pane and its children, true frees both.
    model.onEv('VIEW_TOUCH_CLICK', (on: boolean) => void (this.touchable = this.childrenTouchable = on), this);
    this.refreshOn(() => lastRewarIcon.updateView(), model.postLimitRewardUi, model.postLimitRewardGet);
    this.refreshOn(this.refresh, ...model.on('UPGRADE_LUCKYBAG_VIEW', 'LUCKYBAG_OPENCARD_UPDATE'));
    JadeActivateCtrl.ins().sendJadeAct(TREASURE);
  }

  private refresh() {
    const model = ThemeTreausreModel.ins(), { actImg, lastRewarIcon } = this.ui;
    actImg.until(model.getLuckyBagInfo()?.act_endtime ?? 0);
    if (model.getEndTimeCdMs() > 0) ThemeTreausreCtrl.ins().requestLimitRewardUi();
    else lastRewarIcon.visible = false;
  }
}
