/*
 * Builds the table of seat rewards: three column titles, one row for each room id and a two-line
 * hint. It is filled once when the pane is added; the rows look up their own rewards from the id.
 */
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { BaseTabPane } from '../../framework/view/BaseTabPane';
import { onPaper } from '../../ui/kit/look';
import { KingFightHelp } from './KingFightHelp';

const head = { is: 'Label', ...onPaper.note, top: 4 } as const;

const skin = {
  self: { is: 'Self', percentWidth: 100, percentHeight: 100 },
  labSeat: { ...head, left: 14 },
  labDay: { ...head, left: 150 },
  labSeason: { ...head, left: 338 },
  scroll: {
    is: 'ListBox', left: 0, right: 0, top: 40, bottom: 78, parts: {
      list: { is: 'List', rowClass: 'KingFightRewardItem', column: { gap: 10 } },
    },
  },
  labHint: { is: 'Label', ...onPaper.note, midX: 0, bottom: 6, alignX: 'middle' },
} satisfies Parts;

/** What the seats of all rooms bring. */
export class KingFightRewardPan extends BaseTabPane<typeof skin> {
  static override skin: object = skin;

  override onAdded(): void {
    const { labSeat, labDay, labSeason, list, labHint } = this.ui, { RoomId_King } = KingFightHelp;
    // Titles are matched to labels by position, and a missing one leaves its label empty.
    [labSeat, labDay, labSeason].forEach((label, i) => (label.text = Lang.KF_REWARD_TITLES[i] ?? ''));
    labHint.text = `${Lang.KF_REWARD_DAILY}\n${Lang.KF_REWARD_WEEK}`;
    // Counts down from the king's room to 1: were RoomId_King 3, the rows would be 3, 2, 1.
    this.fillList(list, Array.from({ length: RoomId_King }, (_, i) => RoomId_King - i));
  }
}
