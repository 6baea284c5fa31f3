/*
 * Turns ids and names into the places of pictures. Usually a folder from `resDirs`, a fixed prefix
 * and a file ending are simply joined; some functions first look up an icon number in the tables
 * of `Conf`. Those tables are read at each call, so they must be filled before the call, not
 * before the import. Folder and name are joined without a separator, so a folder has to bring its
 * own closing slash. Nothing is kept between calls, and whether a file exists is not checked.
 */
import { Conf } from '../config/Conf';
import * as at from './resDirs';

type Id = number | string;

/** What a skin adds to the name of a resource. */
export const SNo = (skin?: number): string => (skin ? `_s${skin}` : '');

/**
 * Takes the hero's icon number from the table, or the given number if there is no row: with Icon
 * 50 for hero 5, skin 2 gives "50_s2", and an unlisted 1001 gives "1001_s2".
 */
const headOf = (heroNo: number, skin?: number) => `${Conf.HeroData[heroNo]?.Icon ?? heroNo}${SNo(skin)}`;

/**
 * Real items come before virtual ones when both tables have the number. A name such as "cash"
 * becomes NaN, finds no real item and goes on to the virtual table. Without a row in either, the
 * id itself is the icon.
 */
const iconOf = (itemNo: Id) => Conf.ItemData[+itemNo]?.IconNo ?? Conf.ItemVirtualData[itemNo]?.IconNo ?? itemNo;

/**
 * Without a row the answer is undefined, not a name; with ImgRes "emblem" it is "emblem_png", or
 * "emblem_s_png" for the small one.
 */
const emblem = (row: { ImgRes: string } | undefined, small: boolean) => row && `${row.ImgRes}${small ? '_s' : ''}_png`;

