import { take } from '../bag/bag';
import { tables } from '../data';
import type { Player } from '../Player';
import { refuse } from '../Refusal';
import { handlers } from '../rules';
import { slice } from '../slice';
import { numberOf, setNumber, setText } from './role';

declare module '../slice' {
  interface State {
    looks: Looks;
  }
}

/** What the player may show himself with, and how his city is decorated. */
export interface Looks {
  headFrames: number[];
  bubbles: number[];
  titles: number[];
  decoration: number;
}

export const looks = slice('looks', () => ({ headFrames: [1], bubbles: [1], titles: [], decoration: 1 }), {
  rich: () => ({ headFrames: [1, 2, 3], bubbles: [1, 2, 3], titles: [1, 2, 3], decoration: 1 }),
});

const rows = (ids: number[]) => ids.map((id) => ({ id }));
const heroNosOf = ({ state }: Player) => [...new Set(state.heroes.list.map((hero) => hero.HeroNo))];

export default handlers({
  /** The developer level: everybody is a developer here. */
  362: () => ({ is_open: 1 }),

  592: ({ state }) => ({ headFrameList: rows(state.looks.headFrames) }),

  568: (player, { headFrameId }) => {
    if (!player.state.looks.headFrames.includes(headFrameId)) refuse(211);
    setNumber(player, 'HeadFrame', headFrameId);
    return { headFrameId };
  },

  571: (player, { headFrameId }) => {
    const { looks } = player.state;
    const { ActivationItem } = tables.HeadFrameData[headFrameId] ?? refuse(211);
    if (ActivationItem && looks.headFrames.includes(headFrameId)) refuse(213);
    if (ActivationItem) take(player, ActivationItem, 1);
    looks.headFrames = [...new Set([...looks.headFrames, headFrameId])];
    return { headFrameList: rows(looks.headFrames) };
  },

  565: (player, { title1, title2 }) => {
    const { titles } = player.state.looks;
    if ([title1, title2].some((title) => title && !titles.includes(title))) refuse(211);
    if (title2 && !numberOf(player, 'PrivilegeTitle')) refuse(211);
    setNumber(player, 'Title', title1);
    setNumber(player, 'Title2', title2);
    return { title1, title2 };
  },

  593: (player) => ({ heroNos: heroNosOf(player), adventureImageList: [] }),

  576: (player, { adventureId, fashionNo, type }) => {
    if (!heroNosOf(player).includes(adventureId)) refuse(221);
    if (type === 1) setText(player, 'AdventureImage', `${adventureId}${fashionNo ? `_s${fashionNo}` : ''}`);
    else setNumber(player, 'Photo', adventureId);
    return { adventureId };
  },

  1670: ({ state }) => ({ bubbleList: rows(state.looks.bubbles) }),

  1669: ({ state }, { bubbleId }) => {
    if (!state.looks.bubbles.includes(bubbleId)) refuse(211);
    return { bubbleId };
  },

  1692: (player, { vip_state }) => {
    setNumber(player, 'VipState', vip_state ? 1 : 0);
    return { vip_state };
  },

  2659: ({ state }, { choose }) => {
    state.looks.decoration = choose;
    return { choose };
  },
});
