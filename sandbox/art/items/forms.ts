/*
 * Finds which drawing suits a thing, going by the words in its name. The drawing modules are
 * merged into one table whose keys are the form names, and a second table gives the words that
 * speak of each form. That second table is flattened once on loading; wordIn then scans it for the
 * best match, and formIn keeps just the form. A caller turns the form name into its drawing
 * function with formOf.
 */
import * as food from './food';
import type { Form } from './Look';
import * as money from './money';
import * as nature from './nature';
import * as papers from './papers';
import * as plaques from './plaque';
import * as stones from './stones';
import * as tools from './tools';
import * as toys from './toys';
import * as treasure from './treasure';
import * as wear from './wear';
import * as weapons from './weapons';

/**
 * Every value exported by these modules becomes a form, so a helper exported from one of them
 * would turn up here as a name that needs words. Two modules exporting the same name would clash
 * silently, the later spread winning.
 */
const forms = { ...weapons, ...wear, ...treasure, ...money, ...stones, ...papers, ...nature, ...food, ...tools, ...toys, ...plaques };
/**
 * Since words is a Record over this type, a new drawing does not compile until it has an entry
 * there, and a removed one leaves an entry that is refused.
 */
export type FormName = keyof typeof forms;
export const formOf = (name: FormName): Form => forms[name];

/** What the words of a name say of a thing's form; the word that ends last in the name counts, as it does in the language. */
const words: Record<FormName, string> = {
  sword: '剑 刃 武器 神兵 sword jian wuqi weapon',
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
  robe: '袍 衣 衫 裙 时装 皮肤 外形 robe dress shizhuang pifu fashion',
  helmet: '盔 helmet toukui',
  crown: '冠 帽 圣诞帽 贵族 冠军 crown vip guizu',
  boots: '靴 鞋 履 boots shoes xiezi',
  gloves: '手套 护腕 臂 拳 gloves',
  belt: '腰带 带 belt',
  ring: '戒 指环 ring jiezhi',
  bracelet: '镯 环 手链 bracelet',
  necklace: '项链 链 necklace xianglian',
  pendant: '坠 佩 玉 魂玉 璧 玦 玉玦 pendant jade',
  shield: '盾 守护 shield dun fangyu defence',
  wings: '翅 翼 wings chibang',
  cloak: '披风 斗篷 cloak cape',
  mask: '面具 圣面 面 mask',
  saddle: '鞍 坐骑 坐骑缰 缰绳 saddle mount zuoqi',
  coin: '金币 币 铜钱 钱 积分 银两 点数 货币 coin cash money jinbi jifen currency',
  ingot: '元宝 金锭 银锭 ingot yuanbao',
  gem: '钻石 宝石 钻 翡翠 玛瑙 gem diamond zuanshi baoshi',
  crystal: '晶 水晶 结晶 晶石 冰晶 crystal shuijing',
  orb: '珠 灵能 丸 珍珠 水晶球 球 orb pearl zhu',
  stone: '石 岩 石头 stone shi',
  geode: '髓 geode',
  ore: '矿 矿石 矿材 ore kuang',
  bar: '铁 铜 钢 锭 合金 bar iron',
  chest: '箱 宝箱 宝藏 箱子 chest baoxiang box',
  gift: '礼包 礼盒 盒 匣 奖励 大礼 礼物 福利 gift libao lihe reward jiangli',
  pouch: '袋 囊 包 福袋 锦囊 一包 一袋 pouch bag daizi',
  key: '钥匙 钥 key yaoshi',
  bell: '铃 钟 铃铛 bell',
  mirror: '镜 mirror',
  hourglass: '沙漏 时光 加速 时光沙 hourglass time shijian',
  lantern: '灯 灯笼 lantern denglong',
  cauldron: '鼎 炉 锅 cauldron',
  dice: '骰 骰子 dice saizi shaizi',
  trophy: '奖杯 杯 圣杯 trophy',
  cog: '齿轮 机关 零件 发条 导管 cog gear',
  umbrella: '伞 umbrella',
  chessman: '棋 棋子 chess',
  seal: '印 玺 seal yinzhang',
  astrolabe: '命格 星盘 印盘 罗盘 天机 星图 astrolabe destiny mingyun',
  rise: '经验 修为 exp jingyan',
  scroll: '卷 卷轴 神通 画卷 对联 scroll juanzhou',
  book: '书 秘籍 典 册 谱 经书 图鉴 日记 book shu',
  ticket: '券 票 门票 船票 彩票 ticket quan',
  card: '卡 牌 card kapai',
  rune: '符文 铭文 rune fuwen',
  talisman: '符 符咒 灵符 talisman',
  token: '令 令牌 凭证 token ling',
  letter: '帖 信 函 邀请 请柬 情书 letter mail',
  map: '图 残页 地图 map ditu',
  plan: '图纸 蓝图 设计 plan tuzhi',
  banner: '旗 战旗 banner flag qi',
  medal: '勋章 徽章 徽 声望 荣誉 贡献 奖章 medal xunzhang rongyu',
  saddlebag: '背包 行囊 backpack',
  potion: '药 瓶 药水 药剂 露 液 墨水 香水 肥料 一瓶 potion yaoshui',
  pill: '丹 丹药 pill',
  feather: '羽 羽毛 翎 feather yumao',
  egg: '蛋 卵 彩蛋 egg dan',
  peach: '桃 桃子 peach',
  berries: '葡萄 berries',
  melon: '瓜 南瓜 melon',
  cherries: '樱桃 枣 cherries',
  fruit: '果 梅 莓 fruit',
  bowl: '饭 面条 汤圆 粥 羹 体力 元宵 食 鱼饵 饲料 粮 food',
  dumplings: '包子 饺子 粽 粽子 团子 馒头 dumplings',
  drumstick: '肉 鸡腿 烤鸭 drumstick',
  cake: '糕 饼 面包 点心 cake',
  tea: '茶 tea',
  wine: '酒 酿 坛 酒坛 一坛 wine',
  lotus: '莲 荷 莲花 荷花 lotus',
  rose: '玫瑰 玫瑰花 rose',
  flower: '花 蕊 花束 flower hua',
  herb: '草 叶 灵草 香草 柳条 herb leaf',
  root: '参 人参 根 root',
  mushroom: '菇 灵芝 芝 mushroom',
  seed: '种 种子 火种 树苗 seed',
  wood: '木 木材 木料 柴 wood',
  fang: '牙 fang tooth',
  claw: '爪 左足 右足 claw',
  horn: '角 号角 horn',
  shell: '贝 贝壳 shell',
  conch: '海螺 螺 喇叭 conch laba',
  flame: '火 焰 火焰 炎 flame fire huo',
  soul: '魂 魄 灵魂 精魄 心魂 soul ghost',
  drop: '水滴 泪 血 水 精粹 drop water',
  cloud: '云 cloud',
  sun: '日 太阳 sun',
  moon: '月 moon',
  starItem: '星 星星 star xing',
  heart: '心 爱心 友情 友情点 好感 红心 heart',
  dust: '尘 粉 星尘 沙 砂 星屑 粉末 dust powder',
  bone: '骨 左臂 右臂 魂骨 bone',
  skull: '首骨 头骨 颅 骷髅 skull',
  bolt: '雷 电 闪电 能量 电池 bolt energy',
  redPacket: '红包 压岁钱 hongbao',
  firework: '烟花 礼花 焰火 花炮 yanhua firework',
  firecracker: '鞭炮 爆竹 炮仗 bianpao',
  mooncake: '月饼 yuebing',
  candy: '糖 糖果 糖葫芦 candy',
  sock: '袜 袜子 sock',
  capsule: '扭蛋 盲盒 niudan',
  balloon: '气球 balloon',
  snowman: '雪人 雪球 snowman',
  wheel: '转盘 轮盘 zhuanpan turntable wheel',
  drum: '鼓 战鼓 铜鼓 drum',
  kite: '风筝 纸鸢 kite',
  puzzle: '拼图 碎块 pintu puzzle',
  verse: '纸条 诗 字条 线索 灯谜 谜 verse',
  portrait: '头像 头像框 相框 画像 touxiang portrait',
  bubble: '气泡 聊天气泡 qipao bubble',
  shard: '残片 碎片 金片 鳞片 逆鳞 残骸 shard',
  pickaxe: '镐 锄 锄头 矿镐 pickaxe',
  spade: '铲 铲子 铁锹 spade',
  wateringCan: '水壶 壶 水桶 浇水 can',
  bomb: '炸弹 火药 雷管 bomb',
  fish: '鱼 鲤 锦鲤 金鱼 fish',
  rod: '鱼竿 钓竿 钓钩 钩 rod',
  telescope: '望远镜 千里镜 telescope',
  anchor: '锚 船锚 anchor',
  ship: '船 舟 飞舟 舰 模型 ship',
  chip: '芯片 源器 阵盘 chip',
  core: '核心 核髓 引擎 动力炉 core',
  torch: '火把 火炬 torch',
  brush: '笔 毛笔 画笔 brush',
  gavel: '拍卖 拍卖槌 槌 gavel paimai auction',
  plaque: '匾 铭牌',
  cloth: '布 丝 绸 绸缎 布匹 毛线 cloth silk',
};

