import { Group, Label, Picture } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { ASSIST } from '../../records/places';
import { onPicture } from '../kit/look';

/** What can carry the mark of an assist. */
interface Marked extends Group {
  assistICon: Group | null;
}

/** Knows the assists of line-ups. */
export class AssistFightHelp {
  /** 1 for the assist, 0 for those who fight. */
  static getTypeByPos(pos: number): number {
    return pos === ASSIST ? 1 : 0;
  }

  /** Has a fight type a place for one? */
  static canAssist(fightType: number): boolean {
    return !!Conf.HeroArrayName[fightType]?.Assist;
  }

  /** Marks the head of an assist; 0 takes the mark away. */
  static setAssitIcon(head: Marked, type = 0): void {
    if (type) head.assistICon ??= head.add(newMark());
    if (head.assistICon) head.assistICon.visible = !!type;
  }
}

function newMark(): Group {
  const mark = Object.assign(new Group(), { left: -6, midY: 22, width: 30, height: 30 });
  mark.add(Object.assign(new Picture('kit/round-green'), { width: 30, height: 30 }));
  mark.add(Object.assign(new Label('助'), onPicture.note, { size: 20, bold: true, midX: 0, midY: -1 }));
  return mark;
}
