/*
 * Draws one row of a growth list for the hero selected in BecomeStrongerCtrl's model, and takes
 * the player to the page where that growth happens. New data runs through dataChanged, which looks
 * up the config row and the hero, fills the shared labels, picks the open or the locked look and
 * then calls the hooks that derived rows override. Those hooks draw nothing here, so the icon and
 * the figures come from the derived class. A press on the button goes through onBtnJump to jump,
 * and the window closes only once a page was opened. wornOf works without a row and filters a
 * hero's equipment by kind.
 */
import type { HeroData, IntensifyScoreData } from '../../../build/types/tables';
import type { Parts, Run } from '../../engine';
import { BagModel } from '../../bag/BagModel';
import { Conf } from '../../framework/config/Conf';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { Log } from '../../framework/util/Log';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { ActivateUtils } from '../../framework/view/ActivateUtils';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { Vclose, Vopen } from '../../framework/view/ViewMgr';
import { HeroPage } from '../frame/heroPages';
import { mayShow } from '../frame/mayShow';
import { HeroModel } from '../HeroModel';
import type { BagItemInfo } from '../../records/BagItemInfo';
import type { HeroItemInfo } from '../../records/HeroItemInfo';
import { onPaper, rowBack, small } from '../../ui/kit/look';
import { ActivateModel } from '../../gate/ActivateModel';
import { BecomeStrongerCtrl } from './BecomeStrongerCtrl';

/** A way to grow, with what the hero has and what he could have. */
export interface Growth {
  /**
   * Key into IntensifyScoreData and the value that jump switches on, so it has to be one of
   * GrowthType.
   */
  type: number;
  leftData: number;
  /**
   * May be missing: dataChanged then logs a warning and goes on, and StrongerLine counts it as 0,
   * so even a leftData of 0 passes as the maximum there.
   */
  rightData?: number;
}

/** The rows of `IntensifyScoreData`. */
export const GrowthType = { level: 1, equip: 2, holy: 3, potential: 4, soulJade: 5 } as const;
/** Where the pages stand in the hero window. */
const HeroTab = { state: 0, potential: 2, soulJade: 3 } as const;

const skin = {
  self: { is: 'Self', width: 612, height: 138 },
  imgBack: rowBack,
  imgIcon: { is: 'Picture', left: 16, midY: 0, width: 80, height: 80 },
  lblName: { is: 'Label', ...onPaper.heading, left: 112, top: 16 },
  lblDes: { is: 'Label', ...onPaper.note, size: 20, left: 112, top: 56, maxWidth: 340 },
  grpValue: {
    is: 'Group', left: 112, bottom: 16, row: { gap: 12, alignY: 'middle' }, parts: {
      lblLeft: { is: 'Label', ...onPaper.strong },
      imgArrow: { is: 'Picture', source: 'kit/becomes' },
      lblRight: { is: 'Label', ...onPaper.good },
    },
  },
  lblLock: { is: 'Label', ...onPaper.body, left: 112, top: 64, maxWidth: 470 },
  btnJump: { is: 'GoldButton', ...small, width: 136, right: 16, midY: 0, label: '前往' },
} satisfies Parts;

/** A way to grow for the chosen hero. What stands in it besides, those that derive from it say. */
export class StrongerItemBase extends BaseItemRender<Growth, typeof skin> {
  static override skin: object = skin;
  /**
   * Unset until the first dataChanged; the hooks may read it because they run after the lookup.
   */
  protected row!: IntensifyScoreData;
  protected hero: HeroItemInfo | undefined;
  protected heroCnf: HeroData | undefined;

  // What the derived rows fill in

  protected setUI(_isOpen: boolean): void {}
  protected refLeft(): void {}
  /**
   * A derived row that overrides isMax must override this too, since with false dataChanged goes
   * to refRight.
   */
  protected checkMax(): boolean {
    return false;
  }
  protected isMax(): void {}
  protected refRight(): void {}

