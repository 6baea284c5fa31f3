import type { HeroData } from '../../build/types/tables';
import { Random } from '../../src/engine/core/random';

const COUNT = 10;

const byCareer: Record<number, readonly string[]> = {
  1: ['放在一号位稳得像一座山，后排终于敢站直了。', '血厚防高，缺点是打完一场太久，可以去泡壶茶。', '新手问谁先升？先升{0}，队伍活着才有输出。'],
  2: ['输出没话说，记得给他配个护卫，不然先倒的总是他。', '练到十星以后，{0}一个人能打半支队伍。', '暴击堆起来以后，看他出手真的很痛快。'],
  3: ['清小怪一流，打首领差一点点意思。', '大招一开，整屏都是光，推图效率翻倍。', '速度别堆太高，让辅助先动，再轮到{0}收场。'],
  4: ['以前嫌辅助慢，带上{0}之后再也没有换下来过。', '关键时刻一口奶，把输掉的局救回来三次。', '竞技场里先手增益，差一点速度就差很多。'],
};

const any = [
  '“{1}”这四个字写在介绍里，真的不是吹的。', '抽了两百次才遇见{0}，值了。', '往事写得很好，看完沉默了一会儿。', '立绘太好看了，已经设成看板。',
  '求一件新时装！秋天的那种！', '刚入坑，请问{0}和谁搭配比较好？', '专属道具激活以后强了不止一档，推荐优先。', '中期稍弱，星级上去之后完全是另一个人。',
  '每次听到那句台词都想笑。', '云海第一，不接受反驳～', '养了三个月，终于满星，来这里留个脚印。',
];

/** What players say of a hero. */
export function opinionsOn({ Name, Career, GachaFunction = '云海奇才', Icon }: HeroData): string[] {
  const random = new Random(Icon), rest = [...any, ...(byCareer[Career] ?? [])];
  const lines = Array.from({ length: COUNT }, () => rest.splice(random.whole(0, rest.length - 1), 1)[0]!);
  return lines.map((line) => line.replace('{0}', Name).replace('{1}', GachaFunction));
}
