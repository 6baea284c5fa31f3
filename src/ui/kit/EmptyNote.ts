import { type Parts, Widget } from '../../engine';
import { colours } from './look';

const skin = {
  self: { is: 'Self', column: { gap: 8, alignX: 'middle' } },
  img_tips: { is: 'Picture', source: 'kit/empty' },
  labMsg: { is: 'Label', size: 24, colour: colours.paper.weak, alignX: 'middle', maxWidth: 480 },
} satisfies Parts;

/** What is missing, by the words that say so; sometimes nothing is. */
const PICTURES = [
  [/无恙|都已/, 'kit/empty-well'], [/排行|排名|上榜/, 'kit/empty-ranking'], [/记录|战绩|战报|战斗|录像|日志/, 'kit/empty-book'], [/竞猜|预测/, 'kit/empty-dice'],
  [/英雄/, 'kit/empty-heroes'], [/邮件|写信/, 'kit/empty-mail'], [/消息|说第一句|聊天/, 'kit/empty-chat'],
  [/比赛|赛事|对手|对阵|约战/, 'kit/empty-arena'], [/好友|队友|申请|帮派/, 'kit/empty-friends'],
  [/商品|货物|东西|物品|装备|背包|材料|奖励/, 'kit/empty-bag'],
] as const;

/** Stands in the place of a list that has nothing to show. */
export class EmptyNote extends Widget<typeof skin> {
  static override skin: object = skin;

  constructor() {
    super();
    this.midX = 0;
    this.midY = -20;
  }

  get text() {
    return this.ui.labMsg.text;
  }
  set text(value: string) {
    this.ui.labMsg.text = value;
    this.ui.img_tips.source = PICTURES.find(([word]) => word.test(value))?.[1] ?? 'kit/empty';
  }
}
