/*
 * Runs the showcase: a tab for each entry of `pages`, and one page at a time in `place`. A
 * selected tab leads to `open`, which marks the tab and the title at once, loads the code of the
 * page and only then takes the old page away. `names` gives the tabs their order, so an index in
 * the bar and a page name lead to each other through it. `wanted` holds the last name asked for,
 * which settles loads that overlap.
 */
import { frames, Tween } from '../engine';
import { BaseView } from '../framework/view/BaseView';
import { viewCode } from '../framework/view/ViewCode';
import { arriveNow } from '../ui/kit/arriveNow';
import { GallerySkin } from './GallerySkin';
import type { Page } from './pages/Page';

/**
 * `load` is called without its entry, so it must not use `this`. The number that a page is built
 * with is the tab of its own that it begins at.
 */
interface Entry {
  title: string;
  icon: string;
  load(): Promise<new (tab: number) => Page>;
}

/**
 * The order of the keys is the order of the tabs. `satisfies` checks the entries yet keeps their
 * keys, from which `PageName` is made.
 */
const pages = {
  widget: { title: '组件', icon: 'settings', load: async () => (await import('./pages/WidgetPage')).WidgetPage },
  list: { title: '列表', icon: 'bag', load: async () => (await import('./pages/ListPage')).ListPage },
  item: {
    title: '物品',
    icon: 'gift',
    async load() {
      // The widget's code comes first, so that the page is not imported before it is there.
      await viewCode.load('BasePropItem');
      return (await import('./pages/ItemPage')).ItemPage;
    },
  },
  tip: {
    title: '说明',
    icon: 'book',
    async load() {
      await viewCode.load('TipItem');
      return (await import('./pages/TipPage')).TipPage;
    },
  },
  tab: {
    title: '标签',
    icon: 'task',
    async load() {
      await viewCode.load('ComPopTabBar');
      return (await import('./pages/TabPage')).TabPage;
    },
  },
  hero: {
    title: '英雄',
    icon: 'heroes',
    async load() {
      await viewCode.load('AvatarItemView');
      return (await import('./pages/HeroPage')).HeroPage;
    },
  },
  money: {
    title: '货币',
    icon: 'shop',
    async load() {
      await viewCode.load('CommonMoneyBar');
      return (await import('./pages/MoneyPage')).MoneyPage;
    },
  },
  rank: {
    title: '排名',
    icon: 'ranking',
    async load() {
      await viewCode.load('CmnRankRewView');
      return (await import('./pages/RankPage')).RankPage;
    },
  },
  small: {
    title: '小件',
    icon: 'chat',
    async load() {
      await viewCode.load('CommonStar');
      return (await import('./pages/SmallPage')).SmallPage;
    },
  },
  pieces: {
    title: '常用',
    icon: 'gift',
    async load() {
      // Loaded side by side: the page waits for the slowest, and one that fails keeps it from
      // opening.
      await Promise.all(['CostRows', 'GoodsTile', 'Podium'].map((name) => viewCode.load(name)));
      return (await import('./pages/PiecesPage')).PiecesPage;
    },
  },
  play: {
    title: '玩法',
    icon: 'arena',
    async load() {
      await viewCode.load('CmnGuess');
      return (await import('./pages/PlayPage')).PlayPage;
    },
  },
  ware: {
    title: '法宝',
    icon: 'magic',
    async load() {
      await Promise.all([viewCode.load('MagicItem'), viewCode.load('MagicCanonItem2')]);
      return (await import('./pages/WarePage')).WarePage;
    },
  },
  text: { title: '文字', icon: 'book', load: async () => (await import('./pages/TextPage')).TextPage },
  people: { title: '群像', icon: 'heroes', load: async () => (await import('./pages/PeoplePage')).PeoplePage },
  figure: { title: '人物', icon: 'heroes', load: async () => (await import('./pages/FigurePage')).FigurePage },
  thing: { title: '万物', icon: 'treasure', load: async () => (await import('./pages/ThingPage')).ThingPage },
  picture: { title: '图像', icon: 'eye', load: async () => (await import('./pages/PicturePage')).PicturePage },
  battle: {
    title: '战斗',
    icon: 'arena',
    async load() {
      const { BattlePage } = await import('./pages/BattlePage');
      // This page class has a `load` of its own, which must be through before `open` gets the
      // class and builds it.
      await BattlePage.load();
      return BattlePage;
    },
  },
  array: {
    title: '布阵',
    icon: 'lineup',
    async load() {
      for (const name of ['ArrayField', 'ArrayAssistItem']) await viewCode.load(name);
      return (await import('./pages/ArrayPage')).ArrayPage;
    },
  },
  queue: {
    title: '多队',
    icon: 'lineup',
    async load() {
      await viewCode.load('ArrayQueueView');
      return (await import('./pages/QueuePage')).QueuePage;
    },
  },
  others: {
    title: '他人',
    icon: 'friends',
    async load() {
      for (const name of ['OthersHeroFV', 'GameGirdRecatSkillItem']) await viewCode.load(name);
      return (await import('./pages/OthersPage')).OthersPage;
    },
  },
  boss: { title: '首领', icon: 'arena', load: async () => (await import('./pages/BossPage')).BossPage },
  motion: { title: '动效', icon: 'fast', load: async () => (await import('./pages/MotionPage')).MotionPage },
  touch: { title: '触摸', icon: 'share', load: async () => (await import('./pages/TouchPage')).TouchPage },
} satisfies Record<string, Entry>;
const names = Object.keys(pages) as PageName[];
/** So wide that one at the edge is cut: there are more. */
const TAB = 110;

