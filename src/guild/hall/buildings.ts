/**
 * Lists the buildings of the guild's hall as plain data under a common shape. `onEntranceClick`
 * builds its table of ways from the keys here, so a changed key carries over there, while the
 * tests look buildings up by the literal text. `as const satisfies` checks each entry against the
 * shape and still keeps its exact values as types.
 */
export interface GuildBuilding {
  /**
   * Must differ from building to building: in the table of `onEntranceClick` a second equal key
   * would replace the way of the first.
   */
  readonly key: string;
  /** Its picture. */
  readonly img: string;
  readonly imgTitleName: string;
  /** The function behind it; -1 for none. */
  readonly funcId: number;
  readonly posBuild: readonly [x: number, y: number];
  /**
   * Seven buildings far apart share one pair, so this is an offset and not a place on the map.
   */
  readonly posName: readonly [x: number, y: number];
  readonly redNo: readonly number[];
  readonly sysRedNo?: readonly number[];
  /** Where the mark of a battle that goes on behind stands, and of which types. */
  readonly backFightComData?: { readonly x: number; readonly y: number; readonly types: readonly number[] };
  readonly isIosAuHide?: boolean;
}

/**
 * Changing this moves the names of all buildings but BOUNTY_BOSS, which has a pair of its own.
 */
const NAME = [25, 166] as const;
/**
 * Only the place is shared; RELIC adds type 12 and BOSS type 6, the numbers with which
 * `onEntranceClick` asks for the way back into a fight.
 */
const BACK = { x: 48, y: -10 } as const;

/** The buildings of the guild's hall, and where they stand on its map. */
export const GUILD_MC = {
  RELIC: {
    key: 'guildRelic', img: 'relic', imgTitleName: 'img_zhanmeng_slzb_ysz_png', funcId: 1179, posBuild: [960, 870], posName: NAME,
    redNo: [10612, 10613, 10614, 20901, 20902], backFightComData: { ...BACK, types: [12] }, isIosAuHide: true,
  },
  SKILL: {
    key: 'guildSkill', img: 'skill', imgTitleName: 'img_zhanmeng_zmjn_ysz_png', funcId: -1, posBuild: [490, 898], posName: NAME,
    redNo: [10608, 10609, 10611, 10610],
  },
  INFOMATION: {
    key: 'guildInfomation', img: 'club', imgTitleName: 'img_zhanmeng_zmdt_ysz_png', funcId: -1, posBuild: [735, 780], posName: NAME, redNo: [10601],
  },
  BOSS: {
    key: 'guildBoss', img: 'boss', imgTitleName: 'img_zhanmeng_zmsl_ysz_png', funcId: 1124, posBuild: [1058, 520], posName: NAME, redNo: [10604],
    backFightComData: { ...BACK, types: [6] }, isIosAuHide: true,
  },
  BOUNTY_BOSS: {
    key: 'guildBountyBoss', img: 'bounty_boss', imgTitleName: 'img_zhanmeng_zmss_ysz_png', funcId: -1, posBuild: [860, 1080], posName: [35, 171],
    redNo: [10615, 10616, 21901, 21902], isIosAuHide: true,
  },
  DONATE: {
    key: 'guildDonate', img: 'donate', imgTitleName: 'img_zhanmeng_zmjx_ysz_png', funcId: -1, posBuild: [518, 380], posName: NAME,
    redNo: [10602, 10603, 10605],
  },
  SHOP: {
    key: 'guildShop', img: 'shop', imgTitleName: 'img_zhanmeng_zmsd_ysz_png', funcId: -1, posBuild: [364, 620], posName: NAME, redNo: [16018],
    isIosAuHide: true,
  },
  ARMY: {
    key: 'army', img: 'army', imgTitleName: 'img_zhanmeng_bpyz_ysz_png', funcId: 1421, posBuild: [405, 1122], posName: NAME,
    redNo: [30301, 30303, 30304, 30305], sysRedNo: [29800, 30000, 29400, 30600, 30900, 31000], isIosAuHide: true,
  },
} as const satisfies Readonly<Record<string, GuildBuilding>>;
