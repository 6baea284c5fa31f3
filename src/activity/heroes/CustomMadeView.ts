/*
 * Shows the gifts of one hero as a page of an event. `ask` requests the data, the model's
 * `postMain` brings `refresh`, and `postRew` leads to `ask` again, so a claim renews the page by a
 * new answer and not by changing the old one.
 */
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { Vmgr } from '../../framework/view/ViewMgr';
import { eventPage } from '../theme/eventPage';
import { ThemeActBase } from '../theme/ThemeActBase';
import type { MadeGift } from './CustomMadeItemView';
import { CustomMadeModel } from './CustomMadeModel';

const skin = eventPage({
  scroll: { is: 'ListBox', left: 6, right: 6, top: 12, bottom: 12, parts: {
    list: { is: 'List', rowClass: 'CustomMadeItemView', column: { gap: 10 } },
  } },
});

/**
 * Has no ending, because the row appends `_png` itself.
 */
const ROW = 'img_yuansudingzhi_daojudi';

/** Gifts for one hero: the higher his star rank, the more of them are open. */
export class CustomMadeView extends ThemeActBase<typeof skin> {
  static override skin: object = skin;

  override onAdded(): void {
    super.onAdded();
    const model = CustomMadeModel.ins(), { actType: type, themeId, tab_no } = this;
    // Must come before `ask`: `CustomMadeCtrl` builds its requests from these three fields.
    Object.assign(model, { type, themeId, tab_no });
    this.setActTitleImg();
    this.observe(model.postRew, this.ask);
    // He may have risen in another window.
    this.addEUIEvent(Vmgr, 'close', this.onRefreshToViewClose);
    this.refreshOn(this.refresh, model.postMain);
    this.ask();
  }

  protected ask(): void {
    this.sentViewUiMsg();
  }

  private refresh() {
    const { main } = CustomMadeModel.ins(), { ui: { actImg, list }, type, subType } = this;
    // The model is shared by the pages of all families, so an answer for another family is left
    // alone.
    if (main?.act_type !== type) return;
    const { heroNo, heroRare, list: gifts = [] } = main, looks = Conf.HeroCustomMadeConf;
    // An event without looks of its own takes those of family 1, subtype 1, which must exist in
    // the config.
    const { ItemBG: itemBg = ROW } = looks[type]?.[subType] ?? looks[1]![1]!;
    const name = Conf.HeroData[heroNo]?.Name ?? '', rank = Lang.RARE_NAME[heroRare - 1];
    // icon/heroBanner/{1002,1012,1025}.png
    actImg.source = `icon/heroBanner/${heroNo}.png`;
    // Rank 0 reads entry -1, which is undefined, and so gives the text for a hero the player
    // lacks.
    actImg.text = rank ? StringUtils.format(Lang.EVENT_HERO_RANK, name, rank) : StringUtils.format(Lang.EVENT_HERO_MISSING, name);
    // Copies, so the background name does not get into the model's records.
    this.fillList(list, gifts.map((gift): MadeGift => ({ ...gift, itemBg })));
    this.updateTime();
  }
}
