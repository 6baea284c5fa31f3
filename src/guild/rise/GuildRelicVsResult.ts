/*
 * Announces how a match has ended for the player's guild, from the message that is passed on
 * opening. A stage in that message makes it a match of the knockout, otherwise it is a day of the
 * war, and the words follow from that. Whether it was won decides the marked side, the title, the
 * greying and the sound.
 */
import type { cclubleague } from '../../../build/types/messages';
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { SoundMgr } from '../../framework/sound/SoundMgr';
import { BaseWin } from '../../framework/view/BaseWin';
import { full, onPicture } from '../../ui/kit/look';
import { GuildRelicModel } from '../relic/GuildRelicModel';

const VICTORY = 131;

const skin = {
  backRect: { is: 'Veil' },
  twContainer: {
    is: 'Group', ...full, parts: {
      ground: { is: 'Picture', left: 0, right: 0, midY: 30, height: 470, source: 'kit/band', touchable: false },
      labStage: { is: 'Label', ...onPicture.heading, midX: 0, midY: -130 },
      versus: { is: 'RiseVersus', midX: 0, midY: 0 },
      labWhat: { is: 'Label', ...onPicture.note, midX: 0, midY: 96 },
      labScore: { is: 'Label', ...onPicture.strong, midX: 0, midY: 140 },
      btnOk: { is: 'GoldButton', midX: 0, midY: 214, label: '确 定' },
    },
  },
  comRewardView: { is: 'ComRewardBg', midX: 0, midY: -310 },
} satisfies Parts;

/** How a day of the war has ended for the player's guild, or its match in the knockout. */
export class GuildRelicVsResult extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  override initUI(): void {
    super.initUI();
    this.addTouchEvent(this.ui.btnOk, () => this.closeSelf());
  }

  override open(finish: cclubleague.S2c_match_finish): void {
    super.open();
    const { comRewardView, versus, labStage, labWhat, labScore } = this.ui;
    const { is_suc, own_club, battle_club, own_star, battle_star, change, is_act } = finish, isWon = !!is_suc;
    // A missing or zero is_act leaves the stage undefined. So does an index without a name, and
    // both then get the words of the war.
    const stage = is_act ? Lang.RELIC_RISE_NAME[GuildRelicModel.ins().getStrongIndex(is_act)] : undefined;
    labStage.text = stage ?? Lang.RISE_WAR;
    labWhat.text = stage ? Lang.RISE_WINS : Lang.RISE_STARS;
    // The own guild stands on the left, so side 0 is marked for a win and side 1 otherwise.
    versus.show(own_club, battle_club, [own_star, battle_star], isWon ? 0 : 1);
    // A negative number brings its own minus and just a gain needs a sign: 12 reads +12 and -5
    // reads -5. With 0 or no change the label is emptied, which also clears the text of an earlier
    // opening.
    labScore.text = change ? Lang.RISE_SCORE + (change > 0 ? `+${change}` : `${change}`) : '';
    labScore.colour = (change ?? 0) < 0 ? onPicture.bad.colour : onPicture.good.colour;
    comRewardView.setFightResultTitle(isWon);
    comRewardView.setGray(!isWon);
    this.playZoomEffect(true);
    if (isWon) SoundMgr.ins().playSoundById(VICTORY);
  }
}
