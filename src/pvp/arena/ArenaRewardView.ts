/*
 * Lists what the places of the arena bring, for the day or for the season, as the `kind` given to
 * the constructor says. The rewards come from the config, while the player's place and the time
 * left in the season come from the entry info. `onAdded` asks for that info, and its arrival at
 * `postEnter` draws the pane again.
 */
import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { BaseTabPane } from '../../framework/view/BaseTabPane';
import { across, onPaper } from '../../ui/kit/look';
import { ArenaCtrl } from './ArenaCtrl';
import { ArenaModel } from './ArenaModel';
import { showSeasonLeft } from './showSeasonLeft';

/** Which places are rewarded. */
export const PlaceReward = { DAY: 1, SEASON: 2 } as const;

const skin = {
  self: { is: 'Self', left: 0, right: 0, top: 0, bottom: 0 },
  paper: {
    is: 'Paper', left: 16, right: 16, top: 14, bottom: 12, parts: {
      labTitle: { is: 'Heading', midX: 0, top: 22 },
      labWhen: { is: 'Label', ...onPaper.note, midX: 0, top: 70 },
      rewards: { is: 'CmnRankRewView', ...across, top: 112, bottom: 12 },
    },
  },
} satisfies Parts;

/** What the places of the arena bring: each day, or at the end of the season. */
export class ArenaRewardView extends BaseTabPane<typeof skin> {
  static override skin: object = skin;

  /**
   * `kind` is assigned after `super()` returns, so nothing that the base constructor runs may read
   * it.
   */
  constructor(private readonly kind: number) {
    super();
  }

  override onAdded(): void {
    this.refreshOn(this.showPlaces, ArenaModel.ins().postEnter);
    ArenaCtrl.ins().sendEnter();
  }

  private showPlaces() {
    const { labTitle, labWhen, rewards } = this.ui, { EnterInfo } = ArenaModel.ins().arenaInfo, isDay = this.kind === PlaceReward.DAY;
    const { Day_reward, Season_reward, DayTime } = Conf.ArenaData, places = isDay ? Day_reward : Season_reward;
    labTitle.text = isDay ? Lang.ARENA_DAY_REWARD : Lang.ARENA_SEASON_REWARD;
    // The day's hour is config and can be shown at once: a `DayTime` of 21 would give "21:00". The
    // season's time needs the entry info, so its label waits for that.
    if (isDay) labWhen.text = StringUtils.format(Lang.ARENALABEL1, `${DayTime}:00`);
    else if (EnterInfo) showSeasonLeft(labWhen, EnterInfo.time, () => ArenaCtrl.ins().sendEnter());
    // A row without `To` stands for a single place: `From` 4 alone gives start 4 and end 4. The
    // player's own place is 0 until the entry info is there.
    rewards.setData({
      rank: places.map(({ From: start, To: end = start, RewardNo: rewId }) => ({ start, end, rewId })),
      self: { start: EnterInfo?.rank ?? 0, isSelf: true },
    });
  }
}
