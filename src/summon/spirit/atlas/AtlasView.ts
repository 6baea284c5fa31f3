/*
 * The atlas page: the total of the attributes on top, and below it either the grid of cards or the
 * list of fetters. On being added it sets up both tabs, subscribes to the model and asks the
 * server for cards and fetters. Each answer fills its list, and the fetters are worked out from
 * both: the cards say which are ready, the server's list which are active.
 */
import type { elfatlas } from '../../../../build/types/messages';
import type { Parts } from '../../../engine';
import { Conf } from '../../../framework/config/Conf';
import { BaseTabPane } from '../../../framework/view/BaseTabPane';
import { Vopen } from '../../../framework/view/ViewMgr';
import { across, onInk } from '../../../ui/kit/look';
import { SpiritCtrl } from '../SpiritCtrl';
import { type AtlasEntry, SpiritHelper } from '../SpiritHelper';
import { SpiritModel } from '../SpiritModel';
import type { AtlasFetter } from './AtlasFetterItem';

/**
 * Both lists lie on the same area, and the fetters state decides which one shows.
 */
const lists = { is: 'ListBox', left: 14, right: 14, top: 236, bottom: 8 } as const;

const skin = {
  self: { is: 'Self', percentWidth: 100, percentHeight: 100 },
  pages: { is: 'InkTabs', ...across, top: 14 },
  attrs: {
    is: 'Ink', left: 14, right: 14, top: 86, height: 138, parts: {
      labAttrs: { is: 'Label', ...onInk.strong, size: 22, left: 22, top: 14, text: '图鉴总属性' },
      listAttrs: { is: 'List', left: 22, top: 50, rowClass: 'AtlasSumRow', grid: { columns: 3, gap: 10, gapY: 4 } },
    },
  },
  scrCards: {
    ...lists, in: { fetters: { visible: false } }, parts: {
      list: { is: 'List', rowClass: 'AtlasItemView', grid: { columns: 3, gap: 22, gapY: 18, pad: { left: 9, top: 8, bottom: 12 } } },
    },
  },
  scrFetters: {
    ...lists, visible: false, in: { fetters: { visible: true } }, parts: {
      listFetters: { is: 'List', rowClass: 'AtlasFetterItem', column: { gap: 14, pad: { top: 4, bottom: 12 } } },
    },
  },
} satisfies Parts<'fetters'>;

/** A card for each creature, and what those give that belong together. */
export class AtlasView extends BaseTabPane<typeof skin> {
  static override skin: object = skin;
  /**
   * Ids of the fetters last reported as active; empty until the first answer, so until then none
   * shows as active.
   */
  private active: readonly number[] = [];

  override onAdded(): void {
    const { pages, list } = this.ui, model = SpiritModel.ins(), ctrl = SpiritCtrl.ins();
    pages.rows.replaceAll([{ title: '灵宠图鉴', redNo: 25701 }, { title: '灵宠羁绊', redNo: 25702 }]);
    // Set back along with the tabs, or else a return from the fetters would show their list under
    // the first tab.
    this.state = '';
    this.addEUIEvent(pages, 'selected', () => (this.state = pages.selectedIndex ? 'fetters' : ''));
    this.addTouchList(list, ({ item }) => Vopen('AtlasActiveView', item));
    this.observe(model.postAtlasUI, this.showCards);
    // A message without the list counts as no active fetters.
    this.observe(model.postFetter, ({ fetters = [] }: Partial<elfatlas.S2c_fetters>) => {
      this.active = fetters.map(({ id }) => id);
      this.showFetters();
    });
    // Asked after the observers are in place, so that the answers find them.
    ctrl.sendAtlasMsg();
    ctrl.sendFetterMsg();
  }

  private showCards(entries: readonly AtlasEntry[]) {
    const { list, listAttrs } = this.ui;
    // Highest Sort first; toSorted makes a copy, so the array handed in keeps its own order.
    list.rows.replaceAll(entries.toSorted((a, b) => b.Sort - a.Sort));
    // New stars can complete a fetter, so readiness is worked out again with the cards.
    this.showFetters();
    listAttrs.rows.replaceAll(SpiritHelper.getAtlasActAttr());
  }

  private showFetters() {
    // Owned means at least one active star; a creature that was obtained but not activated doesn't
    // count for a fetter.
    const owned = SpiritModel.ins().listInfo.filter(({ Star }) => Star > 0).map(({ SubKind }) => SubKind);
    const fetters = Object.entries(Conf.ElfFetter).map(([id, { SubKinds }]): AtlasFetter => {
      // Object.entries gives the keys as text, while the server's ids are numbers; without Number
      // the includes would find nothing.
      return { id: Number(id), owned, isActive: this.active.includes(Number(id)), isReady: SpiritHelper.getIsReady(SubKinds, owned) };
    });
    // What can be activated comes first, then what still wants cards, then what is done. If 1 is
    // active, 2 wants cards and 3 is ready, the order is 3, 2, 1; equals keep the order they had.
    const rank = ({ isActive, isReady }: AtlasFetter) => (isActive ? 2 : isReady ? 0 : 1);
    this.ui.listFetters.rows.replaceAll(fetters.sort((a, b) => rank(a) - rank(b)));
    this.ui.listAttrs.rows.replaceAll(SpiritHelper.getAtlasActAttr());
  }
}
