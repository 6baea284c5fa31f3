/*
 * Shows how the votes on a topic are spread over heroes or players, and in two of its four modes
 * lets the player pick one. open() stores what it was called with, adds the listeners and asks for
 * the votes; the reply arrives through postRating and fills one of the two lists. A tap leads to
 * choose(), which only moves the mark, and the choice is sent in confirm().
 */
import type { cpfleaguechampion } from '../../../../build/types/messages';
import type { Parts, RowTap } from '../../../engine';
import { Conf } from '../../../framework/config/Conf';
import { Lang } from '../../../framework/config/Lang';
import { CallFunc } from '../../../framework/event/CallFunc';
import { HeroItemInfo } from '../../../records/HeroItemInfo';
import { across } from '../../../ui/kit/look';
import { Toast } from '../../../ui/toast/Toast';
import { PeakWinBase } from '../PeakWinBase';
import type { RatedHero } from './PeakPredictionRatingHero';
import type { RatedPlayer } from './PeakPredictionRatingPlayer';

/** To choose, or only to see what others expect. */
export const RatingMode = { CHOOSE_HERO: 1, CHOOSE_PLAYER: 2, HEROES: 3, PLAYERS: 4 } as const;
export type RatingMode = (typeof RatingMode)[keyof typeof RatingMode];

type Likes = Partial<cpfleaguechampion.S2c_predict_topic_likes>;

const ALL_CAMPS = 0;

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 1000, parts: {
      scrHero: {
        is: 'ListBox', ...across, top: 84, bottom: 36, empty: '暂无数据', parts: {
          listHero: { is: 'List', rowClass: 'PeakPredictionRatingHero', grid: { columns: 4, gap: 12, gapY: 12 } },
        },
      },
      scrPlayer: {
        is: 'ListBox', ...across, top: 84, bottom: 36, empty: '暂无数据', parts: {
          listPlayer: { is: 'List', rowClass: 'PeakPredictionRatingPlayer', column: { gap: 10 } },
        },
      },
      campTab: { is: 'ComCampCarRarTab', midX: 0 },
      btn: { is: 'GoldButton', midX: 0, bottom: 34, label: '确 定' },
    },
  },
} satisfies Parts;

/** What all players expect of a topic, and where the player makes his own choice. */
export class PeakPredictionRatingView extends PeakWinBase<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  override showStyle = 3;
  private topic = 0;
  private mode: RatingMode = RatingMode.HEROES;
  /** The number of a hero, or a player's uid. */
  private choice: number | undefined;

  override open(mode: RatingMode, topic: number, choice?: number): void {
    super.open();
    const { groupBg, scrHero, scrPlayer, campTab, btn, listHero } = this.ui, { postRating, postRatingSelPlayer } = this.model;
    // Has to come before mayChoose is read, as that getter looks at this.mode.
    Object.assign(this, { mode, topic, choice });
    // Room under the list: 130 leaves space for the button, 36 is enough without it. Heroes need
    // 80 more for the camp tab, so their list ends at 210 or 116.
    const isHero = mode === RatingMode.CHOOSE_HERO || mode === RatingMode.HEROES, below = this.mayChoose ? 130 : 36;
    groupBg.title = this.mayChoose ? '选择预测' : '预测分布';
    btn.visible = this.mayChoose;
    scrHero.visible = campTab.visible = isHero;
    scrPlayer.visible = !isHero;
    scrPlayer.bottom = below;
    campTab.bottom = below;
    scrHero.bottom = below + 80;
    // The mode is checked here for heroes; for players it is canSel that hides the check box.
    this.addTouchList(listHero, ({ item }: RowTap<RatedHero>) => mode === RatingMode.CHOOSE_HERO && this.choose(item.HeroNo));
    this.addTouchEvent(btn, () => this.confirm());
    this.observe(postRating, (likes: Likes) => (isHero ? this.showHeroes(likes) : this.showPlayers(likes)));
    this.observe(postRatingSelPlayer, (uid: number) => this.choose(uid));
    // Comes last, so that the reply finds its observer in place.
    this.ctrl.sendRating(topic);
  }

  private get mayChoose() {
    return this.mode === RatingMode.CHOOSE_HERO || this.mode === RatingMode.CHOOSE_PLAYER;
  }

  /**
   * The tab stands between the votes and the list: it is given all heroes with their shares, and
   * show() lists those it hands back.
   */
  private showHeroes({ heros = [] }: Likes) {
    const { campTab, listHero } = this.ui, { Camp = [] } = Conf.LeagueChampionPrediction[this.topic]!;
    // Summed over all heroes before the tab narrows them, so a share does not depend on the camp:
    // 30 of 120 votes are 25% in each.
    const all = heros.reduce((sum, { count }) => sum + count, 0), order = heros.map(({ heroNo }) => heroNo);
    const show = (found: RatedHero[]) => {
      // Brings back the order of the reply, whatever order the tab hands over.
      found.sort((a, b) => order.indexOf(a.HeroNo) - order.indexOf(b.HeroNo));
      // The mark is written onto the hero itself, for a spread copy would lose what his class
      // provides. this.choice is read on each call, so the mark outlasts a change of camp.
      listHero.rows.replaceAll(found.map((hero) => Object.assign(hero, { isSel: hero.HeroNo === this.choice })));
    };
    campTab.setClickCallBackFun(new CallFunc(show, this), null, [ALL_CAMPS, ...Camp]);
    campTab.setHeros(heros.map(({ heroNo, count }) => Object.assign(new HeroItemInfo(heroNo), { rate: percent(count, all) })));
    campTab.callBackAgain();
  }

  private showPlayers({ players = [] }: Likes) {
    const all = players.reduce((sum, { likes = 0 }) => sum + likes, 0), canSel = this.mode === RatingMode.CHOOSE_PLAYER;
    // The highest score stands first, not the most votes. toSorted leaves the array of the reply
    // as it was.
    this.ui.listPlayer.rows.replaceAll(players.toSorted((a, b) => b.score - a.score).map((player): RatedPlayer => (
      { ...player, rate: percent(player.likes, all), isSel: player.uid === this.choice, canSel }
    )));
  }

  /**
   * Goes through both lists without asking for the mode. Heroes are marked in place, while players
   * are copied into new rows.
   */
  private choose(choice: number) {
    this.choice = choice;
    const { listHero: { rows: heroes }, listPlayer: { rows: players } } = this.ui;
    heroes.replaceAll(heroes.items.map((hero: RatedHero) => Object.assign(hero, { isSel: hero.HeroNo === choice })));
    players.replaceAll(players.items.map((player: RatedPlayer) => ({ ...player, isSel: player.uid === choice })));
  }

  private confirm() {
    const { choice, topic, mode, ctrl } = this;
    // Without a choice the window stays open. An earlier choice left unchanged passes and is sent
    // again.
    if (!choice) return Toast.popTip(Lang.PEAK_CHOOSE_FIRST);
    if (mode === RatingMode.CHOOSE_HERO) ctrl.sendRatingChooseHero(topic, choice);
    else ctrl.sendRatingChoosePlayer(topic, `${choice}`);
    this.closeSelf();
  }
}

/**
 * Without any votes the share is 0 and not NaN; missing votes count as 0. 7 of 300 give 2.33…,
 * which the rows show as 3%.
 */
const percent = (votes = 0, all = 0) => (all ? (100 * votes) / all : 0);
