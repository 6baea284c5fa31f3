/*
 * Draws one hero gift campaign, the one named by `type`: a row of heroes to pick from, a button
 * that locks the pick, and the tiers below. The pick is kept in CustomHeroModel, not here, so taps
 * go to the model and the confirmed lock goes to the controller. `showGifts` then rebuilds the
 * pane from the model. Events of the model and of heroes lead to the same method, as does the end
 * of the countdown.
 */
import type { Parts, RowTap } from '../../../engine';
import { Conf } from '../../../framework/config/Conf';
import { Lang } from '../../../framework/config/Lang';
import { showTimeLeft } from '../../../framework/util/showTimeLeft';
import { StringUtils } from '../../../framework/util/StringUtils';
import { BaseTabPane } from '../../../framework/view/BaseTabPane';
import { HeroModel } from '../../../hero/HeroModel';
import { ConfirmWin } from '../../../ui/dialog/ConfirmWin';
import { full, onInk, onPicture } from '../../../ui/kit/look';
import { WelfareView } from '../../WelfareView';
import { CustomHeroCtrl } from './CustomHeroCtrl';
import type { HeroTier } from './CustomHeroGitfItemRenderer';
import { CustomHeroHelp } from './CustomHeroHelp';
import { CustomHeroModel } from './CustomHeroModel';

const skin = {
  self: { is: 'Self', ...full },
  banner: { is: 'Ink', left: 20, right: 20, top: 18, height: 270, parts: {
    labDesc: { is: 'Label', ...onInk.body, left: 22, top: 18, width: 620 },
    listHero: { is: 'List', rowClass: 'CustomHeroHeadItem', left: 20, top: 82, row: { gap: 10 } },
    btnLock: { is: 'BlueButton', right: 18, bottom: 24, width: 88, height: 76, label: '锁定' },
    labTime: { is: 'Label', ...onInk.note, right: 20, top: 52 },
  } },
  scroll: {
    is: 'Scroller', left: 22, right: 22, top: 304, bottom: 10, scrollsX: false, parts: {
      list: { is: 'List', rowClass: 'CustomHeroGitfItemRenderer', column: { gap: 10 } },
    },
  },
  labOver: { is: 'Label', ...onPicture.heading, midX: 0, midY: 0, text: '活动已结束', visible: false },
} satisfies Parts;

/**
 * Used both to look up the tiers and as `gType` of their rows, so that the two speak of the same
 * group.
 */
const GROUP = 1;

/** Gifts for a hero of one's choice: the player locks him once, and each star rank of his opens more. */
export class CustomHeroView extends BaseTabPane<typeof skin> {
  static override skin: object = skin;

  constructor(private readonly type = 1) {
    super();
  }

  override onAdded(): void {
    const { listHero, btnLock } = this.ui, model = CustomHeroModel.ins();
    listHero.rows.replaceAll(CustomHeroHelp.getCustomHeroGiftHerosByType(this.type));
    this.addEUIEvent(listHero, 'rowTap', ({ data }: { data: RowTap<number> }) => this.choose(data.item));
    this.addTouchEvent(btnLock, () => this.lock());
    this.refreshOn(this.showGifts, model.postUpdateInfo, ...model.on('CHOICE'), ...HeroModel.ins().on('HERO_ADD_CHANGE', 'HERO_PROP_CHANGE'));
  }

  private choose(heroNo: number) {
    // A hero number in the info means the choice is locked, and a tap no longer changes it. The
    // redraw still runs and sets the list's selection to the hero the model names.
    if (!CustomHeroModel.ins().getInfo(this.type)?.heroNo) CustomHeroModel.ins().choose(this.type, heroNo);
    this.showGifts();
  }

  private lock() {
    // Number and type are taken before the question is asked, so the answer locks the hero whose
    // name was shown, even if the pick changes meanwhile.
    const { ItemNo: heroNo } = CustomHeroModel.ins().sellect(this.type), { type } = this;
    const question = StringUtils.format(Lang.CUSTOMHERO_LOCK_ASK, nameOf(heroNo));
    if (heroNo) ConfirmWin.showTips(question, () => CustomHeroCtrl.ins().sendLock(type, heroNo));
  }

  private showGifts() {
    const { ui: { labDesc, listHero, btnLock, list, labTime, banner, scroll, labOver }, type } = this, model = CustomHeroModel.ins();
    const info = model.getInfo(type), { ItemNo: heroNo } = model.sellect(type), isOpen = model.isOpen(type);
    banner.visible = scroll.visible = isOpen;
    labOver.visible = !isOpen;
    // Everything below reads `info` without a check and so relies on an open campaign having one.
    if (!isOpen) return WelfareView.ins()?.onUpdateView();
    labDesc.text = info!.heroNo ? StringUtils.format(Lang.CUSTOMHERO_LOCKED, nameOf(info!.heroNo)) : Lang.CUSTOMHERO_CHOOSE;
    // With no hero picked `indexOf` gives -1, which leaves no row selected.
    listHero.selectedIndex = CustomHeroHelp.getCustomHeroGiftHerosByType(type).indexOf(heroNo);
    btnLock.visible = !info!.heroNo;
    btnLock.enabled = !!heroNo;
    // JavaScript lists integer keys in rising order, so the tiers run from low to high however the
    // config is written.
    const tiers = Object.keys(CustomHeroHelp.getCustomHeroGiftRaresCnf(type, GROUP)).map(Number);
    this.fillList(list, tiers.map((key): HeroTier => ({ acType: type, gType: GROUP, key, heroNo })));
    showTimeLeft(labTime, info!.endTime, { done: () => this.showGifts() });
  }
}

const nameOf = (heroNo: number) => Conf.HeroData[heroNo]?.Name ?? '';
