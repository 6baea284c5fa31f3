/*
 * Draws the idle box as a tank that fills: the amount, the hourly rate, the time and the height of
 * the water. `updateView` takes all of it from `RelicModel` whenever `postHookUi` comes, and hides
 * the box while it is not open. Between two such updates a timer moves only the clock on; the
 * amount and the water wait for the next update.
 */
import type { Parts } from '../../../engine';
import { createDB } from '../../../framework/anim/createDB';
import { Lang } from '../../../framework/config/Lang';
import { TimerMgr } from '../../../framework/event/TimerMgr';
import { DateUtils } from '../../../framework/util/DateUtils';
import { lockUntil } from '../../../framework/util/lockUntil';
import { PathUtil } from '../../../framework/util/PathUtil';
import { StringUtils } from '../../../framework/util/StringUtils';
import { TextFlow } from '../../../framework/util/TextFlowMaker';
import { HOUR } from '../../../framework/util/seconds';
import { Span } from '../../../framework/util/timeStyles';
import { BaseView } from '../../../framework/view/BaseView';
import { Vopen } from '../../../framework/view/ViewMgr';
import { onInk } from '../../../ui/kit/look';
import { RelicHelp } from '../RelicHelp';
import { RelicModel } from '../RelicModel';

/**
 * Height of the water in a full box. `grpFill` is clipped and stands on the bottom, so its height
 * alone sets the level.
 */
const HIGH = 95;
const LOCK = 1000;
const RULE = 110;
const RULE_BESIDE = { x: 160, y: -40 };
const PERIOD = 1000;

const skin = {
  self: { is: 'Self', width: 132, height: 216 },
  grpBox: {
    is: 'Ink', left: 0, right: 0, top: 0, height: 176, parts: {
      imgIcon: { is: 'Picture', midX: 0, top: 8, width: 44, height: 44, touchable: false },
      grpFill: {
        is: 'Group', left: 12, right: 12, bottom: 16, height: 0, clip: 'box', touchable: false, childrenTouchable: false, parts: {
          imgWater: { is: 'Plate', left: 0, right: 0, top: 0, bottom: 0, colour: 0x3f8fe0, alpha: 0.75 },
          grpBubbles: { is: 'Group', midX: 0, bottom: 30, width: 0, height: 0 },
        },
      },
      grpWave: { is: 'Group', x: 66, width: 0, height: 0, touchable: false, childrenTouchable: false },
      lblhad: { is: 'Label', ...onInk.strong, size: 20, midX: 0, top: 56, touchable: false },
      lblSpeed: { is: 'Label', ...onInk.note, size: 18, midX: 0, top: 84, touchable: false },
      lblTime: { is: 'Label', ...onInk.body, size: 20, midX: 0, bottom: 14, touchable: false },
      imgRed: { is: 'RedDot' },
    },
  },
  btnDetail: { is: 'HelpButton', midX: 0, bottom: 0, scale: 0.7 },
} satisfies Parts;

/** The idle box of the relic tower: it fills while the hero stands anywhere. */
export class RelicHookCom extends BaseView<typeof skin> {
  static override skin: object = skin;
  /**
   * Time shown on the clock. It is set from `box_time` on each full update, which also corrects
   * what `tick` has counted meanwhile.
   */
  private seconds = 0;
  private hasEffects = false;

  protected override addEvents(): void {
    const { grpBox, btnDetail } = this.ui;
    this.observe(RelicModel.ins().postHookUi, this.updateView);
    this.addTouchEvent(grpBox, () => {
      lockUntil(this, LOCK);
      Vopen('RelicHookConfirmView');
    });
    this.addTouchEvent(btnDetail, ({ stageX, stageY }) => {
      Vopen('RuleTipsView', { x: stageX + RULE_BESIDE.x, y: stageY + RULE_BESIDE.y }, 1, RULE);
    });
    TimerMgr.ins().doTimer(PERIOD, 0, this.tick, this);
  }

  protected override leftStage(): void {
    // The timer is bound to this view and `addEvents` starts it, so it has to end when the view
    // leaves the stage, or it would go on writing to the label.
    super.leftStage();
    TimerMgr.ins().removeAll(this);
  }

  updateView(): void {
    const { isBoxOpen, uiInfo } = RelicModel.ins(), { imgIcon, lblhad, lblSpeed, grpFill, grpWave } = this.ui;
    this.visible = isBoxOpen;
    if (!isBoxOpen || !uiInfo) return;
    // `BoxRewardCnt` times 60 gives the gain of an hour. A cell without a row gives 0, and so an
    // empty box.
    const { get_cnt = 0, box_time = 0, in_degree } = uiInfo, rate = 60 * (RelicHelp.getAreaCnf(in_degree)?.BoxRewardCnt ?? 0);
    // `MaxBoxTime` is in hours. With `BoxRewardCnt` 2 and `MaxBoxTime` 8 the rate is 120 and the
    // cap 960, so 240 gained gives a fill of 0.25. A cap of 0 gives 0 and avoids the division, and
    // an amount above the cap stays at 1.
    const cap = Math.floor(rate * RelicHelp.baseCnf.MaxBoxTime), fill = cap ? Math.min(get_cnt / cap, 1) : 0;
    imgIcon.source = PathUtil.getVirtualPath('jetpower');
    lblhad.runs = TextFlow(StringUtils.format(Lang.RELIC_ICON, get_cnt, cap));
    lblSpeed.text = StringUtils.format(Lang.EVER_HOUR, Math.floor(rate));
    grpFill.height = HIGH * fill;
    // The floor of the water lies at y 160 (176 less 16). The wave climbs a little faster than the
    // water: at a full box the water ends at 65 and the wave sits at 60.
    grpWave.y = 160 - 100 * fill;
    grpWave.visible = fill > 0;
    this.seconds = box_time;
    this.showTime();
    this.makeEffects();
  }

  private makeEffects() {
    // `updateView` runs many times; without this flag each run would lay two more skeletons over
    // the old ones.
    if (this.hasEffects) return;
    this.hasEffects = true;
    createDB({ dbName: 'chuxuchi2' }, 0, 0, this.ui.grpBubbles);
    createDB({ dbName: 'chuxuchi1' }, 0, 0, this.ui.grpWave);
  }

  private tick(ms = PERIOD) {
    // The clock stands still while the box is hidden, and once it has reached the longest time the
    // box can fill.
    if (!this.visible || this.seconds >= HOUR * RelicHelp.baseCnf.MaxBoxTime) return;
    this.seconds += Math.round(ms / 1000);
    this.showTime();
  }

  private showTime() {
    this.ui.lblTime.text = DateUtils.getFormatBySecond(this.seconds, Span.CLOCK);
  }
}
