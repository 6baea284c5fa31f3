/*
 * Shows one stronghold as a picture with its name, score, badge and a glow when chosen. It keeps
 * no state: its owner calls show with the server's record again after each change, and whatever
 * can differ between two calls is set anew.
 */
import type { legionwar } from '../../../build/types/messages';
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { SoundId } from '../../framework/sound/SoundId';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { BaseView } from '../../framework/view/BaseView';
import { onPicture } from '../../ui/kit/look';
import { LegionWarChallengeState } from './LegionWarConst';

/**
 * The glow and the badge start invisible, so neither appears before the first show.
 */
const skin = {
  self: { is: 'Self', width: 210, height: 226 },
  imgChosen: { is: 'Picture', midX: 0, bottom: 10, width: 260, height: 240, source: 'kit/glow', visible: false },
  imgFort: { is: 'Picture', midX: 0, bottom: 52, width: 190, height: 171, source: 'fort_hall_png' },
  labName: { is: 'Label', ...onPicture.strong, midX: 0, bottom: 28 },
  labScore: { is: 'Label', ...onPicture.note, midX: 0, bottom: 0 },
  badge: { is: 'Badge', right: 8, top: 40, visible: false },
} satisfies Parts;

/** A stronghold of the own legion on the map. */
export class LegionWarPoint extends BaseView<typeof skin> {
  static override skin: object = skin;

  constructor() {
    super();
    this.tapSound = SoundId.TAP;
  }

  show({ point_no, battle_state, score }: legionwar.Point, isChosen: boolean): void {
    const { labName, labScore, badge, imgChosen } = this.ui, isFought = battle_state === LegionWarChallengeState.Challenged;
    // The server counts strongholds from 1 and the list of names from 0.
    labName.text = Lang.LEGION_WAR_POINTS[point_no - 1]!;
    // A score of 0 is treated like a missing one: both read as nobody there.
    labScore.text = score ? CommonUtils.transFightNum(score) : Lang.LEGION_WAR_NOBODY;
    badge.visible = isFought;
    badge.text = Lang.LEGION_WAR_HELD;
    imgChosen.visible = isChosen;
  }
}
