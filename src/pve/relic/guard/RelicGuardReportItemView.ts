/*
 * Shows one attempt on a guardian's place: who fought, when, and how it ended. `dataChanged` fills
 * the row from a trial record, and the data button asks FightCtrl for the recorded fight by its
 * `fid`.
 */
import type { jet_throne } from '../../../../build/types/messages';
import { FightCtrl } from '../../../battle/flow/FightCtrl';
import { WON } from '../../../battle/sim/fightTypes';
import { Lang } from '../../../framework/config/Lang';
import { DateUtils } from '../../../framework/util/DateUtils';
import { BaseItemRender } from '../../../framework/view/BaseItemRender';
import { ItemRendererEffect } from '../../../ui/item/ItemRendererEffect';
import { colours } from '../../../ui/kit/look';
import { RelicGuardReportItemSkin } from './RelicGuardInfoSkin';

/**
 * `text` is a key of `Lang`, not the words themselves; they are looked up when a row is filled.
 */
const won = { text: 'TRAIN_SUC', colour: colours.paper.good } as const;
const lost = { text: 'TRAIN_FAIL', colour: colours.paper.bad } as const;
const DATE = 41;
const CLOCK = 9;
/** A year is written with its last two digits. */
const CENTURY = 2;

/** Somebody has tried to take a guardian's place. */
export class RelicGuardReportItemView extends BaseItemRender<jet_throne.TrialRecord, typeof RelicGuardReportItemSkin> {
  static override skin: object = RelicGuardReportItemSkin;

  protected override addEvents(): void {
    // A record without a `fid` has no fight to ask for, and the tap does nothing.
    this.addTouchEvent(this.ui.btnData, () => this.data.fid && FightCtrl.ins().requestFightRecord(this.data.fid));
  }

  protected override dataChanged(): void {
    const { data, ui: { lineup, lblTime, lblState } } = this, { time, battle_state, servername, server_id } = data;
    // Whatever is not `WON` is shown as lost.
    const { text, colour } = battle_state === WON ? won : lost, stampOf = DateUtils.getFormatByTimeStamp;
    // The server's id stands in when its name is empty or absent.
    lineup.show(data, servername || server_id);
    lblTime.text = `${stampOf(time, DATE).slice(CENTURY)} ${stampOf(time, CLOCK)}`;
    Object.assign(lblState, { text: Lang[text], colour });
    ItemRendererEffect.pullDownAuto(this);
  }
}
