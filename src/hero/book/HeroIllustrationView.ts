/*
 * Shows the hero handbook as a scrolling list of rarity groups, with a filter for camp, career and
 * rarity below it. A new choice in the filter scrolls back to the top and rebuilds the list, while
 * news about heroes or the handbook rebuilds it where it stands. Each rebuild reads the filter
 * afresh, so no copy of the choice is kept here.
 */
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { CallFunc } from '../../framework/event/CallFunc';
import { EuiUtils } from '../../framework/util/EuiUtils';
import { StringUtils } from '../../framework/util/StringUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { BaseTabPane } from '../../framework/view/BaseTabPane';
import { onPaper } from '../../ui/kit/look';
import { HeroIllustrationModel } from '../collection/book/HeroIllustrationModel';
import { HeroModel } from '../HeroModel';

const skin = {
  self: { is: 'Self', percentWidth: 100, percentHeight: 100 },
  scroll: {
    is: 'ListBox', left: 0, right: 0, top: 0, bottom: 78, parts: {
      list: { is: 'List', rowClass: 'BookGroupRow', reuse: false, column: { gap: 6, pad: { top: 4, bottom: 10 } } },
    },
  },
  noHero: { is: 'CommonNoMsgBar', midX: 0, midY: -60, visible: false },
  labCount: { is: 'Label', ...onPaper.strong, left: 18, bottom: 24 },
  campCarRarTab: { is: 'ComCampCarRarTab', right: 2, bottom: 4 },
} satisfies Parts;

/** The handbook: all heroes that there are; those whom the player never had are grey. */
export class HeroIllustrationView extends BaseTabPane<typeof skin> {
  static override skin: object = skin;

  override onAdded(): void {
    const { noHero, campCarRarTab } = this.ui;
    noHero.initBar(Lang.NO_HAVE_HERO);
    campCarRarTab.setClickCallBackFun(new CallFunc(this.filter, this), null, null, false);
    this.refreshOn(this.showBook, ...HeroModel.ins().on('HERO_ADD_CHANGE', 'HERO_DEL_BAKC'), HeroIllustrationModel.ins().postHeroIllustrationUpdate);
  }

  private filter() {
    // The new list may be much shorter than the old one, so the scroll starts again from the top.
    EuiUtils.stopTo0(this.ui.scroll);
    this.showBook();
  }

  private showBook() {
    const { list, noHero, labCount, campCarRarTab } = this.ui;
    const { campType, careerTyep, rariTyType } = campCarRarTab.getSelectType();
    const groups = HeroModel.ins().getHeroBookInfo(campType, careerTyep, rariTyType);
    const entries = groups.flatMap((group) => group.list);
    // The notice depends on the entries and not on the groups, so it also appears when groups are
    // there but hold nobody.
    noHero.visible = !entries.length;
    list.rows.replaceAll(groups);
    // Both numbers cover only what the filter lets through: with 12 owned among 40 listed heroes
    // the label ends in 12/40.
    const owned = entries.filter(({ isHas }) => isHas).length;
    labCount.runs = TextFlow(StringUtils.format('已获得 |C=0x1e7e03&T={0}|/{1}', owned, entries.length));
  }
}
