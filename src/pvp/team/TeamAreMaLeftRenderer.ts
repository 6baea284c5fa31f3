import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { RoleHelper } from '../../role/RoleHelper';
import { fitWords } from '../../ui/kit/fitWords';
import { full, onInk } from '../../ui/kit/look';
import type { MatchRow } from './TeamAreMatch';

const NAME = { size: 22, width: 200, height: 30 };

/** So far from the edge where his head is; in the other team that is the right one. */
const from = (edge: number) => ({ left: edge, in: { ene: { left: NaN, right: edge } } });

const skin = {
  self: { is: 'Self', width: 320, height: 112 },
  imgBack: { is: 'Picture', ...full, source: 'kit/row-ink' },
  comHead: { is: 'BaseHeadView', ...from(10), midY: 0 },
  labName: { is: 'Label', ...onInk.strong, size: NAME.size, ...from(108), top: 14 },
  labPoint: { is: 'Label', ...onInk.note, size: 20, ...from(108), top: 46 },
  labPower: { is: 'Label', ...onInk.note, size: 20, ...from(108), top: 74 },
} satisfies Parts<'ene'>;

/** A player of a match, on the own side. */
export class TeamAreMaLeftRenderer extends BaseItemRender<MatchRow, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    const { comHead, labName, labPoint, labPower } = this.ui, { name, int = 0, score, srvname, headInfo, state } = this.data;
    this.state = state === 'ene' ? state : '';
    comHead.setPlayerInfo(headInfo.photo, headInfo.grade, headInfo.headframe);
    labName.text = RoleHelper.serAndName(srvname, name);
    fitWords(labName, NAME.size, NAME.width, NAME.height);
    const power = Lang.SCORE + CommonUtils.transNum(score);
    // Where a whole team has its points, its players have none.
    labPoint.text = int ? `${Lang.MAZE_INTEGRAL} ${int}` : power;
    labPower.text = int ? power : '';
  }
}
