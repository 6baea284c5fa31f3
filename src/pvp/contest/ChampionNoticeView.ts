import type { champion } from '../../../build/types/messages';
import type { Parts } from '../../engine';
import { BaseWin } from '../../framework/view/BaseWin';
import type { PropItemInfo } from '../../records/PropItemInfo';
import { PropType } from '../../records/PropType';
import { RewardHelp, type RewardEntry } from '../../records/RewardHelp';
import { across, onPaper } from '../../ui/kit/look';
import { rewards } from '../../ui/rank/RankReward';
import { ChampionModel } from './ChampionModel';
import { placesOf } from './ChampionRankView';
import { contestOf } from './contestOf';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 460, parts: {
      lblDesc: { is: 'Label', ...onPaper.body, ...across, top: 104, alignX: 'middle', lineGap: 8 },
      list: { is: 'List', rowClass: 'BasePropItem', midX: 0, top: 196, row: { gap: 16 } },
      btnCancel: { is: 'BlueButton', left: 50, bottom: 30, width: 250, label: '知道了' },
      btnConfirm: { is: 'GoldButton', right: 50, bottom: 30, width: 250, label: '前往观赛' },
    },
  },
} satisfies Parts;

export interface News {
  readonly title: string;
  readonly text: string;
  /** What the server pays for it; not every contest of a day is rewarded. */
  readonly rewards?: readonly RewardEntry[] | undefined;
}

/** Something has happened in a contest: it says so, and leads there. */
export abstract class ChampionNoticeView<Body = champion.S2c_notice> extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  override showStyle = 3;
  /** The page of the match window where it leads: the own match, the bracket, or the guesses. */
  protected readonly tab: number = 0;
  private type = 0;

  protected abstract newsOf(type: number, body: Body): News;

  override initUI(): void {
    super.initUI();
    const { btnCancel, btnConfirm } = this.ui;
    this.addTouchEvent(btnCancel, () => this.closeSelf());
    this.addTouchEvent(btnConfirm, () => {
      const { type, tab } = this;
      this.closeSelf();
      ChampionModel.ins().uiType = type;
      contestOf(type).open(tab);
    });
  }

  override open(type: number, body: Body): void {
    super.open();
    const { lblDesc, list, groupBg } = this.ui, { title, text, rewards = [] } = this.newsOf(type, body);
    this.type = type;
    this.setTitle(title);
    lblDesc.text = text;
    list.rows.replaceAll(RewardHelp.allRewardInfo(rewards));
    groupBg.height = rewards.length ? 460 : 300;
  }
}

/** What a place of a contest brings. */
export function prizeOf(type: number, rank: number): PropItemInfo[] {
  return PropType.getRewardList(placesOf(type).find((place) => rewards(place, rank))?.rewId ?? 0);
}
