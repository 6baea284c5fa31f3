/** What the pictures of words say, by the words of their names that tell them apart. */
const said = `
biaoti_chongzhi 充值|tittle_success8 演奏结束|relictower_explore2 可探索|relictower_explore1 探索中
huanjingshilian_dabiaoti 幻境试炼|huanjingshilian_1 初梦|huanjingshilian_2 浅梦|huanjingshilian_3 深梦|huanjingshilian_4 迷梦|huanjingshilian_5 噩梦
lingchong_jrtz 灵宠加入
yuanshenjihuo 元神激活|feishengchenggong 飞升成功|biaoti_feisheng 飞升
zbst 领悟神通|stxz 本命神通
chuangdaishengzhuang 穿戴圣装|qianghuachenggong 强化成功|fangrushengzhuang 放入圣装
tgjlylq 通关奖励已领取|tupochenggong 突破成功|gongmingchenggong 共鸣成功|shengjiechenggong 升阶成功
bpxf 帮派心法|cjbp 创建帮派|bplb_cz 重置|bplb_gm 改名|zhdb 限时任务|cdzb 穿戴装备|biaoti_ch 称号
xzsb 选择神兵|gaizaochenggong 改造成功|jinglianchenggong 精炼成功
fabao_zhuzhanwei 主战|fabao_xiezhanwei 协战|fabao_zhuanpanzidi1 主战位|fabao_zhuanpanzidi2 协战位|fabao_fabaoji 主|fabao_xiezhanji 协
dabiao_title 龙女降临|clzx 星辰塔|daojushiyon 道具使用|djsz 大奖设置|fabaobuzhen 法宝布阵
fabaogongming 法宝共鸣|fangruyingxiong 放入英雄|feixu 废墟追寻|fenxiang 分享|fqyz 发起约战|ghjp 更换奖品
glxq 概率详情|gnsz 功能设置|goumai 购买|biaoti_gm 改名|hecheng 合成|hgd 好感度|hyyb 好友佣兵|jcss 精彩赛事
jfph 积分排行|jhzz 江湖助战|qianwanghuode 前往获得|biaoti_jiangli 奖励|jiesuan_sj 战斗数据|jingcai 竞猜|jlxq 奖励详情|jlyl 奖励预览
lcbb 灵宠背包|lccz 灵宠重置|lcfh 灵宠孵化|lcsw 灵宠神位|lcsx 灵宠属性|lctj 灵宠图鉴|lcxz 灵宠选择|lczh 灵宠召唤
lingtu 灵图|lnjd 灵能节点|lt..sx 灵图属性|ltqp 聊天气泡|myzd 命运之殿|paihangbang 排行榜|pbjl 拍卖记录|phb 排行榜
phjl 排行奖励|biaoti_qh 强化|cjsm 抽奖说明|xyjl 心愿奖励|xuyuanrenwu 许愿任务|renwu 任务|rhll 每日秘境|rongyu 荣誉
ryzs 荣誉展示|biaoti_yzdt 约战大厅|biaoti_yzxx 我的约战|biaoti_yzlx 约战录像|biaoti_yzph 约战排行|biaoti_yzjl 约战记录|sclb 收藏列表|shezhi 设置|stxz 神通选择|swjjc 神武竞技场|swzf 神物祝福|sxsd 圣墟商店|sxyl 属性一览
syrw 盛宴任务|sysl 天空裂隙|biaoti_td 天道|tianmingchuandai 天命穿戴|tishi 提示|tjsx 图鉴属性|tupo 突破
txk 头像框|biaoti_tx 头像|biaoti_wuhun 武魂|wxzs 外形展示|xggg 修改公告|xjjl 星级奖励|xsdj 悬赏等级|xsrw 悬赏任务
biaoti_xt 仙体|xydj 幸运大奖|biaoti_ydmj 云端秘境|yijianhecheng 一键合成|yjxz 一键选择
smeltReturn 熔炼返还|yxcz 英雄重置|yxht 英雄回退|yxqs 英雄遣散|yxsj 英雄升阶|yxxz 英雄选择|zbst 装备神通|zhaohuanshuoming 召唤说明
zhaohuanjieguo 召唤结果|biaoti_zhaohuan 召唤|zhizundiantang 至尊殿堂|zhsm 召唤说明|zjdj 终极大奖|zszd 诸神之巅
biaoti_szzl 圣装战令|biaoti_qyzl 契约战令|biaoti_zwzl 专武战令|biaoti_lyzl 炼妖战令|biaoti_lczl 灵宠战令|biaoti_zzzl 至尊战令|zhizunzhanling 至尊战令|lingchongzhanling 灵宠战令|biaoti_zldj 战令等级
biaoti_sxmw 圣墟魔王|biaoti_syzw 试用专武|biaoti_lwcf 领悟赐福|biaoti_qljx 器灵觉醒
zzdf_dfzb 巅峰对决|zzdf_zzdt 至尊殿堂|cjzd 创建战队|xiangxi 详细|zdgm 战队改名|zdjjc 组队竞技场|zwjh 专武激活|zzsd 至尊商店|bowuzhi_ydmj 已达满级
sjzd_chenghao1 守柱人|sjzd_chenghao2 护境使|sjzd_chenghao3 凌霄卫|sjzd_chenghao4 神火使|sjzd_chenghao5 尊者|sjzd_chenghao6 圣墟之主
ydmx 已达满星|chuanchenshengji 传承升级|yijihuo 已激活|juexingdi 觉醒|guajishouyi 挂机收益|jihuochenggon 激活成功
pinjijiangli 评级奖励|shengjichengon 升级成功|shengxingchenggong 升星成功|fuhuachenggong 孵化成功|tequanjihuo 特权激活
huodejiangli 获得奖励|gongxihuode 恭喜获得
tiaozhancehngon 挑战成功|tiaozhanshibai 挑战失败|wujingshilian 无尽试炼|wujinshilian_biaoti 选择增益|zhenyingshilian 阵营试炼
lddfsjjks 赛季即将开始
jrtz 今日挑战|bcdfsswrw 本次赛事未入围|blbswks 比赛未开始|xcdfsswkq 下次赛事未开启|mrzg 每日折购|syz 使用中
wjh 未激活|jinpaizhong 竞拍中|wzgj 我最高价|xianshishuangbei 限时双倍|ccdd 传承大殿|public_chongzhi 重置
xldg 修炼洞宫
kebuqian 可补签|kelingqu 可领取|anquan 安全|kelue 可掠|kezhan 可占|cixuan 次选|shouxuan 首选|guaiwu_ermeng 噩梦
guaiwu_putong 普通|guaiwu_shouling 首领|gyyx 雇佣英雄|kunnan 困难|symg_put 普通|shengmishangdian 神秘商店
jingji_zb$ 争霸赛|jingji_kfzb 跨服争霸赛|jingji_txdf 天下巅峰|yijiewangzhesai 异界王者赛|jingji_wzdj 试剑天下|jingji_zdjj 组队竞技场|jingji_zdzb 组队争霸赛|star_king_11 尚未开启
jjcyqh_title1 争霸赛|jjcyqh_title2 跨服争霸赛|jjcyqh_title3 天下巅峰|jjcyqh_title4 异界王者赛|jjcyqh_title5 试剑天下|jjcyqh_title7 组队争霸赛|jjcyqh_title8 圣物巅峰战
zyzq 阵营之泉|wjxx_fu 副|wjxx_zhu 主|wuhuni_cs 传世|wuhuni_sh 神话|wuhuni_ss 史诗|wuhuni_xy 稀有|tiaoguo 跳过
xyxzthd_xs 限时|kezhi 克制|yilingqu 已领取|ylq 已领取|yjsh_chenggong 成功|yjsh_shibai 失败|jrshphb 今日伤害排行榜
qiandao_lq 领取|yxbb_tianfu 天赋|zhuzhan 助战|bpyz 帮派远征|slzb 圣灵争霸|zmdt 帮派大厅
zmjn 帮派技能|zmjx 帮派捐献|zmsd 帮派商店|zmsl 帮派试炼|zmss 悬赏首领|benfuzhengbasai_title1 青铜舵手|benfuzhengbasai_title2 白银舵手|benfuzhengbasai_title3 黄金船长
benfuzhengbasai_title4 翡翠船长|benfuzhengbasai_title5 紫晶统领|benfuzhengbasai_title6 云海霸主|bsq 比赛期|xsq 休赛期|zdq 组队期
zhengbasai_biaoyi 争霸赛|kuafuzhengbasai 跨服争霸赛|benfuzhengbasai_yingzhang 虚位以待|yishouqing 已售罄
sheng(li)?_ 胜利|bai_ysz 失败|shibai 失败|qiangsai 抢赛|xchl 新春豪礼|zzhl 至尊豪礼|hero_equip_tittle 英雄装备
godCome_title 神临|kszd_ysz 快速战斗|sjsd_ysz 试剑商店|sjtx_ysz 试剑天下|tzjl_ysz 挑战记录|xcqd_kbq 可补签|xcqd_klq 可领取
sc_xzyx 选择英雄|sc_djqh 点击切换|sc_xzsp 选择商品|bowuzhi_da 博物志|sxcc_biaoti2 魂骨放入|sxcc_rare_1 优秀|sxcc_rare_3 精良|sxcc_rare_5 史诗|sxcc_rare_7 传说|sxcc_rare_9 神话|touzijijin 投资基金|yongzhezhita 通关记录|80bfl 八折返利
sub_title_mine 我的订阅|^ygm_ 已购买|nameTitle 称号|appoint_title3 约战阵容|appoint_title9 约战战报|appoint_title 约战|^plot.*title 剧情|bq_xy 心愿|hrjxz 火热进行中|back27 双倍|skin_title_rongjin 熔金
df_flag_win 你赢了|df_flag_lose 你输了|df_flag_equal 平局|scissors_yf_01 胜利|scissors_yf_02 失败
com1_win 胜利|icon_win 胜利|com1_lose 失败|icon_fail 失败|com1_alr_get 已领取|helpTitle 帮助|success 成功
mijing_title_1 金币秘境|mijing_title_2 修为秘境|mijing_title_3 突破秘境|mijing_title_4 锻造秘境
richangfuben_1 简单|richangfuben_2 普通|richangfuben_3 困难|richangfuben_4 噩梦|richangfuben_5 炼狱|richangfuben_6 深渊|richangfuben_7 传说|richangfuben_8 神话
sstz_1_ysz 简单|sstz_2_ysz 普通|sstz_3_ysz 困难|sstz_4_ysz 噩梦1|sstz_5_ysz 噩梦2|sstz_6_ysz 噩梦3|sstz_7_ysz 噩梦4
sstz_8_ysz 地狱1|sstz_9_ysz 地狱2|sstz_10_ysz 地狱3|sstz_11_ysz 地狱4|sstz_12_ysz 地狱5|sstz_13_ysz 深渊1|sstz_14_ysz 深渊2|sstz_15_ysz 深渊3|sstz_16_ysz 深渊4|sstz_17_ysz 深渊5
peak_tit2$ 选手阵容|peak_tit3$ 对阵预览|peak_tit4$ 比赛回放|peak_tit5$ 比赛记录|peak_tit6$ 福袋|peak_tit7$ 我的竞猜|peak_tit8$ 热度奖励|peak_tit9$ 选择预测
peak_tit10$ 预测分布|peak_tit11$ 我的预测|peak_tit12$ 巅峰对决|peak_tit13$ 选手名单|peak_set_title 巅峰设置|peak28$ 巅峰对决|peak63$ 福袋
peak_rank_tit1$ 巅峰排行|peak_rank_tit2$ 资格榜|peak_rank_tit3$ 送礼排行
cardfood_share 求助食谱|shuangbei 双倍|sanbei 三倍|jiandan 简单|emeng 噩梦
`
  .trim()
  .split(/[|\n]/)
  .flatMap((pair) => {
    // A space parts pattern from text, and anything after a second space would be dropped, so
    // neither half may hold one. The first half is the source of a regular expression: `$` in
    // `peak_tit2$` and the dots in `lt..sx` have their special meaning. A choice with a bar cannot
    // be written in a pattern, because the list is split at bars before this point.
    const [name, text] = pair.split(' ');
    // Pieces without both halves vanish here, since `flatMap` unpacks the empty array to nothing.
    // The patterns are built once, when the module loads, so a malformed one throws then and not
    // at the first lookup. They carry no flags: capitals count, and `test` keeps no position
    // between calls.
    return name && text ? [[new RegExp(name), text] as const] : [];
  });

