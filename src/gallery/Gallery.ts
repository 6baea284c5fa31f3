import { BaseView } from '../framework/view/BaseView';
import { arriveNow } from '../ui/kit/arriveNow';
import { GallerySkin } from './GallerySkin';
import { FigurePage } from './pages/FigurePage';
import { ListPage } from './pages/ListPage';
import { MotionPage } from './pages/MotionPage';
import type { Page } from './pages/Page';
import { PicturePage } from './pages/PicturePage';
import { TextPage } from './pages/TextPage';
import { TouchPage } from './pages/TouchPage';
import { WidgetPage } from './pages/WidgetPage';

const pages = {
  widget: { title: '组件', icon: 'settings', type: WidgetPage },
  list: { title: '列表', icon: 'bag', type: ListPage },
  text: { title: '文字', icon: 'book', type: TextPage },
  figure: { title: '人物', icon: 'heroes', type: FigurePage },
  picture: { title: '图像', icon: 'eye', type: PicturePage },
  motion: { title: '动效', icon: 'fast', type: MotionPage },
  touch: { title: '触摸', icon: 'share', type: TouchPage },
};
const names = Object.keys(pages) as PageName[];

export type PageName = keyof typeof pages;

/** Shows what the engine and the kit can do, a page for each subject. */
export class Gallery extends BaseView<typeof GallerySkin> {
  static override skin = GallerySkin;
  private page: Page | null = null;

  constructor() {
    super();
    this.name = 'gallery';
    this.percentWidth = 100;
    this.percentHeight = 100;
  }

  /** Opens a page in place of the last one; tabs of its own begin at `tab`. */
  open(name: PageName, tab = 0): void {
    this.close();
    const { title, type } = pages[name];
    this.ui.strip.title = title;
    this.ui.nav.selectedIndex = names.indexOf(name);
    this.page = this.ui.place.add<Page>(new type(tab));
    arriveNow(this.page);
  }

  close(): void {
    this.page?.removeSelf();
    this.page = null;
  }

  protected override addEvents(): void {
    const { nav } = this.ui;
    nav.rows.replaceAll(names.map((name) => ({ title: pages[name].title, icon: `icon/funcicons/${pages[name].icon}.png` })));
    this.addEUIEvent(nav, 'selected', ({ data }) => this.open(names[data]!));
  }
}
