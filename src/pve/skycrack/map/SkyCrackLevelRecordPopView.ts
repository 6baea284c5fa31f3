/*
 * Shows who has won one battle: opening sends the battle's place to the server, and each
 * postLevelBattleRecords event hands its player list to the showRecords method it inherits.
 */
import type { sky_crack } from '../../../../build/types/messages';
import { PassRecordsWin } from '../../../battle/passed/PassRecordsWin';
import { SkyCrackCtrl, type SkyCrackPlace } from '../SkyCrackCtrl';
import { SkyCrackModel } from '../SkyCrackModel';

/** How others have won a battle of the sky crack. */
export class SkyCrackLevelRecordPopView extends PassRecordsWin {
  override initUI(): void {
    super.initUI();
    const { postLevelBattleRecords } = SkyCrackModel.ins();
    this.observe(postLevelBattleRecords, ({ playerList }: { playerList: readonly sky_crack.PassRecord[] }) => this.showRecords(playerList));
  }

  /**
   * The place parts are passed on in their given order.
   */
  override open(...place: SkyCrackPlace): void {
    super.open();
    SkyCrackCtrl.ins().sendBattleRecord(...place);
  }
}