/** Where the art of a thing lies: an address from the root of all resources, or a name that ends in "_png". */
export class PathUtil {
  /**
   * These are arrow functions that do not use `this`, so they can be handed over without the
   * class.
   */
  static getNameTitleIconPath = (id: Id) => `${at.RES_DIR_ICON_NAME_TITLE}${id}.png`;
  // icon/avatar/guild/guildHead_{1..9}.png
  static getGuildHeadPath = (id: Id) => `${at.RES_DIR_ICON_AVATAR_GUILD}guildHead_${id}.png`;
  static getGuildHeadBtmPath = (id: Id) => `${at.RES_DIR_ICON_AVATAR_GUILD}guildBtm_${id}.png`;
  static getGuildDanPath = (id: Id) => `${at.RES_DIR_ICON_GUILD_DAN}guildDan_${id}.png`;
  /**
   * The id goes in unchanged, with no look into the hero table. Don't give a function with a
   * `skin` directly to `map`: the index would arrive as the skin.
   */
  static getTakeCardHeroIconPath = (id: Id, skin?: number) => `${at.RES_DIR_TAKECARD_HERO_ICON}${id}${SNo(skin)}.png`;
  static getFightHeroIconPath = (id: Id, skin?: number) => `${at.RES_DIR_FIGHT_HERO_ICON}${id}${SNo(skin)}.png`;
  static getTavernHeroIconPath = (id: Id) => `${at.RES_DIR_TAVERN_HERO_ICON}${id}.png`;
  // icon/chat/chat_sys_{1..3}.png
  static getSysHeadIconPath = (id: Id) => `${at.RES_DIR_SYS_HEAD}chat_sys_${id}.png`;
  static getElfHeadPath = (id: Id) => `${at.RES_DIR_ELF_HEAD}elfHead_${id}.png`;
  static getIconPath = (no: Id) => `${at.RES_DIR_ICON_ITEM}${iconOf(no)}.png`;
  /**
   * Looks only among real items; an unlisted number is used as the icon number itself.
   */
  static getCircleIconPath = (no: number) => `${at.RES_DIR_ICON_ITEM_CIRCLE}${Conf.ItemData[no]?.IconNo ?? no}.png`;
  /**
   * Looks only among virtual items, so with IconNo 3 for "cash" the file is "currency_3.png".
   */
  static getVirtualPath = (no: Id) => `${at.RES_DIR_VIRTUAL}currency_${Conf.ItemVirtualData[no]?.IconNo ?? no}.png`;
  static getSmallIconPath = (no: number) => `${at.RES_DIR_SMALLICON}small_item_${Conf.ItemData[no]?.IconNo ?? no}.png`;
  static getBigIconPath = (id: Id) => `${at.RES_DIR_BIG_ICON_ITEM}${id}.png`;
  static getSkillImgPath = (id: Id) => `${at.RES_DIR_ICON_SKILL}${id}.png`;
  /**
   * Goes through the hero table, unlike the functions that put the id straight into the name.
   */
  static getAvatarSmallImgPath = (no: number, skin?: number) =>
    `${at.RES_DIR_ICON_AVATAR_SMALL}${headOf(no, skin)}.png`;
  // icon/avatar/{small,head,pvpHead}/{1,2}.png
  static getHeadImgPath = (no: number, skin?: number) => `${at.RES_DIR_ICON_AVATAR_HEAD}${headOf(no, skin)}.png`;
  static getPvpHeadImgPath = (no: number, skin?: number) => `${at.RES_DIR_ICON_PVP_HEAD}${headOf(no, skin)}.png`;
  static getFashionBgPath = (id: Id, skin?: number) => `${at.RES_DIR_ICON_SKIN_BG}${id}${SNo(skin)}.jpg`;
  static getFashionBgPathByName = (name: string) => `${at.RES_DIR_ICON_SKIN_BG}${name}.jpg`;
  /**
   * Shares its folder with the small hero heads; the prefix keeps the two apart.
   */
  static getGuildBossAvatarPath = (id: Id) => `${at.RES_DIR_ICON_AVATAR_SMALL}guildBossHead_${id}.png`;
  static getBossDieImgPath = (id: Id) => `${at.RES_DIR_ICON_BOSS}Boss_${id}.png`;
  static getHeroImgPath = (id: Id) => `${at.RES_DIR_ICON_NPC}${id}.png`;
  static getHeroCardImgPath = (id: Id, skin?: number) => `${at.RES_DIR_ICON_NPC_ALL}${id}${SNo(skin)}.png`;
  static getHeroPhotoImgPath = (id: Id, skin?: number) => `${at.RES_DIR_ICON_NPC_PHOTO}${id}${SNo(skin)}.png`;
  static getHeroAbattoirImgPath = (id: Id, skin?: number) => `${at.RES_DIR_ICON_NPC_ABATTOIR}${id}${SNo(skin)}.png`;
  static getHeroGodCardImgPath = (id: Id) => `${at.RES_DIR_ICON_GODNPC}${id}.png`;
  /**
   * The name must already hold any skin ending, as in "1001_s2"; the folder is that of
   * `getHeroCardImgPath`.
   */
  static getImgByCompleteName = (name: string) => `${at.RES_DIR_ICON_NPC_ALL}${name}.png`;
  static getHeroPaintPath = (id: Id, skin?: number) => `${at.RES_DIR_ICON_PAINT}${id}${SNo(skin)}.png`;
  static getHeroSkinPaintPath = (id: Id, skin?: number) => `${at.RES_DIR_ICON_SKIN_PAINT}${id}${SNo(skin)}.png`;
  static getHeroNamePath = (id: Id, variant: Id) => `${at.RES_DIR_ICON_NAME}hero_name_${id}_${variant}.png`;
  static getBuffPath = (id: Id) => `${at.RES_DIR_ICON_RELICBUFF}${id}.png`;
  // icon_zhanmeng_{1,2}_png
  static getSexSource = (sex: number) => `icon_zhanmeng_${sex + 1}_png`;
  static getGoddessSkillIcon = (id: Id) => `${at.RES_QUEEN_SKILL_ICON}${id}.png`;
  static getMazeSkillIcon = (id: Id) => `${at.RES_DIR_ICON_MAZESKILL}${id}.png`;
  static getRuneSkillIcon = (id: Id) => `${at.RES_DIR_ICON_RUNESKILL}${id}.png`;
  static getFuncIcon = (id: Id) => `${at.RES_DIR_ICON_FUNC}${id}.png`;
  /**
   * Expects the number of the icon; `getHeadSkinById` starts from the number of the frame and ends
   * here.
   */
  static getHeadSkin = (id: Id) => `${at.RES_DIR_HEADSKIN}${id}.png`;
  // icon/headSkin/1001.png
  static getHeadSkinById = (id: number) => PathUtil.getHeadSkin(Conf.HeadFrameData[id]?.IconId ?? id);
  static getChatEmojiImg = (id: Id) => `${at.RES_DIR_CHAT_EMOJI}${id}.png`;
  static getEndleeBuff = (id: Id) => `${at.RES_DIR_END_BUFF}${id}.png`;
  static readonly selfBg = 'img_jingji_paihang_liebiaodi_png';
  // com_rank_{1..3}_bg_png
  static otherBg = (rank: Id) => `com_rank_${rank}_bg_png`;
  static readonly selfRank = 'img_jingji_paimingdi1_png';
  // com_rank_{1..3}_png icon_public_paiming_{1..3}_png
  static topRank = (rank: Id) => `com_rank_${rank}_png`;
  static top3Rank = (rank: Id) => `icon_public_paiming_${rank}_png`;
  // ui2/monopoly/gridIcon/{start,coin,luck}.png
  static monopolyIcon = (id: Id) => `${at.RES_MONOPOLY_ICON}${id}.png`;
  static previewBanner = (id: Id) => `${at.RES_DIR_UI_2}preview/preview_banner_${id}.png`;
  static getThemeTabIcon = (name: string) => `${at.RES_DIR_UI_2}themeTab/${name}.png`;
  static getSpititDraw = (id: Id) => `${at.RES_DIR_ICON}spirit/${id}.png`;
  static getSpiritFetterBg = (id: Id) => `${at.RES_DIR_UI_2}spirit/atlas/fetter/fetter_item_bg${id}.png`;
  static getSpiritFetterImg = (id: Id) => `${at.RES_DIR_UI_2}spirit/atlas/fetter/fetter_spirit_${id}.png`;
  static getSpiritFetterMask = (id: Id) => `${at.RES_DIR_UI_2}spirit/atlas/fetter/fetter_mask_${id}.png`;
  static getSpiritFetterTit = (id: Id) => `${at.RES_DIR_UI_2}spirit/atlas/fetter/fetter_item_tit${id}.png`;
  /**
   * For id 3, true gives "ny_picture_3.png" and false "ny_picture_tab_3.png".
   */
  static getNyPicvtureImg = (picture: boolean, id: Id) =>
    `${at.RES_DIR_UI_1}theme_nyPicture/ny_picture_${picture ? '' : 'tab_'}${id}.png`;
  static getNyPicvtureDescImg = (id: Id) => `${at.RES_DIR_UI_1}theme_nyPicture/content_${id}.png`;
  static getChatBubble = (id: Id) => `${at.RES_DIR_UI_2}bubble/${id}.png`;
  /**
   * The file brings its own ending. Without one the answer is an empty text, not the bare folder.
   */
  static getWelfareActImg = (file?: string) => (file ? `${at.RES_DIR_UI_2}welfare/${file}` : '');
  static getHolyNameImg = (id: Id) => `${at.RES_DIR_ICON}holyName/holyName_${id}.png`;
  /**
   * Undefined for an id that has no row, so callers have to allow for that.
   */
  static getLegionIconImg = (id: number, small = false) => emblem(Conf.ArmyClubIconData[id], small);
  static getLegionFlagImg = (id: number, small = false) => emblem(Conf.ArmyClubPhotoData[id], small);
  static getWelcomeNewBanner = (name: string) => `${at.RES_DIR_UI_1}back/banner/${name}.png`;
  /**
   * Here too the file brings its own ending, while the banner above gets ".png" added.
   */
  static getWelcomeDoubleImg = (file: string) => `${at.RES_DIR_UI_1}back/double/${file}`;
  // ui2/mergeActivity/ground_merge_{shop,exchange,signin,goals}.jpg ui2/mergeActivity/words_merge_{shop,exchange,signin,goals}.png
  static mergeImg = (name: string, png = true) => `${at.RES_DIR_UI_2}mergeActivity/${name}.${png ? 'png' : 'jpg'}`;
  static destinySkillImg = (id: Id) => `${at.RES_DIR_ICON_DESTINYRUNESKILL}${id}.png`;
  /**
   * The caller names the folder, which must end in a slash.
   */
  static getFindDifBgImg = (id: Id, folder: string) => `${folder}img_zhaocha_lihui${id}.png`;
  static getImaginePuzzleBg = (id: Id) => `${at.RES_DIR_UI_1}imaginePuzzle/bg/ip_bg_${id}.jpg`;
  static getImaginePuzzleItem = (id: Id, piece: Id) =>
    `${at.RES_DIR_UI_1}imaginePuzzle/item/ip_item_${id}_${piece}.png`;
  // icon/buff/buff_baoji.png
  static getBuffIcon = (name?: string) => `${at.RES_DIR_ICON_BUFF}${name || 'buff_baoji'}.png`;
  static getHolySkill = (id: Id) => `${at.RES_HOLY_SKILL}${id}.png`;
  static getAppointmentRoleIcon = (id: Id) => `${at.RES_DIR_ICON}appointmentRole/${id}.png`;
}