  protected getFightFlow(label: string, value: number): Run[] {
    return TextFlow(`${label}${CommonUtils.transNum(value)}`);
  }

  /** What the hero wears of these kinds; all of it where none is named. */
  protected getEquipByKind(heroId: number, kinds: readonly number[] = []): BagItemInfo[] {
    return wornOf(heroId, kinds);
  }

  protected override dataChanged(): void {
    const { type, rightData } = this.data;
    const { lblName, lblDes, lblLock, btnJump, grpValue } = this.ui;
    if (rightData === undefined) Log.warn(`Way ${type} to grow has no right value`);
    this.row = Conf.IntensifyScoreData[type]!;
    // Stays undefined when the selected id has no entry in heroInfo, so hooks that use hero or
    // heroCnf have to allow for that.
    this.hero = HeroModel.ins().heroInfo[BecomeStrongerCtrl.ins().getModel().selHeroId];
    this.heroCnf = this.hero?.config;
    lblName.text = this.row.Name;
    lblDes.text = this.row.Des;
    const isOpen = ActivateUtils.checkIdAndTip(this.row.JumpTo, false);
    // The lock text overlaps the description and the values in the layout, so the two sets are
    // switched against each other and don't show together.
    for (const part of [btnJump, lblDes, grpValue]) part.visible = isOpen;
    lblLock.visible = !isOpen;
    if (!isOpen) lblLock.text = ActivateModel.ins().getFuncOpenTips(this.row.JumpTo) ?? '';
    this.setUI(isOpen);
    this.refLeft();
    if (this.checkMax()) this.isMax();
    else this.refRight();
  }

  protected override addEvents(): void {
    this.addTouchEvent(this.ui.btnJump, this.onBtnJump);
  }

  onBtnJump(): void {
    const model = BecomeStrongerCtrl.ins().getModel(), hero = model.heroes[model.getIndex()];
    // The checks run from left to right, and jump stands last because it opens the page. A refusal
    // at any step returns before Vclose and leaves this window open.
    if (!hero || !ActivateUtils.checkIdAndTip(this.row.JumpTo) || !this.jump(hero)) return;
    Vclose('BecomeStrongerWin');
  }

  /** Opens the place where the hero grows. False where he may not go there yet, and is told why. */
  private jump(hero: HeroItemInfo): boolean {
    const openHero = (tab: number) => void Vopen('HeroFrameView', tab, undefined, undefined, hero);
    switch (this.data.type) {
      case GrowthType.level:
      case GrowthType.equip:
        openHero(HeroTab.state);
        return true;
      case GrowthType.holy:
        Vopen('HolyTempleView');
        return true;
      case GrowthType.potential:
        if (!mayShow(HeroPage.potential, hero)) return false;
        // Set after mayShow, so that a refusal leaves the current hero as he was, and before the
        // page opens, so that it finds the right one.
        HeroModel.ins().currentHeroId = hero.Id;
        openHero(HeroTab.potential);
        return true;
      case GrowthType.soulJade:
        if (!mayShow(HeroPage.soulJade, hero)) return false;
        openHero(HeroTab.soulJade);
        return true;
      default:
        return false;
    }
  }
}

/**
 * Keeps a piece when either its SubKind or its Kind is among the kinds, so callers can mix both
 * sorts of number: [301, 302] keeps a piece of SubKind 302 whatever its Kind. An empty list keeps
 * everything. An item without a config row counts as 0 for both and drops out unless 0 is asked
 * for.
 */
export const wornOf = (heroId: number, kinds: readonly number[] = []): BagItemInfo[] =>
  BagModel.ins().getEquipArrByHeroId(heroId).filter(({ ItemNo }) => {
    const { Kind = 0, SubKind = 0 } = Conf.ItemData[ItemNo] ?? {};
    return !kinds.length || kinds.includes(SubKind) || kinds.includes(Kind);
  });
