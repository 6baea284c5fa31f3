import { wordIn } from './forms';

/** Words that many names share, so that they tell nothing apart; colours are seen. */
const COMMON = /超级|高级|中级|初级|普通|史诗|传说|神话|万能|特殊|限时|碎片|灵宠|神通|豪华|至尊|[红橙黄绿蓝紫粉白黑金银铜的之小大超]|一[袋包箱瓶坛]/g;
/** What a name is about, where it stands beside a word of what is done or how it is. */
const SUBJECTS = /[风火水土木雷电冰雪星月云山海龙凤虎雀龟鹤狐仙神魔鬼魂心命天焰莲春夏秋秋冬贤友军元刀剑枪弓盾攻防血速暴闪铸纹髓]/g;
/** They end the names of all sorts of things. */
const ENDINGS = /[号器物品具件材料]$/;

/** The character that tells a thing from its like, or what it is where no form is known for it. */
export function signOf(name: string): string {
  const word = wordIn(name)?.[0];
  const rest = (word ? name.toLowerCase().replace(word, '') : name).replace(COMMON, '').replace(/[^\u4e00-\u9fff]/g, '');
  return word ? rest.match(SUBJECTS)?.at(-1) ?? rest[0] ?? '' : rest.replace(ENDINGS, '').at(-1) ?? '';
}
