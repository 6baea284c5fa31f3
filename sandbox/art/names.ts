import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { PROP_NAME } from '../../src/framework/util/constants';
import { ItemKind } from '../../src/records/itemKinds';
import { readTables } from '../../tools/data/tables';
import { ACTORS } from './figures/actors';
import { functionNames } from './functions';
import { rowsOf } from './rows';

const ROOT = fileURLToPath(new URL('../..', import.meta.url));

/** Names in quotes: pictures by their ending, skeletons by how they are made. Sheets are no pictures of their own. */
const PICTURE = /['"]((?!sheet)[a-z][\w/-]*(?:_png|_jpg|_fnt|\.png|\.jpg))['"]/gi;
/** What a tab with a picture is called after: one for the dark and one for the lit tab. */
const TAB = /\bdarkImg: '(\w+_\w+)'/g;
const SKELETON = /(?:createDB\(|setBgEft\(|\bdbName: |\beffect = )'(\w+)'/g;

const colours = '{lv,lan,zi,cheng,hong,fen,feng,jin,huancai}';
const camps = '{1,2,3,4,5,6,8,9}';

/** Names that the client puts together: with each of the words in braces. */
const COMPOSED = [
  // Marks of people and things
  `{com,avata_com,img_public}_camp_${camps}_png`,
  'com_camp_0_png',
  `com_camp_bai_${camps}_png`,
  'com_career_bai_{1,2,3,4}_png',
  'liandong_camp_0{1,2,3,5,6}_png',
  'avata_com_camp_b_{1,2,3,4,5,6}_png',
  'img_zhaohuan_{blue,purple,orange,blue_2,purple_2,orange_2,zhiye_1,zhiye_2,zhiye_3,zhiye_4}_png',
  '{com,img_public}_career_{1,2,3,4}_png',
  'com_rarity_{1,2,3}_png',
  'com_hero_box_{1,2,3,4,5,6}_2_png',
  'ui2/herorare/{s_,}yxsj_hero_mask{default,1,2,3,4,5,6}.png',
  `attrImg_{${PROP_NAME.join().toUpperCase()}}{,_1}_png`,
  'huhuan_{1301,1302,1303,1304,1305,1306}_png',
  `img_tips_pinzhidi_${colours}_png`,
  `img_pinzhikuang_${colours}_{1,2}_png`,
  `img_pinzhikuang_yuan_${colours}_png`,
  `img_pinzhikuang_xiaoyuan_${colours}_png`,
  'ui2/mingyunzhilun2/grayIcon/img_sxcc_gray{1,2,3,4}{1,2,3,4,5,6,7}.png',
  'img_{dunwei,sxcc_rare}_{1,3,5,7,9}_png',
  'img_wuhun_{lankong,zikong,chengkong,hongkong,fenkong,jinkong,xuancaikong}_png',
  'img_wuhuni_{xy,ss,cs,sh}_ysz_png',
  'icon/avatar/{small,head,pvpHead}/{1,2}.png',
  'icon/avatar/guild/guildHead_{1,2,3,4,5,6,7,8,9}.png',
  'icon/headSkin/1001.png',
  'icon_zhanmeng_{1,2}_png',
  'icon/chat/chat_sys_{1,2,3}.png',
  'icon/buff/buff_baoji.png',
  'wx_sub_icon{1,2}_png',
  'icon_lilian_{zonglan,jingji,zhandou,teshu}_{,xuanzhong_}ysz_png',
  // Screens
  'festival_lamp_{1,2,3,4,5}_png',
  'festival_plant_{1,2,3}_{1,2,3,4}_png',
  'festival_wish_{bare,made,granted}_png',
  'img_kfjjc_rank{1,2,3}_png',
  'hero_details_tab{0,1,2,3,4,5,7,9,10,11,12,13}_{select,unSelect}_png',
  `hero_details_back_${camps}_jpg`,
  'hero_equip_empty{0,1,2,3,4,5}_png',
  'icon_public_paiming_{1,2,3}_png',
  'img_yjwzs_pos_{4,5,6}_png',
  'com_rank_{1,2,3}{,_bg}_png',
  'img_zuduijingjichang_{sheng_ysz,bai_ysz,huo,shengdi,baidi}_png',
  'img_js_jiesuan_{tiaozhancehngon,tiaozhanshibai,sheng,bai}_ysz_png',
  'img_js_jiesuan_{hondi,landi}_png',
  'icon_duanwei_{1,2,3,4,5,6}_png',
  'img_benfuzhengbasai_title{1,2,3,4,5,6}_ysz_png',
  'img_sstz_{level,box}_{SSS,SS,S,A,B}_png',
  'img_sstz_level_{1,2,3,4,5}_png',
  'img_sstz_{1,2,3,4,5,6,7,8,9,10,11,12,13,14,15,16,17}_ysz_png',
  'dragon/ui/sstz_baoxiang{1,2,3,4,5}',
  'img_denglu_fu{1,2,3}_png',
  'img_zhucheng_beijing{1,2,3}{,_2}_png',
  'img_zhucheng_beijing4{,_2}_jpg',
  'fight/map/map_{001,002,003,004,005,006,007,008,009,010,011,012}/{behind1,1}.png',
  'img_zhandhoubuzheng_yingxiongzhanwei{1,2,3,4,5,6,7,8,9}_png',
  'img_zhandhoubuzheng_biandui{,xuanzhon}{1,2,3,4,5}_png',
  'login/cloud{0,1,2}.png',
  'login/spark{0,1,2,3,4}.png',
  `icon/funcicons/{${functionNames.join()}}.png`,
  'icon_tab_{hero,mail,shop,arena}_ysz_png',
  'tower_gate_{1,2,3,4,5}_png',
  'relic_tower_hard{1,2,3}_png',
  'ui2/bg/relic_tower{1,2,3}.jpg',
  'relicopen{1,2,3}_fnt',
  'icon_baoxiang_{lan,zi,cheng}_png',
  'img_tianxuanzhizhan_bx_{lan,zi,cheng}_png',
  'img_zfzd_{307,308,309,310,311,312}_png',
  'dragon/ui/{huorejinxingzhong,jijiangjiesuan}',
  'dragon/ui/relic_{guard1,guard2,lord1,lord2,lord3}',
  'campaign_level_{won,now,coming,boss,bossWon}_png',
  'bg_ymgj_{weikaiqi,beijing}_men{1,2,3}_png',
  'img_symg_baowudi{1,2,3}_png',
  'bg_ydmj_beijing{1,2,3}_{xia_jpg,shang_png}',
  'bg_ydmj_grid{1,2,3}_png',
  `icon/npcAll/{${leaders().join()}}.png`,
  'df_hand_{bu,jian,quan}{,2}_png',
  'img_huanjingshilian_{1,2,3,4,5}_png',
  'img_yaochihuanjing_shuxing{1,2,3,4}_png',
  'godep_book_xz{1,2,3,4,5,6,7,8,9,10,11,12}_png',
  'img_wjxx_{yingyue,yuying,yingxiao}{,2}_png',
  'img_fabao_zhuanpanzidi{1,2}_png',
  'attrImg_FBACK_{1,2}_png',
  'img_sxcc_daojudikuang{1,2,3}_png',
  'icon/heroBanner/{1002,1012,1025}.png',
  'img_qianwanghuode_ysz_png',
  // The peak championship
  'pean_num{1,2,3,4,5,6,7,8}_png',
  'peak_push_win_slogin{0,4,8,16}_png',
  'dragon/ui/zhigao{1,2,3}',
  'dragon/ui/{zhigaodiyi,zhigaodier}',
  'dragon/ui/liwu_{firework,phoenix}_big',
  // Contests
  'img_benfuzhengbasai_touxiangkuang{2,5}_png',
  'currency_{9027,9028,9029,9030,9031}_png',
  `icon/npcAll/{${Object.keys(rowsOf('HeroData')).join()}}.png`,
  'mc/fudai',
  // Spirits
  'spirit_bg_{0,1,2,3,4,5}_jpg',
  'spirit_tab_{1,2,3,4,5}_{1,2}_ysz_png',
  'icon_yeqian_lingtu{1,2}_ysz_png',
  'img_jljj_lun{1,2,3}_ysz_png',
  'btn_public_yeqian{1,2,3,4}_png',
  'img_zhiye{tanke,zhanshi,fashi,fuzhu}_{01,02,03}_png',
  'img_lingchong_{tanke,zhanshi,fashi,fuzhu}{01,02}_ysz_png',
  'img_zmxf_{tanke,zhanshi,fashi,fuzhu}{1,2}_ysz_png',
  'icon_zmxf_zhiye_{1,2,3,4}_png',
  '{relic,skill,club,boss,bounty_boss,donate,shop,army}_hall_png',
  'img_lingchong_jindutiao_{1,2,3,4,5}_png',
  `icon_lingchong_attr_{${blessings().join()}}_png`,
  'soul_point_{b,m,s}_{0,1}_png',
  'img_{yuanque,lingge,fangzhen}_01_png',
  'img_lingtu{yuanque,lingge,fangzhen}_ysz_png',
  'img_biaoti_lnjd{yq,lg,fz}_ysz_png',
  'img_biaoti_lt{yq,lg,fz}sx_ysz_png',
  '{spirit_di,spirit_rare,img_lingchong_pingzhi,spirit_egg_name,spirit_atlas_frame,spirit_atlas_frame_bg}{1,2,3}_png',
  `{icon/spirit/,ui2/spirit/atlas/fetter/fetter_spirit_,ui2/spirit/atlas/fetter/fetter_mask_}{${Object.keys(rowsOf('ElfLotteryAtlas')).join()}}.png`,
  'dragon/ui/fazhen_{lan,zi,cheng}',
  // The guild's adventure: a tile where a trap has snapped
  'map_5_png',
  // The bounty board
  'img_xuanshang_nandu_{1,2,3,4,5,6,7,8}_ysz_png',
  // Invitations to contests
  'img_jjcyqh_juese{1,2,3,4,5,7,8}_png',
  'img_jjcyqh_title{1,2,3,4,5,7,8}_ysz_png',
  // Contests that run, or settle
  'dragon/ui/{huorejinxingzhong,jijiangjiesuan}',
  // The king fight
  'kf_room_{1,2,3,4,5,7}_png',
  'icon_yeqian_sjsd{,2}_ysz_png',
  // The league of platforms
  `tier_name_{${Object.keys(rowsOf('PlatformLeagueTier')).join()}}_png`,
  'tier_{1,2,3,4,5,99}_png',
  `img_swjjc_tiaozhan_${camps}_png`,
  'icon_yeqian_{swjj,zszd,jcss,zzsd,ryzs,yzdt,yzxx,yzlx,yzph}{,2}_ysz_png',
  'img_yuezhan_{fqyz,yzjl,sclb}{,2}_ysz_png',
  `icon/npcAbattoir/{${Object.keys(rowsOf('HeroData')).join()}}.png`,
  // The contest for pillars
  'img_sjzd_layer_{num_1,num_2,num_3,num_4,1_ysz,2_ysz,3_ysz,4_ysz}_png',
  'icon_sjzd_dizuo_{1,2,3,4}_4_png',
  'bg_sjzd_beijing{lv,lan,zi,cheng}_jpg',
  'icon_cnegshudian_{lv,lan,zi,cheng}_png',
  'dragon/ui/{qing,lan,zi,huang}se{xuanzhong,daiji}',
  'dragon/ui/shengjingzhengduo_{lv,lan,zi,cheng}{,_ditai1,_ditai2,_ditai3,_ditai4,_liuguang}',
  'dragon/ui/1001qb',
  // What money buys
  'btn_fuli_yeqian_{rilibao,zhouliao,yueliao}{1,2}_png',
  'recharge_gems_{1,2,3,4,5,6,7}_png',
  'img_shouchong_{meishuzi1,meishuzi2,meishuzi3,zhezhao,zhezhao2}_png',
  'ui2/welfare/packs_{2,3,4,5}.jpg',
  // Merged servers
  'ui2/mergeActivity/ground_merge_{shop,exchange,signin,goals}.jpg',
  'ui2/mergeActivity/words_merge_{shop,exchange,signin,goals}.png',
  'img_hefuqingdian_{1,2,3,4,5,6,7,8}_png',
  'img_qirimubiao_day{1,2,3,4,5,6,7}_png',
  // Badges
  'img_bowuzhi_yeqian_{4,6,8}{,2}_png',
  'img_bowuzhi_title_{4,6,8}_png',
  'img_bowuzhi_{ydmj,ydmx}_ysz_png',
  'bg_bowuzhi_beijing{1,2,4}_jpg',
  'dragon/ui/{hunhuan,tujian_}{4,6,8}_{1,2}',
  'dragon/ui/yeqian_{lan,jin,hong}',
  'dragon/ui/yaolingsheng{ji,xing}',
  // Soul disks
  'ys_{ty,mty,bty}_{1,2,3,4}_png',
  'ys_ty_0_png',
  'img_shenpo_huan{1,2,3,4}_png',
  'com_item_rare_{4,6,8,10}_png',
  '{msz,msz_b,fz}_{1001,1002,1003,1004,1005}_png',
  'img_zhouka_meisuzi{1,2,3}_png',
  'vip_medal_{0,1,2,3,4,5,6,7,8,9,10,11,12,13,14,15}_png',
  // Rune spirits
  'img_biaoti_biaoti{1,2,3}_png',
  // Ascension
  'dengshen_rune_{1,2,3,4,5,6,7}_{0,1}_png',
  'img_dengshen_shenyin_{,pai}{1,2,3,4}_png',
  'bg_dengshen_shenyin{1,2,3,4}_jpg',
  // The puzzle of an event
  'ui2/puzzle/{garden_1002_1001,snow_1006_1010,harbour_1023_1012}.jpg',
  // Stories
  'plot{,2}_chapter_name{1,2,3,4,5}_png',
  'plot_role_{,mask_}{1,2,3,4,5}_png',
  'plot{,2,3,4,5}_act_{bg,timebg,title1}_png',
  'img_plotchat_bg{1,2,3}_png',
  'dragon/ui/{,nz_,ts_,ht_}guanqia',
  'dragon/ui/niumowangzhuti_xuanxiang',
  'dragon/ui/{,nz_,ts_,ht_,nmw_}tanchuang',
  'dragon/ui/{beijing1,beijing2,nz_sklh,nz_lhhb}',
  // Duels of fate
  'fateDuel_cha_{0,1,2,3,4,5}_png',
  'fateDuel_frame{0,10,11,12,13}_png',
  'dragon/ui/{,nz_,ts_,ht_,nmw_}zhangjie',
  // Monsters have no row that says which voices they have.
  `sound/s_cn/fight/bigskill/hv_bigskill_{${Object.keys(rowsOf('MonsterData')).join()}}.mp3`,
  // The round of islands
  'img_wwtxd_miracle{1,2,3,4,5,6}_png',
  'ui2/monopoly/gridIcon/{start,coin,luck}.png',
  'casual_game_{1,2}_png',
  // Gifts that are there for a while
  'img_xianshizengli_jiantou0{1,2}_png',
  'img_dunwei_{4,6,9,12}_png',
  'img_xianshilibao_800_ysz_png',
  // The music game
  'music_game_ball{1,2,3,4,5}_png',
  // Animations
  'dragon/entity/role{0,1}',
  'dragon/effect/baoqi',
  'dragon/ui/{1,2,3,4}hui',
  'dragon/ui/609{1,2,3,4}',
  `dragon/ui/Chap_{${Object.values(rowsOf('CamPassReward')).map(({ HeroNo }) => HeroNo).join()}}`,
  'dragon/ui/{loading,CloudDeispersal2,CloudDeispersal2_2,xianshizhaohuan001,tes_cs,putong_cs}',
  'dragon/ui/jiesuan{chenggong,shibai}_{chuxian,xunhuan,fuhaoxunhuan}',
  'dragon/ui/{txbk,kpbk}_{shen,banshen,huancai,honghuang,shenhua}',
  'dragon/ui/daojutx_{chuanshuo_cheng,shenhua_hong,buxiu_fen,qiyuan_jin,huancai_cai,huancaicai2}',
];

/** The heroes who stand for the layers of the endless camps. */
function leaders(): string[] {
  const camps = Object.entries(rowsOf('CampLongFightCnf')).filter(([name]) => name.startsWith('AvatarIcons'));
  return [...new Set(camps.flatMap(([, heroes]) => Object.values(heroes).map(String)))];
}

/** The attributes that can be blessed. */
function blessings(): string[] {
  const pools = Object.values(rowsOf('SpiritBaptizePool')) as unknown as { Attr: string }[][];
  return [...new Set(pools.flat().map(({ Attr }) => Attr))];
}

/** A name with each of the words that its braces hold. */
function* spelled(name: string): Generator<string> {
  const [hole, words] = /\{([^}]*)\}/.exec(name) ?? [];
  if (hole === undefined) yield name;
  else for (const word of words!.split(',')) yield* spelled(name.replace(hole, () => word));
}

/** An item that was put on is one of its kind: nobody pays with it. */
const WORN: readonly unknown[] = [ItemKind.EQUIP, ItemKind.SOUL_JADE, ItemKind.STONE, ItemKind.CHIP, ItemKind.SOUL];

/** How items look as a price, and in a circle. */
function ofItems(): string[] {
  return Object.values(rowsOf('ItemData')).flatMap(({ IconNo, Kind, IsCircle }) => [
    ...(WORN.includes(Kind) ? [] : [`icon/currency/propItem/small_item_${IconNo}.png`]),
    ...(IsCircle ? [`icon/itemCircle/${IconNo}.png`] : []),
  ]);
}

/** All that shows a hero in another look. */
function ofSkins(): string[] {
  const heroes = rowsOf('HeroData');
  const sales = Object.values(rowsOf('FashionSellData')) as unknown as { model: { HeroNo: number; FashionNo: number } }[];
  const announced = sales.map(({ model }) => `${model.HeroNo}_${model.FashionNo}`);
  return Object.entries(rowsOf('FashionData')).flatMap(([no, skins]) =>
    Object.keys(skins).flatMap((skin) => {
      const { Icon, Modle, Paint } = heroes[no]!;
      const heads = ['avatar/small', 'avatar/head', 'avatar/pvpHead'].map((folder) => `icon/${folder}/${Icon}_s${skin}.png`);
      const portraits = ['paint', 'skinPaint', 'fightCard'].map((folder) => `icon/${folder}/${Paint}_s${skin}.png`);
      const isAnnounced = announced.includes(`${no}_${skin}`);
      const sale = ['actpushtitlebg', 'actlimitbg', ...(isAnnounced ? ['actpushbg', 'actpushmask', 'actpushtimebg'] : [])];
      const effects = ['acttitle', 'actlimit', ...(isAnnounced ? ['actpushlight', 'actpushtitle'] : [])];
      return [
        `dragon/entity/${Modle}_s${skin}`, `icon/skinPaint/${Paint}.png`, `icon/npcPhoto/${no}_s${skin}.png`,
        `icon/npcAll/${no}_s${skin}.png`, ...heads, ...portraits,
        ...sale.map((part) => `img_fashion_${part}_${no}_${skin}_png`),
        ...effects.map((part) => `dragon/ui/fashion_${part}_${no}_${skin}`),
      ];
    }),
  );
}

/** The skeletons that have times: figures of battles, and those of screens. The tables name the effects of battles. */
function inAnimations(named: ReadonlySet<string>): string[] {
  const keys = (folder: string) =>
    readdirSync(join(ROOT, 'game/anim', folder)).flatMap((file) =>
      Object.keys(JSON.parse(readFileSync(join(ROOT, 'game/anim', folder, file), 'utf8'))),
    );
  return [
    ...keys('battle').map((name) => `dragon/entity/${name}`),
    ...[...Object.keys(ACTORS), ...keys('ui').filter((name) => !named.has(`dragon/effect/${name}`))].map((name) => `dragon/ui/${name}`),
  ];
}

/** The pages that show widgets and art to those who work on them: no player comes there. */
const FOR_US = /^gallery\/([^/]+$|kit\/|pages\/)/;

/** What the activities of theme events are about, as the server names it. */
function ofEvents(): string[] {
  const folder = join(ROOT, 'sandbox/activity/event');
  const texts = readdirSync(folder).map((file) => readFileSync(join(folder, file), 'utf8'));
  return texts.flatMap((text) => [...text.matchAll(/\bimage: '([\w-]+)'/g)].map(([, name]) => `ui2/themeBg/${name}.png`));
}

/** The pictures that the operator can have in another form. */
const alternates = (): string[] =>
  JSON.parse(readFileSync(join(ROOT, 'game/files/config/sexyUrl.json'), 'utf8')).map((path: string) => `sexy/${path}`);

/** What stands in quotes in the files of a folder. */
function inFiles(folder: string): string[] {
  const files = readdirSync(join(ROOT, folder), { recursive: true, encoding: 'utf8' });
  return files
    .filter((file) => /\.(ts|json)$/.test(file) && !file.endsWith('.test.ts') && !FOR_US.test(file))
    .flatMap((file) => {
      const text = readFileSync(join(ROOT, folder, file), 'utf8');
      const pictures = [...text.matchAll(PICTURE)].map(([, name]) => name!);
      const tabs = [...text.matchAll(TAB)].flatMap(([, name]) => [`${name}_ysz_png`, `${name}2_ysz_png`]);
      return [...pictures, ...tabs, ...[...text.matchAll(SKELETON)].map(([, name]) => `dragon/ui/${name}`)];
    });
}

/**
 * All pictures, skeletons and sounds that the tables and the windows are known to ask for, by name or address. What a
 * column is shown with stands in the type of its table.
 */
export function artNames(): string[] {
  const named = new Set([...COMPOSED.flatMap((name) => [...spelled(name)]), ...readTables().art]);
  const written = [...inFiles('game/tables'), ...inFiles('src')];
  return [...new Set([...written, ...alternates(), ...named, ...ofItems(), ...ofSkins(), ...ofEvents(), ...inAnimations(named)])].sort();
}
