import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { BaseView } from '../../framework/view/BaseView';
import { RoleHelper } from '../../role/RoleHelper';
import { fitWords } from '../kit/fitWords';
import { onPicture } from '../kit/look';
import { CmnRankHelper, type RankSource } from './CmnRankHelper';

const WIDTH = 212;
const HEIGHT = 450;
const NAME = 24;
/** Where one stands, by his place. */
const FEET = [230, 264, 288] as const;
/** The middle of the laurel on a step, above the lower edge. */
const NUMBER = [108, 94, 84] as const;

const skin = {
  self: { is: 'Self', width: WIDTH, height: HEIGHT, childrenTouchable: false },
  imgStep: { is: 'Picture', bottom: 66 },
  labPlace: { is: 'Label', ...onPicture.title, size: 38, letterGap: 0, midX: 0 },
  figure: { is: 'HeroFigure', x: WIDTH / 2 },
  labName: { is: 'Label', ...onPicture.strong, midX: 0, bottom: 34 },
  labNote: { is: 'Label', ...onPicture.note, midX: 0, bottom: 4 },
} satisfies Parts;

/** One of the first three, on his step. */
export class PodiumPlace extends BaseView<typeof skin> {
  static override skin: object = skin;

  /** Whoever has no figure of his own stands there as the hero of his picture. `note` says more than his power. */
  show(place: number, player?: RankSource | null, note?: string): void {
    const { imgStep, labPlace, figure, labName, labNote } = this.ui;
    const { name, serName, serId, head, advImage, fight } = CmnRankHelper.getPlayer(player ?? {});
    imgStep.source = `kit/podium-${place}`;
    labPlace.text = `${place}`;
    labPlace.bottom = NUMBER[place - 1]!;
    figure.y = FEET[place - 1]!;
    figure.show(player ? `${advImage || head}` : '');
    labName.text = player ? RoleHelper.serAndName(serName || serId || undefined, name) : Lang.RANK_VACANT;
    fitWords(labName, NAME, WIDTH);
    labNote.text = player ? (note ?? Lang.SCORE + CommonUtils.transNum(fight)) : '';
  }
}
