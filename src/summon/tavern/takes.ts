import { TakeType } from './TavernConst';

/** A kind of draw, and its place in the list of its tab. */
export interface Take {
  takeType: number;
  num: number;
}

interface TakeLook {
  name: string;
  icon: string;
  /** In a few words, who comes. */
  note: string;
}

/** How the kinds of draws are called. */
export const takeLooks: Readonly<Record<number, TakeLook>> = {
  [TakeType.BASIC]: { name: '普通召唤', icon: 'icon/funcicons/lantern.png', note: '稀有与史诗英雄常来做客' },
  [TakeType.FRIENDSHIP]: { name: '友情召唤', icon: 'icon/funcicons/heart.png', note: '以友情之名，结识四海英雄' },
  [TakeType.ADVANCED]: { name: '高级召唤', icon: 'icon/funcicons/summon.png', note: '传说英雄应星光而来' },
  [TakeType.WISHING]: { name: '星愿召唤', icon: 'icon/funcicons/magic.png', note: '选定一个阵营，只求想见的人' },
};
