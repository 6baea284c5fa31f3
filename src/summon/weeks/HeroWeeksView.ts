/*
 * Shows the hero of the weeks with a countdown and the list of draw goals. Opening the pane asks
 * the server through HeroWeeksCtrl; the answer lands in HeroWeeksModel.postInfo, which triggers
 * show again. Claims travel the same circle, so the pane keeps no state of its own.
 */
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { showTimeLeft } from '../../framework/util/showTimeLeft';
import { StringUtils } from '../../framework/util/StringUtils';
import { Span } from '../../framework/util/timeStyles';
import { BaseTabPane } from '../../framework/view/BaseTabPane';
import { drawTime } from '../../ui/draw/drawSkin';
import { full, onPicture } from '../../ui/kit/look';
import { HeroWeeksCtrl } from './HeroWeeksCtrl';
import { HeroWeeksModel } from './HeroWeeksModel';

const skin = {
  self: { is: 'Self', ...full },
  figure: { is: 'HeartFigure', midX: 0, top: -10, scale: 0.84 },
  grpTime: drawTime,
  labName: { is: 'Label', ...onPicture.title, left: 24, top: 80, text: '英雄集结' },
  grpGoals: {
    is: 'Paper', left: 14, right: 14, top: 540, bottom: 12, parts: {
      scroll: { is: 'ListBox', left: 16, right: 16, top: 16, bottom: 16, parts: {
        list: { is: 'List', rowClass: 'HeroWeeksItem', column: { gap: 10 } },
      } },
    },
  },
} satisfies Parts;

/** A hero, how long his weeks last, and what draws in the tavern bring meanwhile. */
export class HeroWeeksView extends BaseTabPane<typeof skin> {
  static override skin: object = skin;

  override onAdded(): void {
    // Subscribing comes before the request, so that the answer finds a listener.
    this.refreshOn(this.show, HeroWeeksModel.ins().postInfo);
    HeroWeeksCtrl.ins().sendUI();
  }

  override show(): void {
    super.show();
    const { info } = HeroWeeksModel.ins(), { figure, labCountDown, list } = this.ui;
    // Until the first answer has come there is nothing to draw.
    if (!info) return;
    const { hero_no, end_time, task = [] } = info, ctrl = HeroWeeksCtrl.ins();
    figure.show(hero_no, StringUtils.format(Lang.LIMIT_CARD_DRAWN, task[0]?.now_chouka_num ?? 0));
    // When the time runs out the pane asks again, and the answer redraws it.
    showTimeLeft(labCountDown, end_time, { style: Span.TWO_UNITS, done: () => ctrl.sendUI() });
    // Higher get_state comes first, and equal states go by gird_no: state 1 stands before state 0,
    // and of two goals in state 0, number 2 stands before number 5. toSorted leaves the array in
    // the model as it came.
    list.rows.replaceAll(task.toSorted((a, b) => b.get_state - a.get_state || a.gird_no - b.gird_no)
      .map((goal) => ({ ...goal, take: () => ctrl.sendTake(goal.gird_no) })));
  }
}
