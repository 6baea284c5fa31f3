/*
 * Shows the rounds of the match of the player's guild, or a note if the guild has none. News of
 * the main info or a reconnect leads to a request for the record. Its event carries the rounds and
 * a state, while the two clubs are read from the model, which must hold them by then. The head
 * leads on to the order of the teams.
 */
import type { cclubleague } from '../../../build/types/messages';
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { BaseTabPane } from '../../framework/view/BaseTabPane';
import { Vopen } from '../../framework/view/ViewMgr';
import { GameSceneModel } from '../../role/GameSceneModel';
import { across, full } from '../../ui/kit/look';
import { GuildRelicCtrl } from '../relic/GuildRelicCtrl';
import { GuildRelicModel } from '../relic/GuildRelicModel';
import { isFighting, stageNow } from './riseShown';

/**
 * The state of a match that has ended.
 */
const OVER = 2;

const skin = {
  self: { is: 'Self', ...full },
  head: { is: 'ContestHead' },
  paper: {
    is: 'Paper', left: 16, right: 16, top: 160, bottom: 12, in: { none: { bottom: NaN, height: 440 } }, parts: {
      grpRounds: { is: 'Group', ...across, top: 26, bottom: 26, parts: { match: { is: 'RiseRounds' } } },
      empty: { is: 'EmptyNote' },
    },
  },
} satisfies Parts<'none'>;

/** The match of the player's guild, or the one in which it went out. */
export class RiseGuildPane extends BaseTabPane<typeof skin> {
  static override skin: object = skin;

  override onAdded(): void {
    const model = GuildRelicModel.ins(), { grpRounds, empty } = this.ui;
    // Both stay hidden until an answer tells which of them applies.
    grpRounds.visible = empty.visible = false;
    // Bound with onEv because showMatch needs the arguments of the event. onRemoved takes it off
    // with the same function and owner.
    model.onEv('GET_RECORD_INFO_BACK', this.showMatch, this);
    this.refreshOn(this.ask, ...model.on('GET_MAIN_INFO_BACK'), ...GameSceneModel.ins().on('EVENT_RECONNECT_SUCESS'));
  }

  override onRemoved(): void {
    super.onRemoved();
    GuildRelicModel.ins().offEv('GET_RECORD_INFO_BACK', this.showMatch, this);
  }

  private ask() {
    this.ui.head.show({ ...stageNow(), ways: [{ label: '出战', icon: 'lineup', go: () => Vopen('GuildRelicTeamsView') }] });
    GuildRelicCtrl.ins().requestBattleRecord();
  }

  /** Later stages may fight when this match is long over: the server says so. */
  private showMatch(rounds: readonly cclubleague.Round[], state?: number) {
    const { club_infos } = GuildRelicModel.ins(), { grpRounds, match, empty } = this.ui, isIn = club_infos.length > 0;
    this.state = isIn ? '' : 'none';
    grpRounds.visible = isIn;
    empty.visible = !isIn;
    empty.text = Lang.RISE_NOT_IN;
    // A given state decides: 2 is over, another one is not. With 0 or none the match counts as
    // over when no fighting is going on.
    match.show(club_infos, rounds, state ? state === OVER : !isFighting());
  }
}
