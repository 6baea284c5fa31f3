/*
 * Turns the seconds of a running battle into what the player sees: the letter, the box and first
 * prize that go with it, and the time left before it drops. Seconds come in through onTime, which
 * looks up the current and the next row with fateRating. The countdown is rewritten for each new
 * value, while the pictures and the prize change only with the letter.
 */
import type { FateTempleRating } from '../../../../build/types/tables';
import type { Parts } from '../../../engine';
import { Widget } from '../../../engine';
import { Conf } from '../../../framework/config/Conf';
import { Lang } from '../../../framework/config/Lang';
import { StringUtils } from '../../../framework/util/StringUtils';
import { TextFlow } from '../../../framework/util/TextFlowMaker';
import { PropItemInfo } from '../../../records/PropItemInfo';
import { full, onPicture } from '../../../ui/kit/look';
import { fateRating } from '../fateRating';

const skin = {
  self: { is: 'Self', width: 460, height: 96 },
  imgBack: { is: 'Picture', ...full, source: 'kit/tip' },
  labState: { is: 'Label', ...onPicture.note, left: 22, top: 14 },
  imgLevel: { is: 'Picture', left: 96, top: 8, height: 44 },
  labNext: { is: 'Label', ...onPicture.note, left: 22, bottom: 12 },
  item: { is: 'BasePropItem', right: 12, midY: 0, scale: 0.6 },
  imgBox: { is: 'Picture', right: 82, midY: 0, width: 70, height: 70, touchable: false },
} satisfies Parts;

/** How well the battle of the fate temple goes: its rating falls with time, and with it what it brings. */
export class FateTempleUICom extends Widget<typeof skin> {
  static override skin: object = skin;
  /** The letter that is shown. */
  grade = '';
  /**
   * Below any real time, so that the first call with 0 seconds is not taken for a repeat.
   */
  private seconds = -1;

  constructor(private readonly temple: number, private readonly level: number) {
    super();
    this.ui.labState.text = Lang.FATETEMPLE_FIGHT_SORCE1;
  }

  /** So many seconds have passed. */
  onTime(seconds: number): void {
    if (seconds === this.seconds) return;
    this.seconds = seconds;
    const { labNext } = this.ui, { current, next, isLowest } = fateRating(seconds);
    if (!isLowest) {
      // A row still holds at its own limit. With limits of 30 and 60, second 30 shows 0 left, and
      // second 31 moves to the next row with 29 left.
      const left = current.Seconds - seconds;
      labNext.runs = TextFlow(StringUtils.format(Lang.FATETEMPLE_FIGHT_SORCE3, left, gradeName(next.Rating)));
    }
    // Below this line things run once per letter, so the closing text of the lowest rating is also
    // written once.
    if (current.Rating === this.grade) return;
    this.showGrade(current.Rating);
    if (isLowest) labNext.text = Lang.FATETEMPLE_FIGHT_MIN_LEVEL;
  }

  private showGrade(grade: FateTempleRating['Rating']) {
    const { imgLevel, imgBox, item } = this.ui;
    this.grade = grade;
    imgLevel.source = `img_sstz_level_${grade}_png`;
    imgBox.source = `img_sstz_box_${grade}_png`;
    const items = Conf.FateTempleBattleCnf[this.temple]?.[this.level]?.[grade] ?? [], [first] = items;
    item.visible = !!first;
    // Only the first kind of prize is shown, counted by how often it is listed: [7, 7, 9] gives
    // item 7 twice. An empty list hides the item.
    if (first) item.data = PropItemInfo.createCfgItem(first, items.filter((no) => no === first).length)!;
  }
}

const gradeName = (grade: string): string => Lang[`COM_LEVEL_${grade}` as 'COM_LEVEL_S'] ?? grade;
