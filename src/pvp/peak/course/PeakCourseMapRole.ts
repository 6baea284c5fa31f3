import type { cpfleaguechampion } from '../../../../build/types/messages';
import type { Parts } from '../../../engine';
import { colours, full, onInk } from '../../../ui/kit/look';
import { fitWords } from '../../../ui/kit/fitWords';
import { PeakItemBase } from '../PeakItemBase';

const WINNER = 0xffd777;
const NAME = 20;

const skin = {
  self: { is: 'Self', width: 196, height: 58 },
  imgLight: { is: 'Picture', ...full, source: 'kit/tab-ink-off', visible: false, in: { best: { visible: true } } },
  labName: {
    is: 'Label', ...onInk.body, size: NAME, lineGap: 2, left: 10, midY: 0, in: { best: { left: NaN, midX: 0, alignX: 'middle', colour: WINNER } },
  },
  labPoint: { is: 'Label', ...onInk.body, size: 24, bold: true, right: 10, midY: 0 },
} satisfies Parts<'best'>;

/** The server of a player over his name. */
export const mapNameOf = ({ srvname, name }: cpfleaguechampion.MatchPlayer): string => `[${srvname}]\n${name}`;

/** A side of a match on a map; in the state "best" the one who has come out of it. */
export class PeakCourseMapRole extends PeakItemBase<unknown, typeof skin> {
  static override skin: object = skin;

  showName(name: string, points = -1): void {
    const { labName, labPoint } = this.ui;
    labName.text = name;
    labPoint.text = points >= 0 ? `${points}` : '';
    fitWords(labName, NAME, this.width - (points >= 0 ? 48 : 20), 54);
  }

  /** Behind the one who has won. */
  showLight(isShown: boolean): void {
    this.ui.imgLight.visible = isShown;
  }

  setDefCol(): void {
    this.paint(colours.ink.word);
  }

  setWinCol(): void {
    this.paint(WINNER);
  }

  private paint(colour: number) {
    this.ui.labName.colour = this.ui.labPoint.colour = colour;
  }
}
