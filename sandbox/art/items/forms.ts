import type { Form } from './Look';
import * as nature from './nature';
import * as papers from './papers';
import * as treasure from './treasure';
import * as wear from './wear';
import * as weapons from './weapons';

const forms = { ...weapons, ...wear, ...treasure, ...papers, ...nature };
export type FormName = keyof typeof forms;
export const formNames = Object.keys(forms) as FormName[];
export const formOf = (name: FormName): Form => forms[name];

/** What the words of a name say of a thing's form; the word that ends last in the name counts, as it does in the language. */
const words: Record<FormName, string> = {
  sword: '剑 刃 sword jian wuqi weapon',
  sabre: '刀 sabre blade dao',
  spear: '枪 矛 戟 戈 spear lance',
  bow: '弓 弩 箭 bow arrow gongjian',
  staff: '杖 杵 棍 棒 staff wand',
  fan: '扇 fan shanzi',
  axe: '斧 钺 axe',
  hammer: '锤 hammer duanzao',
  dagger: '匕 刺 镖 dagger knife',
  flute: '笛 箫 flute',
  lute: '琴 琵琶 筝 lute',
  armour: '甲 铠 胸 护 armour armor kaijia',
  robe: '袍 衣 衫 裙 时装 皮肤 robe dress shizhuang pifu fashion',
  helmet: '盔 helmet toukui',
  crown: '冠 帽 贵族 冠军 crown vip guizu',
  boots: '靴 鞋 履 boots shoes xiezi',
  gloves: '手套 护腕 臂 拳 gloves',
  belt: '腰带 带 belt',
  ring: '戒 指环 ring jiezhi',
  bracelet: '镯 环 手链 bracelet',
  necklace: '项链 链 necklace xianglian',
  pendant: '坠 佩 玉 璧 pendant jade',
  shield: '盾 守护 shield dun fangyu defence',
  wings: '翅 翼 wings chibang',
  cloak: '披风 斗篷 cloak cape',
  mask: '面具 圣面 面 mask',
  saddle: '鞍 坐骑 saddle mount zuoqi',
  coin: '金币 币 铜钱 钱 积分 银两 coin cash money jinbi jifen currency',
  ingot: '元宝 金锭 银锭 ingot yuanbao',
  gem: '钻石 宝石 钻 gem diamond zuanshi baoshi',
  crystal: '晶 水晶 结晶 crystal shuijing',
  orb: '珠 灵能 丸 orb pearl zhu',
  stone: '石 岩 stone shi',
  ore: '矿 ore kuang',
  bar: '铁 铜 钢 锭 合金 bar iron',
  chest: '箱 宝箱 宝藏 chest baoxiang box',
  gift: '礼包 礼盒 盒 匣 奖励 gift libao lihe reward jiangli',
  pouch: '袋 囊 包 一包 一袋 pouch bag daizi',
  key: '钥匙 钥 key yaoshi',
  bell: '铃 钟 bell',
  mirror: '镜 mirror',
  hourglass: '沙漏 时光 加速 hourglass time shijian',
  lantern: '灯 灯笼 lantern denglong',
  cauldron: '鼎 炉 锅 cauldron',
  dice: '骰 dice saizi shaizi',
  trophy: '奖杯 杯 trophy',
  cog: '齿轮 机关 零件 cog gear',
  umbrella: '伞 umbrella',
  chessman: '棋 棋子 chess',
  seal: '印 玺 seal yinzhang',
  astrolabe: '命格 星盘 罗盘 天机 astrolabe destiny mingyun',
  rise: '经验 修为 exp jingyan',
  scroll: '卷 卷轴 神通 scroll juanzhou',
  book: '书 秘籍 典 册 谱 经书 book shu',
  ticket: '券 票 门票 ticket quan',
  card: '卡 牌 月卡 card kapai',
  rune: '符文 铭文 rune fuwen',
  talisman: '符 符咒 talisman',
  token: '令 令牌 聚贤令 token ling',
  letter: '帖 信 函 邀请 letter mail',
  map: '图 藏宝图 残页 地图 map ditu',
  plan: '图纸 蓝图 设计 plan tuzhi',
  banner: '旗 战旗 banner flag qi',
  medal: '勋章 徽章 声望 荣誉 贡献 medal xunzhang rongyu',
  saddlebag: '背包 行囊 backpack',
  potion: '药 瓶 药水 药剂 露 液 一瓶 potion yaoshui',
  pill: '丹 丹药 pill',
  feather: '羽 羽毛 feather yumao',
  egg: '蛋 卵 egg dan',
  fruit: '果 桃 梅 莓 瓜 fruit',
  food: '糕 饼 肉 包子 粽 饭 面条 鸡腿 食 体力 团子 food',
  tea: '茶 tea',
  wine: '酒 坛 一坛 wine',
  flower: '花 莲 蕊 荷 玫瑰 flower hua',
  herb: '草 叶 灵草 herb leaf',
  root: '参 人参 根 root',
  mushroom: '菇 灵芝 芝 mushroom',
  seed: '种 种子 火种 seed',
  wood: '木 木材 wood',
  fang: '牙 fang tooth',
  claw: '爪 claw',
  horn: '角 号角 horn',
  shell: '贝 贝壳 shell',
  conch: '海螺 螺 喇叭 conch laba',
  flame: '火 焰 火焰 炎 flame fire huo',
  soul: '魂 魄 灵魂 精魄 心魂 soul ghost',
  drop: '水滴 水之印 泪 血 水 drop water',
  cloud: '云 cloud',
  sun: '日 太阳 sun',
  moon: '月 moon',
  starItem: '星 星星 star xing',
  heart: '心 爱心 友情 友情点 好感 heart',
  dust: '尘 粉 星尘 沙 dust powder',
  bone: '骨 左臂 右臂 bone',
  skull: '首骨 头骨 颅 骷髅 skull',
  bolt: '雷 电 闪电 能量 体力 bolt energy',
  cloth: '布 丝 绸 cloth silk',
};

const found = Object.entries(words).flatMap(
  ([form, list]) => list.split(' ').map((word) => [word, form as FormName] as const),
);

/** The form that a name in the language or in an address speaks of. */
export function formIn(name: string): FormName | null {
  const text = name.toLowerCase();
  const parts = ` ${text.replace(/[^a-z]+/g, ' ')} `;
  let best: FormName | null = null;
  let rank = -1;
  for (const [word, form] of found) {
    const latin = /^[a-z]/.test(word);
    const at = latin ? parts.lastIndexOf(` ${word} `) : text.lastIndexOf(word);
    if (at < 0) continue;
    const score = at + word.length + word.length / 100;
    if (score > rank) [best, rank] = [form, score];
  }
  return best;
}
