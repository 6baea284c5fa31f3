/*
 * Shows a finished or running match as two players with their results, a score and the fights of
 * one bout at a time. `open` fills the window from its arguments, and later only the tabs and two
 * signals of the model change anything. A chosen tab goes through `showBout`, which replaces all
 * rows of the list with that bout's fights. A hero signalled by `postViewHero` is requested from
 * the server in `askHero`, and what `postPlayerHeroInfo` delivers goes on to `showHeroes`.
 */
import type { cpfleaguechampion } from '../../../../build/types/messages';
import type { Parts } from '../../../engine';
import { Lang } from '../../../framework/config/Lang';
import { CommonUtils } from '../../../framework/util/CommonUtils';
import { StringUtils } from '../../../framework/util/StringUtils';
import { RoleHelper } from '../../../role/RoleHelper';
import { RoleModel } from '../../../role/RoleModel';
import { InformationInfo } from '../../../social/information/InformationInfo';
import { fitWords } from '../../../ui/kit/fitWords';
import { across, onPaper } from '../../../ui/kit/look';
import type { ViewedHero } from '../PeakModel';
import { PeakWinBase } from '../PeakWinBase';
import { battlesWon, Side } from '../versus';
import type { PeakVideo } from './PeakVideoItem';

type Player = cpfleaguechampion.MatchPlayer;
type Bout = cpfleaguechampion.PeakBout;
type Heroes = cpfleaguechampion.S2c_view_heros & { $arg: number };

const NAME = 24;
const ROOM = 180;
/** Where the bouts begin, and how high their tabs are. */
const BELOW = 222;
const TABS = 72;
const name = { is: 'Label', ...onPaper.strong, size: NAME, top: 24 } as const;
const result = { is: 'Picture', top: 62, width: 84, height: 48, visible: false } as const;

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 1100, title: '比赛回放', parts: {
      grpPlayers: {
        is: 'Inset', ...across, top: 84, height: 124, parts: {
          comHead1: { is: 'BaseHeadView', left: 16, midY: 0, visible: false },
          lblName1: { ...name, left: 118 },
          imgResult1: { ...result, left: 118 },
          comHead2: { is: 'BaseHeadView', right: 16, midY: 0, visible: false },
          lblName2: { ...name, right: 118 },
          imgResult2: { ...result, right: 118 },
          lblScore: { is: 'Label', ...onPaper.heading, midX: 0, top: 72 },
        },
      },
      tabs: { is: 'BoxTabs', ...across, top: BELOW },
      scroll: { is: 'ListBox', ...across, top: BELOW + TABS, bottom: 30, empty: '比赛尚未开始', parts: {
        list: { is: 'List', rowClass: 'PeakVideoItem', column: { gap: 12 } },
      } },
    },
  },
} satisfies Parts;

/** The battles of a match, bout by bout. */
export class PeakVideoView extends PeakWinBase<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  override showStyle = 3;

  /**
   * `won` is a `Side`, or 0 while nobody has won. `ids` runs parallel to `bList`, so both must
   * keep the same order, and `tab` is the index in them of the bout shown first.
   */
  override open(left?: Player, right?: Player, bList: readonly Bout[] = [], won = 0, ids: readonly number[] = [], tab = 0): void {
    super.open();
    const { comHead1, lblName1, imgResult1, comHead2, lblName2, imgResult2, lblScore, tabs, scroll } = this.ui;
    const { postViewHero, postPlayerHeroInfo } = this.model, hasTabs = bList.length > 1;
    // Past the end of `ids` the index gives undefined, which lets the default in `showBout` fall
    // back to the bout's own id.
    const show = (index: number) => this.showBout(bList[index], ids[index], left, right);
    this.observe(postViewHero, (hero: ViewedHero) => this.askHero(hero));
    this.observe(postPlayerHeroInfo, (heroes: Heroes) => showHeroes(heroes));
    this.showSide(comHead1, lblName1, left);
    this.showSide(comHead2, lblName2, right);
    // With 0 both pictures stay hidden, although they still get the losing source below. With
    // `Side.LEFT` the left one shows the win and the right one the loss.
    imgResult1.visible = imgResult2.visible = !!won;
    imgResult1.source = resultOf(won === Side.LEFT);
    imgResult2.source = resultOf(won === Side.RIGHT);
    lblScore.text = StringUtils.format(Lang.PLATFORM_PEAK77, battlesWon(bList, Side.LEFT), battlesWon(bList, Side.RIGHT));
    tabs.visible = hasTabs;
    // A single bout needs no tabs, so the list moves up into their place: it begins at 222 instead
    // of 222 + 72 = 294.
    scroll.top = BELOW + (hasTabs ? TABS : 0);
    tabs.rows.replaceAll(bList.map((_, i) => ({ title: StringUtils.format(Lang.PLATFORM_PEAK23, CommonUtils.transNumToCHN(i + 1)) })));
    this.addEUIEvent(tabs, 'selected', () => show(tabs.selectedIndex));
    tabs.selectedIndex = tab;
    // Fills the list directly, so the first bout appears whether or not setting the index raises
    // 'selected'. A second call would only put the same rows in again.
    show(tab);
  }

  private showSide(head: typeof this.ui.comHead1, label: typeof this.ui.lblName1, player: Player | undefined) {
    head.visible = label.visible = !!player;
    // Without a player the head and the label are already hidden, and there is nothing to fill
    // them with.
    if (!player) return;
    head.setPlayerInfo(player.photo, player.grade, player.frame);
    label.text = player.name;
    fitWords(label, NAME, ROOM);
  }

  /**
   * The default for `id` applies to undefined only. If there is no bout either, the id is 0 and
   * the list becomes empty, so its own text for that case can show.
   */
  private showBout(bout: Bout | undefined, id = bout?.id ?? 0, left?: Player, right?: Player) {
    // Each fight is copied before the id and the uids are added, so the objects inside the bout
    // remain as they were. The rows need these extras because a fight alone is not tied here to
    // its bout or players.
    const marked = (bout?.rList ?? []).map((fight): PeakVideo => ({ ...fight, id, lUid: left?.uid, rUid: right?.uid }));
    this.ui.list.rows.replaceAll(marked);
  }

  private askHero({ id, uid, heroNo }: ViewedHero) {
    // A zero in any of the three numbers drops the request, and so does a hero of the player
    // himself.
    if (id && uid && heroNo && !RoleModel.checkSelfUid(uid)) this.ctrl.sendPlayerHeroInfo(id, uid, heroNo);
  }
}

const resultOf = (hasWon: boolean) => (hasWon ? 'star_king_win_png' : 'star_king_lose_png');

function showHeroes({ heros: hero = [], srvname, name: owner, photo: ownerPhoto, $arg: heroNo }: Heroes) {
  const onwerName = RoleHelper.serAndName(srvname, owner);
  // An answer without heroes opens nothing. The spelling `onwerName` is also the key of the object
  // passed on, so it can't be changed here alone.
  if (hero.length) InformationInfo.lookOtherHeroData({ onwerName, ownerPhoto, hero, heroNo });
}
