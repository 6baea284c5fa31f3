/** The contests that the banner of the hub can be about, as the server numbers them. */
export const ARENATYPES = {
  CHAMPION: 1, KUAFU_CHAMPION: 2, SKYPEAK: 3, STAR_KING: 4, KING_FIGHT: 5, TEAM_ARENA: 6, TOP_TEAM: 7,
} as const;

const pictures: Readonly<Record<number, { title: string; banner: string }>> = {
  [ARENATYPES.CHAMPION]: { title: 'img_jingji_zb_png', banner: 'img_jingji_mid4_png' },
  [ARENATYPES.KUAFU_CHAMPION]: { title: 'img_jingji_kfzb_png', banner: 'img_jingji_mid3_png' },
  [ARENATYPES.SKYPEAK]: { title: 'img_jingji_txdf_png', banner: 'img_jingji_mid5_png' },
  [ARENATYPES.STAR_KING]: { title: 'img_yjwzs_yijiewangzhesai_ysz_png', banner: 'img_jingji_mid8_png' },
  [ARENATYPES.KING_FIGHT]: { title: 'img_jingji_wzdj_png', banner: 'img_jingji_mid7_png' },
  [ARENATYPES.TEAM_ARENA]: { title: 'img_jingji_zdjj_png', banner: 'img_jingji_mid2_png' },
  [ARENATYPES.TOP_TEAM]: { title: 'img_jingji_zdzb_png', banner: 'img_jingji_mid2_png' },
};

/** How a contest looks on the banner. */
export class ArenaEnterHelper {
  static getSysTitle(type: number): string {
    return pictures[type]?.title ?? '';
  }

  static getSysBanner(type: number): string {
    return pictures[type]?.banner ?? '';
  }
}