/** Syllables that names of pictures are made of, where no title of their own is known. */
const spoken = `
renwu 任务|jiangli 奖励|lingqu 领取|goumai 购买|zhaohuan 召唤|tiaozhan 挑战|shangdian 商店|shangcheng 商城
huodong 活动|libao 礼包|chongzhi 充值|shouchong 首充|yingxiong 英雄|fabao 法宝|lingchong 灵宠|zhuangbei 装备
beibao 背包
paihang 排行|jingji 竞技|bangpai 帮派|zhanmeng 帮派|haoyou 好友|youjian 邮件|shengji 升级|qianghua 强化|jinjie 进阶
tupo 突破|juexing 觉醒|jihuo 激活|hecheng 合成|fenjie 分解|duihuan 兑换|shezhi 设置|fanhui 返回|queding 确定
quxiao 取消|kaishi 开始|tiaoguo 跳过|jixu 继续|qiandao 签到|fuli 福利|zhanling 战令|yueka 月卡|zhouka 周卡
tequan 特权|guizu 贵族|mingyun 命运|shilian 试炼|maoxian 冒险|yuanzheng 远征|migong 迷宫|baozang 宝藏|xunbao 寻宝
jiacheng 加成|shuxing 属性|jineng 技能|tianfu 天赋|shuoming 说明|guize 规则|xiangqing 详情|yulan 预览|jilu 记录
liaotian 聊天|gonggao 公告|denglu 登录|zhuce 注册|jinru 进入|saodang 扫荡|buzhen 布阵|zhanli 战力|duanwei 段位
saiji 赛季|tuijian 推荐|kaifu 开服
`
  .trim()
  .split(/[|\n]/)
  .map((pair) => pair.split(' ') as [string, string]);

