/*
 * Shows a bar with one label for each limit that is set, and restyles a label once its goal is
 * reached. The wording is shared with the result's lines, so both name a goal alike.
 */
import { Label, type Parts, Widget } from '../../../engine';
import { Lang } from '../../../framework/config/Lang';
import { CommonUtils } from '../../../framework/util/CommonUtils';
import { StringUtils } from '../../../framework/util/StringUtils';
import { full, onPicture } from '../../../ui/kit/look';
import type { BreakLimit, Enough } from '../../../battle/sim/breakLimit';

const skin = {
  self: { is: 'Self', midX: 0, height: 44 },
  imgBack: { is: 'Picture', ...full, source: 'kit/tip' },
  gpRules: { is: 'Group', midX: 0, midY: 0, row: { gap: 26, pad: { left: 22, right: 22 } } },
} satisfies Parts;

/**
 * Also the order in which the labels are added to the row.
 */
const GOALS: readonly Enough[] = ['lifeTime', 'hurt', 'heal'];

/** What must be done for that one. */
export function goalWords(goal: Enough, limit: BreakLimit): string {
  // Time goes into the text as it is, while hurt and heal pass through transNum first.
  const value = limit[goal] ?? 0;
  if (goal === 'lifeTime') return StringUtils.format(Lang.STATION_GOAL_TIME, value);
  return StringUtils.format(goal === 'hurt' ? Lang.STATION_GOAL_HURT : Lang.STATION_GOAL_HEAL, CommonUtils.transNum(value));
}

/** What is enough to break a station. */
export class StationFightRuleCom extends Widget<typeof skin> {
  static override skin: object = skin;
  private readonly words = new Map<Enough, Label>();

  constructor(limit: BreakLimit) {
    super();
    for (const goal of GOALS) {
      const value = limit[goal];
      // A limit that is missing or 0 is no way to win and gets no label.
      if (!value) continue;
      const words = goalWords(goal, limit);
      this.words.set(goal, this.ui.gpRules.add(Object.assign(new Label(), onPicture.note, { text: words })));
    }
    // Without labels only an empty background would be left.
    this.visible = this.words.size > 0;
  }

  /** That one is reached. */
  reach(goal: Enough): void {
    // For a goal without a label the style lands on a throwaway object, and nothing changes.
    Object.assign(this.words.get(goal) ?? {}, onPicture.good);
  }
}
