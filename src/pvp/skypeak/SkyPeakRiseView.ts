/*
 * Shows one part of the field at a time, chosen by a tab and fetched from the server. Each answer
 * replaces riseAry in the model, and showGroups then builds the rows from it. The day is only
 * learned from an answer, so the pane first asks for part 0 and, if the day belongs to another
 * part, turns to that one. Requests are repeated for the selected tab at the turns of the day.
 */
import type { skypeak } from '../../../build/types/messages';
import { FightCtrl } from '../../battle/flow/FightCtrl';
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { EuiUtils } from '../../framework/util/EuiUtils';
import { BaseTabPane } from '../../framework/view/BaseTabPane';
import { GameSceneModel } from '../../role/GameSceneModel';
import { across, full, onInk } from '../../ui/kit/look';
import { atTurns } from './atTurns';
import { SkyPeakCtrl } from './SkyPeakCtrl';
import { SkyPeakHelper } from './SkyPeakHelper';
import { SkyPeakModel } from './SkyPeakModel';
import type { RiseGroup } from './SkyPeakRiseItem';

const LAST_EIGHT = 2;

const skin = {
  self: { is: 'Self', ...full },
  tabs: { is: 'InkTabs', midX: 0, top: 16 },
  paper: {
    is: 'Ink', left: 16, right: 16, top: 92, bottom: 12, parts: {
      scroll: {
        is: 'ListBox', ...across, left: 14, right: 14, top: 14, bottom: 14, parts: {
          list: { is: 'List', rowClass: 'SkyPeakRiseItem', column: { gap: 20 } },
        },
      },
      labEmpty: { is: 'Label', ...onInk.body, midX: 0, midY: -40, visible: false },
    },
  },
} satisfies Parts;

/** The whole field: who meets whom, and who gets how far. It begins with the part that the day belongs to, at the player's group. */
export class SkyPeakRiseView extends BaseTabPane<typeof skin> {
  static override skin: object = skin;

  /**
   * True until the next answer has told the day; afterwards the player's own choice of tab is
   * respected.
   */
  private isFirst = true;

  override onAdded(): void {
    const { tabs } = this.ui, model = SkyPeakModel.ins();
    tabs.items = Lang.SKYPEAK_RISE_TAB.join('|');
    this.addEUIEvent(tabs, 'selected', ({ data }) => SkyPeakCtrl.ins().sendGetRise(data));
    this.observe(model.postUpdateRise, this.showGroups);
    this.refreshOn(this.turnToToday, ...GameSceneModel.ins().newDay);
    // The selected tab is read when the timer fires, not when it is set.
    atTurns(this, () => SkyPeakCtrl.ins().sendGetRise(tabs.selectedIndex));
  }

  /**
   * Part 0 is only a start, since its answer names the day. On day 5 that answer leads to part 2,
   * and the groups of part 0 are never drawn.
   */
  private turnToToday() {
    this.isFirst = true;
    this.turn(0);
  }

  private turn(type: number) {
    this.ui.tabs.selectedIndex = type;
    SkyPeakCtrl.ins().sendGetRise(type);
  }

  private showGroups({ type, day }: skypeak.S2c_peak_rise) {
    // getMeGrpIndex also sets isHaveMe, which the scrolling at the end relies on, so it has to run
    // for each answer.
    const { tabs, scroll, list, labEmpty } = this.ui, { riseAry } = SkyPeakModel.ins(), at = SkyPeakHelper.getMeGrpIndex();
    const today = SkyPeakHelper.getRiseFightType(day || 1), isFirst = this.isFirst && type !== today;
    // Cleared before turning on, or the next answer could send the pane round again.
    this.isFirst = false;
    if (isFirst) return this.turn(today);
    // An answer for a tab that has been left in the meantime is dropped.
    if (type !== tabs.selectedIndex) return;
    labEmpty.text = Lang.SKYPEAK_WAIT_BRACKET;
    labEmpty.visible = !riseAry.length;
    list.rows.replaceAll(type === LAST_EIGHT ? finals(riseAry) : riseAry.map(({ first = [], second = [] }, i): RiseGroup => {
      // A second round is only passed on if it has pairs, so the bracket gets no empty column.
      return { no: i + 1, rounds: second.length ? [first, second] : [first], watch };
    }));
    scroll.settle();
    // Without the player in the field the index is 0 as well, so isHaveMe decides. The last part
    // has no rows by group and starts at the top.
    EuiUtils.scrollToIndex(scroll, list, SkyPeakHelper.isHaveMe && type !== LAST_EIGHT ? at : 0);
  }
}

const watch = (pair: skypeak.Pair) => FightCtrl.ins().startSkyPeakFight({ fids: pair.fids ?? [] });

/** The final stands behind the semi-finals, the match for the third place alone. */
function finals([eight, last]: readonly skypeak.Group[]): RiseGroup[] {
  // Both groups are needed: the first holds the matches of the last eight and the semi-finals, the
  // second the match for the third place and the final.
  if (!eight || !last) return [];
  const rounds = [eight.first, eight.second, last.second].map((round = []) => round);
  return [{ rounds, watch }, { title: Lang.SKYPEAK_THIRD, rounds: [last.first ?? []], watch }];
}
