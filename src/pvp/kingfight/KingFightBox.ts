/*
 * A row or card bound to one guard record: assigning `data` redraws every part from it, and a tap
 * acts on the record held at that moment. The number in `defeat` drives the look and the button
 * alike, from a guard still to be beaten, through a reward to be fetched, to an empty box. The
 * button then either claims the reward through the controller or, after the model's check, opens a
 * fight in the box room. A second button opens the list of winners for the same seat.
 */
import type { kingsfightbase } from '../../../build/types/messages';
import type { Parts } from '../../engine';
import { FightCtrl } from '../../battle/flow/FightCtrl';
import { FightType } from '../../battle/sim/fightTypes';
import { Lang } from '../../framework/config/Lang';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { BaseView } from '../../framework/view/BaseView';
import { Vopen } from '../../framework/view/ViewMgr';
import { PropType } from '../../records/PropType';
import { full, onInk } from '../../ui/kit/look';
import { KingFightCtrl } from './KingFightCtrl';
import { KingFightHelp } from './KingFightHelp';
import { KingFightModel } from './KingFightModel';

/**
 * The values of `defeat`; a record without that field counts as GUARDED.
 */
const State = { GUARDED: 0, READY: 1, EMPTY: 2 } as const;

const skin = {
  self: { is: 'Self', width: 216, height: 272 },
  imgBack: { is: 'Ink', ...full, alpha: 0.86 },
  imgChest: { is: 'Picture', midX: 0, top: 10, width: 88, height: 82, source: 'kit/chest' },
  btnWho: { is: 'Picture', right: 6, top: 6, width: 46, height: 46, source: 'icon/funcicons/friends.png', touchable: true },
  list: { is: 'List', rowClass: 'BasePropItem', midX: 0, top: 94, scale: 0.7, row: { gap: 10 } },
  labPower: { is: 'Label', ...onInk.note, midX: 0, top: 170 },
  btnGo: { is: 'GoldButton', midX: 0, bottom: 12, width: 168, height: 56 },
  imgTaken: { is: 'Badge', colour: 'green', midX: 0, bottom: 26, text: '已领取' },
} satisfies Parts;

/** A box and its guard: who beats him may empty it. */
export class KingFightBox extends BaseView<typeof skin> {
  static override skin: object = skin;
  private player: kingsfightbase.Player | null = null;

  protected override addEvents(): void {
    this.addTouchEvent(this.ui.btnGo, () => this.go());
    this.addTouchEvent(this.ui.btnWho, () => Vopen('KingFightBoxView', this.player?.seat ?? 1));
  }

  get data(): kingsfightbase.Player | null {
    return this.player;
  }
  /**
   * With null the defaults still fill the widgets as for seat 1, but the box is hidden.
   */
  set data(player: kingsfightbase.Player | null) {
    const { imgChest, list, labPower, btnGo, imgTaken } = this.ui, { seat = 1, defeat = 0, score = 0 } = player ?? {};
    this.player = player;
    this.visible = !!player;
    const isEmpty = defeat === State.EMPTY, isReady = defeat === State.READY;
    imgChest.source = isEmpty ? 'kit/chest-open' : 'kit/chest';
    // Seats count from 1 and BoxNos from 0, so seat 3 reads BoxNos[2]. A missing room or entry
    // gives reward 0.
    list.rows.replaceAll(PropType.getRewardList(KingFightHelp.getRRoomCnf(KingFightHelp.RoomIdBox)?.BoxNos?.[seat - 1] ?? 0));
    list.greyed = isEmpty;
    labPower.text = defeat ? '' : Lang.SCORE + CommonUtils.transNum(Number(score));
    btnGo.visible = !isEmpty;
    btnGo.label = isReady ? Lang.PICK : Lang.KF_BOXSEAT_1;
    btnGo.red = isReady;
    imgTaken.visible = isEmpty;
  }

  private go() {
    const { seat = 1, defeat } = this.player ?? {}, { RoomIdBox } = KingFightHelp;
    // The return keeps a claim from also starting a fight. EMPTY never gets here by a tap, since
    // the setter hides the button.
    if (defeat === State.READY) return KingFightCtrl.ins().sendGetBoxReward(seat);
    KingFightModel.ins().seatFightCheck(() => FightCtrl.ins().openFight(FightType.KING_FIGHT, false, RoomIdBox, seat), false, RoomIdBox);
  }
}
