/*
 * Turns the ordinary seat into the king's throne: larger pictures, the king's tag, and its own
 * flag when a fight is opened. Drawing, tapping and checking stay with KingFightSeat.
 */
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { FightCtrl } from '../../battle/flow/FightCtrl';
import { FightType } from '../../battle/sim/fightTypes';
import { onPicture } from '../../ui/kit/look';
import { KingFightSeat, seatSkin } from './KingFightSeat';

const WIDTH = 260;

const skin = {
  ...seatSkin,
  self: { is: 'Self', width: WIDTH, height: 300 },
  imgStep: { is: 'Picture', midX: 0, bottom: 36, width: 250, height: 250, source: 'kf_throne_png' },
  figure: { is: 'HeroFigure', x: WIDTH / 2, y: 214, scale: 0.86 },
  labTag: { is: 'Badge', colour: 'gold', midX: 0, bottom: 58 },
  labName: { is: 'Label', ...onPicture.strong, midX: 0, bottom: 26 },
} satisfies Parts;

/** The king, above all rooms. */
export class KingFightThrone extends KingFightSeat {
  static override skin: object = skin;
  /**
   * Any number but 0 keeps the inherited isTrial false, so the king is not checked as an officer.
   */
  override seat = 1;

  protected override get tag() {
    return Lang.KF_KING;
  }

  protected override openFight(rid: number, seat: number): void {
    // The second argument is true here and false for ordinary seats.
    FightCtrl.ins().openFight(FightType.KING_FIGHT, true, rid, seat);
  }
}
