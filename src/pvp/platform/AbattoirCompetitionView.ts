/*
 * Lists battles of other players under tabs, narrowed by a battlefield chooser. Turning to a tab
 * empties the list and gives the chooser its fields, the chooser calls load, and load remembers
 * the field and sends the request. The answer arrives through the model's onCompetitionEvent and
 * fills the list. The remembered field is stamped on the rows, which need it to collect a battle.
 */
import type { platform_league } from '../../../build/types/messages';
import type { Parts, RowTap } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { EuiUtils } from '../../framework/util/EuiUtils';
import { BaseTabPane } from '../../framework/view/BaseTabPane';
import { Vopen } from '../../framework/view/ViewMgr';
import { full, small } from '../../ui/kit/look';
import type { SelectChoice } from '../../ui/select/SelectRow';
import { AbattoirCompetionSelBarRenderer } from './AbattoirCompetionSelBarRenderer';
import { AbattoirCtrl } from './AbattoirCtrl';
import { AbattoirModel } from './AbattoirModel';
import { type Battlefield, battlefields, ownBattlefield } from './competitions';

const BELOW = 2;
const SEEN = 6;

const skin = {
  self: { is: 'Self', ...full },
  tabs: { is: 'InkTabs', left: 14, right: 14, top: 14 },
  paper: {
    is: 'Paper', left: 14, right: 14, top: 148, bottom: 10, parts: {
      scroll: {
        is: 'ListBox', left: 14, right: 14, top: 16, bottom: 14, parts: { list: { is: 'List', rowClass: 'AbattoirCompetitionItem', column: { gap: 12 } } },
      },
    },
  },
  btnCollection: { is: 'InkButton', ...small, right: 16, top: 84, width: 170, height: 52, icon: 'img_swjjc_shoucang2_png' },
  bar: { is: 'AbattoirCompetionSelBar', left: 16, top: 88, width: 300 },
} satisfies Parts;

/** Battles of others: the latest, the best liked, and the strongest line-ups. */
export class AbattoirCompetitionView extends BaseTabPane<typeof skin> {
  static override skin: object = skin;
  private shown = -1;
  private asked: Battlefield | undefined;

  protected override built(): void {
    const { bar, btnCollection } = this.ui;
    btnCollection.label = Lang.ABATTOIR_COLLECTION;
    bar.setchooseGpHeight(SEEN);
    bar.setClickCallBackFun({
      renderer: AbattoirCompetionSelBarRenderer, dic: BELOW, useImgBg: true,
      // The request for a tab leaves from here, also when the bar chooses the field itself after
      // setData. turnTo sends nothing of its own.
      callBack: ({ itemInfo }: SelectChoice<Battlefield>) => this.load(itemInfo),
    });
  }

  /** `tab` counts from 1. */
  override onAdded(tab = 1): void {
    const { tabs, btnCollection } = this.ui;
    // No tab has this index, so turnTo does its work again when the pane is added once more with
    // the same tab.
    this.shown = -1;
    tabs.rows.replaceAll(Lang.ABATTOIR_TIP12.map((title) => ({ title })));
    this.addTouchList(tabs, ({ index }: RowTap<unknown>) => this.turnTo(index));
    this.addTouchEvent(btnCollection, () => Vopen('AbattoirRecordCollectionView'));
    this.observe(AbattoirModel.ins().onCompetitionEvent, this.showFights);
    tabs.selectedIndex = tab - 1;
    // The parameter counts from 1 and the tab indexes from 0, so tab 2 turns to index 1.
    this.turnTo(tab - 1);
  }

  private turnTo(tab: number) {
    const { bar, list, scroll } = this.ui;
    if (tab === this.shown) return;
    this.shown = tab;
    EuiUtils.stopTo0(scroll);
    // Blank while the answer is on its way, so that an emptied list does not already claim that
    // there are no reports.
    scroll.empty = '';
    list.rows.replaceAll([]);
    // Comes last, because it sets off the request, and by then the former tab's rows are gone.
    bar.setData(battlefields(tab), ownBattlefield(tab));
  }

  private load(field: Battlefield) {
    this.asked = field;
    AbattoirCtrl.ins().sendCompetition(field.get_type, field.rank_type);
  }

  private showFights({ tier_match = [] }: Partial<platform_league.S2c_GetTierMatch>) {
    const { list, scroll } = this.ui, { get_type = 1, rank_type } = this.asked ?? {};
    scroll.empty = Lang.NO_FIGHT_REPORT;
    EuiUtils.stopTo0(scroll);
    // Copies, so that a like or collect written into a row's data does not alter the message's own
    // entries.
    list.rows.replaceAll(tier_match.map((one) => ({ ...one, get_type, rank_type })));
  }
}
