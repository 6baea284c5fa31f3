import type { cpfleaguechampion } from '../../../build/types/messages';
import type { Parts } from '../../engine';
import { BaseView } from '../../framework/view/BaseView';
import { RoleModel } from '../../role/RoleModel';
import { fitWords } from '../../ui/kit/fitWords';
import { colours, onInk } from '../../ui/kit/look';
import { PeakHelper } from './PeakHelper';

type Player = cpfleaguechampion.MatchPlayer;

/** The player finds himself by this colour. */
export const OWN_NAME = 0xff7a40;
const NAME = 22;

const skin = {
  self: { is: 'Self', width: 210, height: 126 },
  comHead: { is: 'BaseHeadView', midX: 0, top: 0 },
  imgEmpty: { is: 'Picture', midX: 0, top: 0, width: 88, height: 88 },
  flagWon: { is: 'Badge', midX: 42, top: 0, height: 30, text: '胜', colour: 'gold' },
  labName: { is: 'Label', ...onInk.body, size: NAME, midX: 0, top: 95 },
} satisfies Parts;

interface Look {
  /** Not before it is known who comes may he be seen: until then this stands in his place. */
  readonly awaited?: string | undefined;
  readonly hasWon?: boolean;
  /** Does a tap on his head tell more of him? */
  readonly touchable?: boolean;
}

/** One of two who meet in the championship; nobody where the other goes on without a fight. */
export class PeakSide extends BaseView<typeof skin> {
  static override skin: object = skin;
  /** Who is to be seen. */
  player: Player | undefined;

  show(player: Player | undefined, { awaited, hasWon = false, touchable = false }: Look): void {
    const { comHead, imgEmpty, flagWon, labName } = this.ui, shown = (this.player = awaited === undefined ? player : undefined);
    imgEmpty.source = awaited === undefined ? 'peak12_png' : 'peak52_png';
    imgEmpty.visible = !shown;
    comHead.visible = labName.visible = !!shown || awaited !== undefined;
    flagWon.visible = !!shown && hasWon;
    if (shown) PeakHelper.setRole(comHead, labName, null, shown, null, true, touchable);
    else comHead.setDefaultAll();
    if (!shown) labName.text = awaited ?? '';
    labName.colour = shown && RoleModel.checkSelfUid(shown.uid) ? OWN_NAME : colours.ink.word;
    fitWords(labName, NAME, this.width, 30);
  }
}