/** The words of a picture that is known by name. */
export const saidBy = (name: string): string | null => said.find(([word]) => word.test(name))?.[1] ?? null;

/** The text of a picture of words; null where its name tells none. */
export function titleOf(name: string): string | null {
  // The first pattern that fits wins, and it may fit anywhere in the name, so the order of the
  // list is part of its meaning. "biaoti_chongzhi" also contains the later `biaoti_ch`, but gives
  // 充值 because its own entry comes first. In the same way `tupochenggong` has to stand before
  // `tupo`, and `appoint_title3` before `appoint_title`. A new entry belongs above any shorter
  // pattern that its names contain.
  const known = saidBy(name);
  // A full title ends the search, so syllables are never added to it. `nameBoard` asks `saidBy`
  // directly and so does without the guess below.
  if (known) return known;
  // The guess reads the name from left to right, whatever the order of the table.
  // "huodong_chongzhi_libao" has its syllables at 0, 8 and 17 and becomes 活动充值礼包, although the
  // table has libao before chongzhi. `indexOf` finds the first place only, so a repeated syllable
  // counts once. Syllables that are absent give -1 and have to be filtered out before sorting, or
  // they would come to the front.
  const parts = spoken
    .map(([sound, text]) => [name.indexOf(sound), text] as const)
    .filter(([at]) => at >= 0)
    .sort(([a], [b]) => a - b);
  // At most three words are joined, the leftmost ones, which keeps a guessed title short: a fourth
  // syllable such as jilu at the end is dropped. With no syllable found the answer is null and not
  // an empty string; `poster` then draws no title.
  return parts.length ? parts.slice(0, 3).map(([, text]) => text).join('') : null;
}