/**
 * Words are parted by exactly one space. A doubled space would yield an empty word, which
 * lastIndexOf finds at the end of any text, and it would beat real words that end earlier.
 */
const found = Object.entries(words).flatMap(
  ([form, list]) => list.split(' ').map((word) => [word, form as FormName] as const),
);

/** The form that a name in the language or in an address speaks of, and the word that says so. */
export function wordIn(name: string): readonly [word: string, form: FormName] | null {
  // The Latin words in the table are in lower case, so the name has to be as well.
  const text = name.toLowerCase();
  // Runs of anything but a to z become one space, and a space is added at both ends, so a Latin
  // word can be sought with its borders. From icon_sword-01 comes " icon sword  ", in which "
  // sword " is found. Two words written together, as in goldSword, are not parted.
  const parts = ` ${text.replace(/[^a-z]+/g, ' ')} `;
  let best: readonly [string, FormName] | null = null;
  // Lies below any possible score, so the first word found is taken whatever its place.
  let rank = -1;
  for (const entry of found) {
    const [word] = entry;
    // Latin words must match whole, or dan would be found inside dance. Chinese is written without
    // spaces, so its words are sought anywhere in the text.
    const latin = /^[a-z]/.test(word);
    // The search hits the space before a Latin word; as parts begins with an extra space, that
    // index equals the word's own start in text unless a longer run before it was shortened.
    const at = latin ? parts.lastIndexOf(` ${word} `) : text.lastIndexOf(word);
    if (at < 0) continue;
    // The place where the word ends decides, and its length breaks ties: 剑匣 gives 1.01 for 剑 and
    // 2.01 for 匣, so it is a gift. In 雪球 both 球 (2.01) and 雪球 (2.02) end at 2, and the longer one
    // makes it a snowman and not an orb. The length term must stay below 1 to remain a mere
    // tie-break.
    const score = at + word.length + word.length / 100;
    // With a strict comparison the earlier entry is kept on equal scores, so the order of the
    // table matters there.
    if (score > rank) [best, rank] = [entry, score];
  }
  return best;
}

/**
 * Gives null when no word fits, which lets formFor go on to the kind of the thing.
 */
export const formIn = (name: string) => wordIn(name)?.[1] ?? null;
