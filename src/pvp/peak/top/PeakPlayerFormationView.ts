/*
 * Shows a player's head, score, words and teams. A caller who has the whole player passes it and
 * sees it at once; one who has only the number makes the window ask, and it fills when the answer
 * for that number arrives, or closes when the request is refused. Both ways end in refView.
 */
import type { cpfleaguechampion } from '../../../../build/types/messages';
import type { Parts } from '../../../engine';
import { Conf } from '../../../framework/config/Conf';
import { Lang } from '../../../framework/config/Lang';
import { onSetback } from '../../../framework/net/setback';
import { viewHooks } from '../../../framework/view/viewHooks';
import { across, onPaper } from '../../../ui/kit/look';
import { PeakHelper } from '../PeakHelper';
import { PeakWinBase } from '../PeakWinBase';

type Player = cpfleaguechampion.MatchPlayer;

/**
 * The request whose refusal closes the window; setbacks of other requests leave it open.
 */
const PLAYER = 2732;

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 1000, title: '选手阵容', parts: {
      grpPlayer: {
        is: 'Inset', ...across, top: 84, height: 128, parts: {
          comHead: { is: 'BaseHeadView', left: 16, midY: 0 },
          lblName: { is: 'Label', ...onPaper.heading, left: 122, top: 18 },
          lblScore: { is: 'Label', ...onPaper.strong, right: 20, top: 22 },
          lblWords: { is: 'Label', ...onPaper.note, left: 122, right: 20, top: 62, lineGap: 4 },
        },
      },
      scroll: { is: 'ListBox', ...across, top: 226, bottom: 30, parts: {
        list: { is: 'List', rowClass: 'PeakPlayerFormationItem', column: { gap: 12 } },
      } },
    },
  },
} satisfies Parts;

/** Another player's three teams, with what he says to the others. */
export class PeakPlayerFormationView extends PeakWinBase<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  override showStyle = 3;

  /** Whose teams are not known yet is asked for by his number. */
  override open(who: number | Player): void {
    super.open();
    if (typeof who === 'object') this.refView(who);
    else this.ask(who);
  }

  private ask(uid: number) {
    // Answers about other players come through the same notice, so the number is compared before
    // anything is shown.
    this.observe(this.model.postPlayerInfo, (player: Player) => player.uid === uid && this.refView(player));
    // Line-ups can be secret, and the player has heard why.
    onSetback((refused) => refused === PLAYER && this.closeSelf(), this);
    // Sent last, when both the answer and a refusal are already listened for.
    this.ctrl.sendPlayerInfo(uid);
  }

  refView(player: Player): void {
    const { comHead, lblName, lblScore, lblWords } = this.ui, { actmsg, voice } = player;
    PeakHelper.setRole(comHead, lblName, lblScore, player);
    // setRole has just written the bare score into the label, so the word before it can only be
    // added afterwards.
    lblScore.text = Lang.SCORE + lblScore.text;
    // An empty message counts as none and gets the standard words too.
    lblWords.text = actmsg || Lang.PLATFORM_PEAK51;
    this.setListData(player);
    // No voice, or voice 0, stays silent.
    if (voice) viewHooks.playSound(Conf.PlatformWarVoice[voice]?.SoundNo ?? 0);
  }

  setListData({ formation = [] }: Player): void {
    // A player without teams gets an empty list, which also clears what stood there before.
    this.ui.list.rows.replaceAll(formation);
  }
}
