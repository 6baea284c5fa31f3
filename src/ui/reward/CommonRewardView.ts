import { clamp, frames, grid, type Touch, type Visual } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { call } from '../../framework/event/features';
import { ColorUtil } from '../../framework/util/ColorUtil';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { DisplayUtils } from '../../framework/util/DisplayUtils';
import { PathUtil } from '../../framework/util/PathUtil';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { BaseWin } from '../../framework/view/BaseWin';
import { BasePropItemWithName } from '../item/BasePropItemWithName';
import type { PropItemInfo } from '../../records/PropItemInfo';
import { RewardHelp } from '../../records/RewardHelp';
import { GiftBagEffect4List } from './GiftBagEffect4List';
import { inLines } from './inLines';
import { RewardModel } from './RewardModel';
import { RewardSkin } from './RewardSkin';

const TITLE = 'img_js_jiesuan_huodejiangli_ysz_png';
const COLUMNS = 5;
/** Between them, by how many stand side by side. Names need room. */
const GAPS = [50, 50, 50, 50, 40, 36];
/** So many lines are seen at once. */
const LINES = 4;
/** Names and movements need room around the icons. */
const PAD = { left: 26, right: 26, top: 14, bottom: 6 };

/** The ground begins behind the ribbon of the title, and ends so far below the rewards. */
const RIBBON = 108;
const UNDER = 30;

/** What a reward window shows, and how. */
export interface RewardOptions {
  /** The last ones of the server where none are given. */
  rewards?: readonly PropItemInfo[];
  /** They stay in the order in which they are given. */
  noSort?: boolean;
  /** The look of a defeat. */
  isGray?: boolean;
  /** The picture of the title. */
  imgTitle?: string;
  /** Styled texts under the rewards. */
  tipStr?: string;
  tipStr1?: string;
  /** False: a tap closes it at once, also while rewards are still to come. */
  showAll?: boolean;
  /** Rare heroes show their card, as new ones do. */
  isShowRarity?: boolean;
  closeFunc?: () => void;
}

/** A treasure hunt, whose next draw has a price; the first one of a day has another. */
export interface DrawCost {
  type: number;
  isFirst?: boolean;
}

/** Shows what the player got, one thing after another. A tap shows all, the next one closes it. */
export class CommonRewardView extends BaseWin<typeof RewardSkin> {
  static override skin: object = RewardSkin;
  static override readonly keepUnderVisible = true;
  protected viewPram: RewardOptions = {};
  protected effect4List!: GiftBagEffect4List;

  override initUI(): void {
    super.initUI();
    const { list, labClose, btnAgain } = this.ui;
    const isCn = CommonUtils.getIsCn();
    list.arrange = grid({ gapY: isCn ? 20 : 25, pad: PAD });
    list.onRowMade = (_, row) => ((row as BasePropItemWithName).isDark = true);
    labClose.text = Lang.CLOSE_EMPTY_TIPS;
    DisplayUtils.setVisibleAndLayout(btnAgain, false);
    this.effect4List = new GiftBagEffect4List(list, (one) => this.landed(one), () => this.allLanded());
  }

  override open(options: RewardOptions = {}, _second?: unknown, _third?: unknown, cost?: DrawCost): void {
    super.open();
    this.viewPram = options;
    const { comRewardView, lblTips, lblTips1 } = this.ui;
    comRewardView.setGray(!!options.isGray);
    this.showRewardTitle();
    this.setImgTitle(options.imgTitle ?? TITLE);
    for (const [label, text] of [[lblTips, options.tipStr], [lblTips1, options.tipStr1 ?? this.usualTip()]] as const) {
      label.runs = TextFlow(text ?? '');
      DisplayUtils.setVisibleAndLayout(label, !!text);
    }
    this.showCost(cost);
    this.refreshRewardList();
  }

  /** Shows the last rewards of the server. */
  refreshData(): void {
    this.viewPram.rewards = RewardModel.ins().rewardList;
    this.refreshRewardList();
  }

  refreshRewardList(): void {
    const { rewards = RewardModel.ins().rewardList, noSort } = this.viewPram;
    this.fit(rewards.length);
    this.effect4List.updateSource(noSort ? rewards : RewardHelp.sortRewardList(rewards));
  }

  override close(): void {
    super.close();
    // One that closes while it loads has none yet.
    this.effect4List?.stop();
    this.viewPram.closeFunc?.();
  }

  /** Shows first what is still to come. */
  override closeSelf(): void {
    const { effect4List, viewPram } = this;
    if (!effect4List?.isPlaying || viewPram.showAll === false) return super.closeSelf();
    effect4List.finish();
  }

  /** A tap on an icon shows its tip; any other one closes. */
  override onTouchTap({ hit }: Touch): void {
    const { list, btnAgain } = this.ui;
    const isIcon = hit !== list && list.holds(hit);
    if (!btnAgain.holds(hit) && (!isIcon || this.effect4List.isPlaying)) this.closeSelf();
  }

  /** How many tickets the player has, and how many the next draw takes. */
  private showCost(cost?: DrawCost) {
    const grpCost = this.part<Visual>('grpCost');
    if (!grpCost) return;
    const ticket: PropItemInfo | undefined = cost && call('ActTreasuresHuntHelp.getTicketPropItem', cost.type);
    DisplayUtils.setVisibleAndLayout(grpCost, !!ticket);
    if (!ticket || !cost) return;
    const { imgCost, labCost } = this.ui, { first = 0, later = 0 } = call('ActTreasuresHuntHelp.getCostConfs', cost.type) ?? {};
    const need = cost.isFirst ? first : later, held: number = call('BagModel.getGoodsNumByNo', ticket.ItemNo) ?? 0;
    imgCost.source = PathUtil.getSmallIconPath(ticket.ItemNo);
    labCost.text = `${held}/${need}`;
    labCost.colour = held >= need ? ColorUtil.NEW_COMMON_WHITE : ColorUtil.DARK_COMMON_RED;
  }

  /** What its second line says by itself. */
  protected usualTip(): string | undefined {
    return undefined;
  }

  protected landed(_reward: PropItemInfo): void {}

  protected allLanded(): void {}

  /** As large as what it shows, up to some lines, in the middle of the screen. */
  private fit(count: number) {
    const { scroll, list } = this.ui;
    const { DEFAULT_SIZE, defaultHeight } = BasePropItemWithName;
    // Some runs end without any: then only their words are there.
    DisplayUtils.setVisibleAndLayout(scroll, count > 0);
    const columns = inLines(count, COLUMNS), gap = GAPS[columns]!, lines = clamp(Math.ceil(count / columns), 1, LINES);
    const { gapY } = Object.assign(list.arrange!, { columns, gap });
    scroll.width = columns * DEFAULT_SIZE + (columns - 1) * gap + PAD.left + PAD.right;
    scroll.height = lines * (defaultHeight + gapY) - gapY + PAD.top + PAD.bottom;
    frames.beforeDraw(this.stack, this);
  }

  /** The title stands on the rewards. */
  private stack() {
    const { comRewardView: title, grpBody, imgGround } = this.ui;
    title.midY = -grpBody.height / 2;
    grpBody.midY = title.height / 2;
    imgGround.midY = (RIBBON + UNDER) / 2;
    imgGround.height = title.height - RIBBON + grpBody.height + UNDER;
  }
}
