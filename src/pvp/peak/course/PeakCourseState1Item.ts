/*
 * Shows one round of the auditions: its date, its name, how far it has come, and a button for its
 * players. PeakHelper.getAuditionData supplies the data, and both course views use this row.
 * Setting new data redraws it, while the button reads the sheet only when tapped, so one listener
 * serves whatever round the row holds.
 */
import type { Parts } from '../../../engine';
import { Lang } from '../../../framework/config/Lang';
import { TextFlow } from '../../../framework/util/TextFlowMaker';
import { Vopen } from '../../../framework/view/ViewMgr';
import { colours, onInk } from '../../../ui/kit/look';
import type { PeakAudition } from '../PeakHelper';
import { PeakItemBase } from '../PeakItemBase';
import { Played } from '../slots';
import { PeakCoursePlayerView } from './PeakCoursePlayerView';

const GREEN = 0x25d84b;
const RED = 0xf63434;

const word = { is: 'Label', ...onInk.body, midY: 0, alignX: 'middle' } as const;

/**
 * The middles of the three labels, 95, 280 and 443, are those of the first three heads in
 * auditionHead; a column moved here has to be moved there too.
 */
const skin = {
  self: { is: 'Self', percentWidth: 100, height: 92 },
  imgBottom: { is: 'Picture', left: 0, right: 0, top: 0, bottom: 0 },
  labDate: { ...word, left: 14, width: 162, lineGap: 4 },
  labRound: { ...word, left: 190, width: 180 },
  labState: { ...word, ...onInk.strong, left: 380, width: 126 },
  btnList: { is: 'InkButton', right: 14, midY: 0, width: 130, height: 60, label: '名单' },
} satisfies Parts;

/** A round of the auditions in the timetable. */
export class PeakCourseState1Item extends PeakItemBase<PeakAudition, typeof skin> {
  static override skin: object = skin;

  protected override addEvents(): void {
    this.addTouchEvent(this.ui.btnList, () => Vopen(PeakCoursePlayerView, this.data.sheet));
  }

  protected override dataChanged(): void {
    const { imgBottom, labDate, labRound, labState } = this.ui, { date, round, state } = this.data, isRunning = state === Played.RUNS;
    const words = [Lang.PLATFORM_PEAK19, Lang.PLATFORM_PEAK20, Lang.PLATFORM_PEAK21];
    imgBottom.source = isRunning ? 'peak72_png' : 'peak71_png';
    labDate.runs = TextFlow(date);
    labRound.runs = TextFlow(round);
    labRound.colour = isRunning ? colours.ink.gold : colours.ink.word;
    // States count from 1, so state 2 takes the second word and GREEN. A state outside the three
    // leaves the word empty and the colour plain.
    labState.text = words[state - 1] ?? '';
    labState.colour = [colours.ink.word, GREEN, RED][state - 1] ?? colours.ink.word;
  }
}
