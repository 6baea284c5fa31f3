import type { sent } from '../../../build/types/messages';

/** A story: who it is about, and its chapters of five passes each. */
export interface Story {
  hero: number;
  /** The way that leads to it. */
  way: number;
  chapters: readonly {
    name: string;
    reward: number;
    /** Who is seen on its card where heroes stand there, and how large in percent. */
    figure?: number;
    size?: number;
    passes: readonly string[];
  }[];
  chat?: readonly sent.themeactivity.PlotTalk[];
}

export const PASSES = 5;

/** The hero types for so many seconds, and says it. */
const says = (interval: number, text: string) => ({ talk: [text], is_boss: 1, interval, left_name: '沧海龙女', left_photo: 1023 });
const answers = (...talk: string[]) => ({ talk, is_boss: 0 });

const talks = [
  says(2, '你真的替我找回了第一颗珠子？'),
  says(3, '我还以为，岸上的人只会把它拿去换酒喝。'),
  answers('我不喝酒，我只喝海风。', '差一点就换了，酒家关门了。'),
  says(3, '哈，难怪潮水愿意让你上船。'),
  says(2, '前面那片海没有灯塔，你怕黑吗？'),
  answers('有你在前面，不怕。', '怕，所以我带了三盏灯。'),
  says(3, '那就跟紧我。听到鲸歌的时候，记得遮住左边的耳朵。'),
  says(2, '……右边的留着听我说话。'),
];

/** By the type of their activity. */
export const stories: Readonly<Record<number, Story>> = {
  136: {
    hero: 1023, way: 185, chat: talks.map((talk, i) => ({ talk_id: i + 1, ...talk })),
    chapters: [
      { name: '退潮之夜', reward: 6851, passes: ['搁浅的船', '水母灯', '断帆', '盗珠贼', '潮声里的脚步'] },
      { name: '无灯之海', reward: 6852, passes: ['雾起', '鲸歌', '迷航', '第三盏灯', '黑水渡口'] },
      { name: '沉船市集', reward: 6853, passes: ['船骨街', '讨价', '假珍珠', '漏水的账房', '翻桌'] },
      { name: '龙骨深处', reward: 6854, passes: ['倒悬的楼梯', '守门的鳗', '旧约', '白骨灯', '龙醒'] },
      { name: '还珠', reward: 6855, passes: ['逆流', '风眼', '最后一课', '海与天', '天亮之前'] },
    ],
  },
  161: {
    hero: 1001, way: 186,
    chapters: [
      { name: '同桌', reward: 6856, figure: 1001, size: 160, passes: ['一碗面', '两把刀', '欠账', '翻屋顶', '结伴'] },
      { name: '追风', reward: 6857, figure: 1003, size: 160, passes: ['路口', '失火的信', '快马', '慢船', '断桥'] },
      { name: '借火', reward: 6858, figure: 1001, size: 160, passes: ['冷炉', '火与雪', '铁匠的女儿', '试刀', '开炉'] },
      { name: '分道', reward: 6859, figure: 1003, size: 160, passes: ['分路', '半张地图', '空城', '旧友', '背对背'] },
      { name: '同归', reward: 6860, figure: 1001, size: 160, passes: ['集结', '破阵', '火借风势', '风助火威', '那碗面'] },
    ],
  },
  /** With guests of another world. */
  2036: {
    hero: 1025, way: 262,
    chapters: [
      { name: '星落之处', reward: 12070, figure: 1025, size: 160, passes: ['坠星', '烧焦的草地', '陌生的口音', '星砂', '守夜'] },
      { name: '借宿', reward: 12071, figure: 1026, size: 160, passes: ['敲门的人', '两个太阳', '停摆的钟', '盗星者', '黎明前'] },
      { name: '错位的城', reward: 12072, figure: 1025, size: 160, passes: ['倒影街', '没有影子的人', '反写的招牌', '镜中兵', '裂缝'] },
      { name: '归墟渡口', reward: 12073, figure: 1027, size: 160, passes: ['无底船', '摆渡钱', '沉默的刀客', '回潮', '对岸'] },
      { name: '渡星', reward: 12074, figure: 1025, size: 160, passes: ['点灯', '连线', '逆风的星', '最后一颗', '再会'] },
    ],
  },
};

export const TALES = Object.keys(stories).map(Number);
