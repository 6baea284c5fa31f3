import type { Parts } from '../../engine';
import { playOnce } from '../../framework/anim/playOnce';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { Vopen } from '../../framework/view/ViewMgr';
import type { PropItemInfo } from '../../records/PropItemInfo';
import { RedPointModel } from '../../role/RedPointModel';
import { full, onPaper } from '../../ui/kit/look';

/** The prizes that wait to be taken, in either family of events. */
const READY = [21119, 23412];

export interface BannerRow {
  /** Coins gathered so far, and those that the next prize takes. */
  ReachNum: number;
  NextNeed: number;
  Reward: readonly PropItemInfo[];
  /** Is there still one to come? */
  NextReward: boolean;
}

const MonopolyBannerSkin = {
  self: { is: 'Self', width: 370, height: 190 },
  imgBack: { is: 'Card', ...full },
  grpPrize: {
    is: 'Group', ...full, parts: {
      labHint: { is: 'Label', ...onPaper.heading, midX: 0, top: 16, text: '下一份大奖' },
      item: { is: 'BasePropItem', left: 24, bottom: 24 },
      labPro: { is: 'Label', ...onPaper.strong, left: 138, bottom: 80, size: 22 },
      bar: { is: 'Bar', left: 138, right: 22, bottom: 40, colour: 'gold', showText: false },
    },
  },
  grpOver: {
    is: 'Group', ...full, visible: false, parts: {
      imgOver: { is: 'Picture', midX: 0, top: 18, source: 'kit/chest-open', touchable: true },
      labOver: { is: 'Label', ...onPaper.strong, midX: 0, bottom: 24 },
    },
  },
  imgRed: { is: 'RedDot', right: 4, top: 4, visible: false },
} satisfies Parts;

/** The next prize of the round, and how far the player is from it. */
export class MonopolyBannerView extends BaseItemRender<BannerRow | undefined, typeof MonopolyBannerSkin> {
  static override skin: object = MonopolyBannerSkin;
  private themeId = 0;
  private tabNo = 0;

  /** What the window of all prizes is opened with. */
  setParam(themeId: number, tabNo: number): void {
    this.themeId = themeId;
    this.tabNo = tabNo;
  }

  /** Shows another count of coins than its data says. */
  refNum(count: number): void {
    const { labPro, bar } = this.ui, { NextNeed = 0 } = this.data ?? {};
    labPro.runs = TextFlow(StringUtils.format(Lang.MONOPOLY_REWARD_PRO_DESC, count, NextNeed));
    Object.assign(bar, { max: NextNeed, value: Math.min(count, NextNeed) });
  }

  playEffect(): void {
    playOnce(this, { dbName: 'fankuitx', x: 185, y: 150 });
  }

  protected override addEvents(): void {
    const { item, imgOver } = this.ui, open = () => Vopen('MonopolyTargetView', this.themeId, this.tabNo);
    item.setClickEvent(open);
    this.addTouchEvent(imgOver, open);
    this.refreshOn(this.showRed, RedPointModel.ins().postServerRPUpdate);
  }

  protected override dataChanged(): void {
    const { data, ui: { grpPrize, grpOver, item, labOver } } = this;
    labOver.text = Lang.MONOPOLY_REWARD_FINISH_DESC;
    this.showRed();
    if (!data) return;
    grpPrize.visible = !!data.NextReward;
    grpOver.visible = !data.NextReward;
    item.data = data.Reward[0];
    this.refNum(data.ReachNum);
  }

  private showRed() {
    this.ui.imgRed.visible = RedPointModel.ins().checkArrRP(READY);
  }
}