export type PageName = keyof typeof pages;

/** Shows what the engine and the kit can do, a page for each subject. */
export class Gallery extends BaseView<typeof GallerySkin> {
  static override skin = GallerySkin;
  private page: Page | null = null;
  private wanted: PageName | null = null;

  constructor() {
    super();
    this.name = 'gallery';
    this.percentWidth = 100;
    this.percentHeight = 100;
  }

  /** Opens a page in place of the last one; tabs of its own begin at `tab`. */
  async open(name: PageName, tab = 0): Promise<void> {
    const { title, load } = pages[name];
    this.wanted = name;
    this.ui.strip.title = title;
    this.ui.nav.selectedIndex = names.indexOf(name);
    // Put off until just before a draw, as `followTab` reads the width of the gallery; it does not
    // wait for the page to load.
    frames.beforeDraw(this.followTab, this);
    const type: new (tab: number) => Page = await load();
    // Open `list`, then `hero` before the first has arrived: `wanted` is `hero` by now, so the
    // late `list` stops here and does not replace anything.
    if (this.wanted !== name) return;
    this.close();
    this.page = this.ui.place.add(new type(tab));
    this.ui.strip.visible = !this.page.isWide;
    arriveNow(this.page);
  }

  close(): void {
    this.page?.removeSelf();
    this.page = null;
  }

  /** Brings the tab of the page into the middle. */
  private followTab() {
    // With a width of 720 and 24 tabs of 110, tab 5 scrolls to 550 - 305 = 245. Tab 0 gives -305
    // and is held at 0; tab 23 gives 2225 and is held at 2640 - 720 = 1920. The 0 is applied last,
    // so tabs that are narrower than the screen stay at 0 too.
    const { nav } = this.ui;
    const middle = nav.selectedIndex * TAB - (this.width - TAB) / 2;
    const scrollX = Math.max(0, Math.min(names.length * TAB - this.width, middle));
    Tween.of(nav).to({ scrollX }, 200, 'sineOut');
  }

  protected override addEvents(): void {
    const { nav } = this.ui;
    // Set before the rows come, so that the tabs made for them have the width that `followTab`
    // counts with.
    nav.onRowMade = (_, tab) => (tab.width = TAB);
    nav.rows.replaceAll(names.map((name) => ({ title: pages[name].title, icon: `icon/funcicons/${pages[name].icon}.png` })));
    this.addEUIEvent(nav, 'selected', ({ data }) => void this.open(names[data]!));
  }
}
