/*
 * Lays out the window that explains a feast: a banner above three steps, each a picture with a
 * line of text beside it.
 */
import type { Parts } from '../../engine';
import { across, onPaper } from '../../ui/kit/look';

/**
 * Shared by the three texts; `as const` keeps `is` a literal, which the check against `Parts`
 * needs.
 */
const step = { is: 'Label', ...onPaper.body, left: 128, right: 40 } as const;
/**
 * The pictures stand 90 apart, at 334, 424 and 514, and each text starts 4 below the top of its
 * picture.
 */
const picture = { is: 'Picture', left: 44, width: 68, height: 68 } as const;

/** What a feast is about. */
export const GuildDishRechatgeSkin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 634, title: '盛宴开席', parts: {
      banner: { is: 'Banner', ...across, top: 70, width: 600, height: 238, source: 'feast_banner_png' },
      imgTask: { ...picture, top: 334, source: 'icon/funcicons/tasks.png' },
      labTask: { ...step, top: 338, text: '完成盛宴任务，收集新鲜食材。', height: 64, alignY: 'middle' },
      imgPot: { ...picture, top: 424, source: 'icon/funcicons/hotpot.png' },
      labPot: { ...step, top: 428, text: '把食材投入火锅，与帮派成员一起把它煮旺。', height: 64, alignY: 'middle' },
      imgGift: { ...picture, top: 514, source: 'icon/funcicons/giftPack.png' },
      labGift: { ...step, top: 518, text: '火锅每升一级，人人都有奖励；贡献越多，所得越多。', height: 64, alignY: 'middle' },
    },
  },
} satisfies Parts;
