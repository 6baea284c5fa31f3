/*
 * Layout data without logic: a tall background, an empty group between the top strip and the foot,
 * and a foot with the back button, the tabs and the shop button.
 */
import type { Parts } from '../../engine';

export const HeroPlayBackSkin = {
  imgBack: { is: 'Picture', midX: 0, top: 0, width: 720, height: 1560, source: 'hero_campground_jpg' },
  viewGroup: { is: 'Group', left: 0, right: 0, top: 84, bottom: 136 },
  comTopView: { is: 'TopStrip', moneys: [0, 2] },
  foot: {
    is: 'BottomStrip', parts: {
      backBtn: { is: 'BackButton', left: 20, midY: 0 },
      tabs: { is: 'NavTabs', rowClass: 'HeroPlayBackTab', left: 150, right: 150, midY: 0 },
      btnShop: { is: 'IconButton', right: 16, midY: 4, scale: 0.9, icon: 'icon/funcicons/shop.png', label: '商店' },
    },
  },
} satisfies Parts;
