import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { Vopen } from '../../framework/view/ViewMgr';
import type { WindowName } from '../../framework/view/windows';
import { Contest } from './championRecords';

/** What the windows of the contests differ in. */
interface ContestKind {
  readonly name: () => string;
  /** The picture that stands over its end. */
  readonly title: string;
  /** The money that players guess with. */
  readonly coin: string;
  /** The chat beside its matches. */
  readonly chat: number;
  /** How many its selection leaves. */
  readonly size: number;
  /** The fight type of its battles. */
  readonly fight: number;
  readonly isLocal?: boolean;
  /** Leads to a page of its matches: 0 his own, 1 the bracket, 2 the guesses. */
  readonly open: (page: number) => void;
}

const OWN_CHAT = 6;
const CROSS_CHAT = 5;
const PEAK_CHAT = 25;
/** Its own matches, the course and the guesses. */
const PEAK_TABS = [1, 4, 3] as const;

const kinds: Readonly<Record<number, ContestKind>> = {
  [Contest.LOCAL]: {
    name: () => Lang.PAIWEI_NAME, title: 'img_zhengbasai_biaoyi2_ysz_png', coin: 'champion_guess_coin', chat: OWN_CHAT, size: 32, fight: 8,
    isLocal: true, open: (page) => Vopen('ChampionMatchView', Contest.LOCAL, page),
  },
  [Contest.CROSS]: {
    name: () => Lang.CHAMPION_NAME, title: 'img_kuafuzhengbasai_biaoyi3_ysz_png', coin: 'cchampion_guess_coin', chat: CROSS_CHAT, size: 64,
    fight: 9, open: (page) => Vopen('ChampionMatchView', Contest.CROSS, page),
  },
  [Contest.STAR_KING]: {
    name: () => Lang.STAR_KING_NAME, title: 'img_jjcyqh_title4_ysz_png', coin: 'galking_guess_coin', chat: CROSS_CHAT, size: 32, fight: 89,
    open: (page) => Vopen('StarKingView', page),
  },
  [Contest.TOP_TEAM]: {
    name: () => Lang.TOP_TEAM_NAME, title: 'img_jjcyqh_title7_ysz_png', coin: 'team_guess_coin', chat: CROSS_CHAT, size: 32, fight: 137,
    open: (page) => Vopen('TopTeamView', page),
  },
  [Contest.PEAK]: {
    name: () => Lang.PLATFORM_NAME, title: 'peak28_png', coin: 'platformguesscoin', chat: PEAK_CHAT, size: 32, fight: 156,
    open: (page) => Vopen('PeakMainView', PEAK_TABS[page]),
  },
};

export const contestOf = (type: number): ContestKind => kinds[type] ?? kinds[Contest.CROSS]!;

/** Who looks at a contest's matches needs no news of them. */
export const MATCH_VIEWS: readonly WindowName[] = ['ChampionMatchView', 'StarKingView', 'TopTeamView'];

// currency_{9027..9031}_png
export const coinIcon = (type: number): string => `currency_${Conf.ItemVirtualData[contestOf(type).coin]?.IconNo}_png`;
