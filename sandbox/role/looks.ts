/*
 * Keeps which frames, bubbles and titles a player owns and which he shows, and answers the
 * messages that list or change them. What he owns lies in looks; the end of what is his for a
 * while lies apart in worn.ends, and the two have to change together. The handlers for frames and
 * titles call tidy first, so that nothing that has ended is listed or chosen. Heads, frames,
 * titles and the figure in the city are shown through the numbers and texts of the role, while the
 * bubble stays in worn.
 */
import { take } from '../bag/bag';
import { tables } from '../data';
import { lifting } from '../hero/heroes';
import { liftOf, lifts } from '../hero/lifts';
import type { Player } from '../Player';
import { refuse } from '../Refusal';
import { handlers } from '../rules';
import { slice } from '../slice';
import { numberOf, OWN_HEADS, setNumber, setText } from './role';

declare module '../slice' {
  interface State {
    looks: Looks;
    worn: Worn;
  }
}

/** What the player may show himself with, and how his city is decorated. */
export interface Looks {
  headFrames: number[];
  bubbles: number[];
  titles: number[];
  decoration: number;
}

export interface Worn {
  /** The bubble that he speaks in. */
  bubble: number;
  /** When the frames and titles end that do: "frame5", "title3". */
  ends: Record<string, number>;
  /** Titles that he has for a while each time that he comes in. */
  lent: number[];
}

/** So long, in seconds. */
const LENT = 300;

/**
 * The keys of a table are strings, but the lists of looks hold numbers.
 */
const all = (table: object) => Object.keys(table).map(Number);

export const looks = slice('looks', () => ({ headFrames: [1], bubbles: [1], titles: [], decoration: 1 }), {
  rich: () => ({ headFrames: [1, 2, 3], bubbles: [1], titles: [1, 2], decoration: 1 }),
  gods: () => ({
    headFrames: all(tables.HeadFrameData), bubbles: all(tables.BubbleData), titles: all(tables.NameTitleListCnf), decoration: 1,
  }),
});

export const worn = slice('worn', () => ({ bubble: 1, ends: {}, lent: [] }), { rich: () => ({ bubble: 1, ends: {}, lent: [3] }) });

/** All heroes are stronger for the frames and titles that the player has, but not for titles that he has for a moment. */
export const looksLift = lifts(({ state: { looks: { headFrames, titles }, worn: { lent } } }) => ({
  ...liftOf([
    ...headFrames.map((id) => tables.HeadFrameData[id]?.AttrMap ?? {}),
    ...titles.filter((id) => !lent.includes(id)).map((id) => tables.NameTitleAttrCnf[tables.NameTitleListCnf[id]?.AttrNo ?? 0] ?? {}),
  ]),
  skills: headFrames.flatMap((id) => tables.HeadFrameData[id]?.SkillId ?? []),
}));

/** How a look is written: "1001", or "1001_s2" in a skin. */
const lookOf = (hero: number, fashion = 0) => (fashion ? `${hero}_s${fashion}` : `${hero}`);

/** The head that others see is that of the hero; his own windows show the skin too. */
function showHead(player: Player, head: number, fashion = 0) {
  // The text of an earlier skin has to go first, or it would outlive a change to a head without
  // one.
  delete player.state.role.texts.Photo;
  setNumber(player, 'Photo', head);
  if (fashion) setText(player, 'Photo', lookOf(head, fashion));
}

/** The hero in the city changes with his heroes. */
export function dressFigure(player: Player, hero: number, fashion: number): void {
  const { AdventureImage = '' } = player.state.role.texts;
  // The skin is cut off before comparing, so "1001_s2" still counts as hero 1001. Another hero in
  // the city is left alone.
  if (AdventureImage.split('_s')[0] === `${hero}`) setText(player, 'AdventureImage', lookOf(hero, fashion));
}

/** A skin has gone back: the player shows himself without it. */
export function undress(player: Player, hero: number, fashion: number): void {
  // The whole look is compared here, skin included: a hero shown in another skin keeps it.
  const { AdventureImage, Photo } = player.state.role.texts, look = lookOf(hero, fashion);
  if (AdventureImage === look) setText(player, 'AdventureImage', `${hero}`);
  if (Photo === look) showHead(player, hero);
}

/**
 * Several heroes can share one HeroNo; each number is listed once.
 */
const heroNosOf = ({ state }: Player) => [...new Set(state.heroes.list.map((hero) => hero.HeroNo))];

/** What has ended is taken off, and away. */
function tidy(player: Player): Looks {
  const { state: { looks, worn }, world } = player;
  for (const [what, at] of Object.entries(worn.ends)) {
    if (at > world.now) continue;
    // "frame5" gives the kind "frame" and the id "5". Every key of ends must have this shape.
    const [, kind, id] = /^(\D+)(\d+)$/.exec(what)!;
    const isTitle = kind === 'title', list = isTitle ? looks.titles : looks.headFrames;
    // Whoever sets an end must also put the id in the list: for a missing one indexOf gives -1,
    // and splice would take away the last entry instead.
    lifting(player, () => list.splice(list.indexOf(Number(id)), 1));
    delete worn.ends[what];
    // A title can be worn in either of two places, so both are looked at. Without it the place is
    // empty, 0, while a frame falls back to number 1, which a player has from the start.
    for (const key of isTitle ? ['Title', 'Title2'] : ['HeadFrame']) {
      if (numberOf(player, key) === Number(id)) setNumber(player, key, isTitle ? 0 : 1);
    }
  }
  return looks;
}

function framesOf(player: Player) {
  const { headFrames } = tidy(player), { ends } = player.state.worn;
  // Frames tell the seconds that are left, unlike the titles of 3112, which tell the moment of
  // their end.
  const leftOf = (id: number) => (ends[`frame${id}`] ? { leftTime: ends[`frame${id}`]! - player.world.now } : {});
  return { headFrameList: headFrames.map((id) => ({ id, ...leftOf(id) })) };
}

/** Pictures of the player: himself, his heroes, and what he has unlocked. */
function avatarsOf(player: Player) {
  // Sex 0 picks head 2, any other value head 1.
  const own = OWN_HEADS[numberOf(player, 'Sex') ? 1 : 0];
  const unlocked = player.state.unlocked.filter((no) => tables.ItemHeroIcon[no]);
  const skins = player.state.skins.owned.map(({ hero, fashion }) => ({ hero_no: hero, fashion_no: fashion }));
  return [...[own, ...unlocked].map((special_no) => ({ special_no })), ...heroNosOf(player).map((hero_no) => ({ hero_no })), ...skins];
}

export default handlers({
  enters({ state: { looks, worn }, world }) {
    for (const title of worn.lent) {
      // The time starts anew with each entry: who comes in at 1000 has the title until 1300.
      worn.ends[`title${title}`] = world.now + LENT;
      // No lifting is needed here, since looksLift leaves lent titles out.
      if (!looks.titles.includes(title)) looks.titles.push(title);
    }
  },

  everyMinute: (player) => void tidy(player),

  /** The developer level: everybody is a developer here. */
  362: () => ({ is_open: 1 }),

  592: (player) => framesOf(player),

  568: (player, { headFrameId }) => {
    if (!tidy(player).headFrames.includes(headFrameId)) refuse(211);
    setNumber(player, 'HeadFrame', headFrameId);
    return { headFrameId };
  },

  571: (player, { headFrameId }) => {
    // Tidying first makes a frame that has ended count as not owned, so that below it is added and
    // lifts the heroes again.
    const looks = tidy(player), { ends } = player.state.worn, key = `frame${headFrameId}`;
    const { ActivationItem, ActivationItemNum = 1, TermTime } = tables.HeadFrameData[headFrameId] ?? refuse(211);
    const isOwned = looks.headFrames.includes(headFrameId);
    if (!ActivationItem && !isOwned) refuse(211);
    // Without a term a second activation would use up the item and bring nothing.
    if (ActivationItem && isOwned && !TermTime) refuse(213);
    if (ActivationItem) take(player, ActivationItem, ActivationItemNum);
    // Time that is left is not lost: at 1000, with an end at 1500, a term of 600 leads to 2100;
    // without an end it leads to 1600.
    if (TermTime) ends[key] = Math.max(player.world.now, ends[key] ?? 0) + TermTime;
    if (!isOwned) lifting(player, () => looks.headFrames.push(headFrameId));
    return framesOf(player);
  },

  565: (player, { title1, title2 }) => {
    const { titles } = tidy(player);
    // A title of 0 means none and needs no owning.
    if ([title1, title2].some((title) => title && !titles.includes(title))) refuse(211);
    // The second place is for those with the privilege, and cannot repeat the first title.
    if (title2 && (!numberOf(player, 'PrivilegeTitle') || title1 === title2)) refuse(211);
    setNumber(player, 'Title', title1);
    setNumber(player, 'Title2', title2);
    return { title1, title2 };
  },

  3110: (player) => ({ avatars: avatarsOf(player) }),

  3111: (player, { hero_no, fashion_no, special_no }) => {
    // A special number goes before the hero. A picture without a fashion counts as fashion 0, so
    // the plain hero is not found when a skin is asked for.
    const isWanted = (one: { hero_no?: number; fashion_no?: number; special_no?: number }) =>
      (special_no ? one.special_no === special_no : one.hero_no === hero_no && (one.fashion_no ?? 0) === fashion_no);
    // The choice is held against the same list that 3110 sends.
    if (!avatarsOf(player).some(isWanted)) refuse(fashion_no ? 3510 : 221);
    showHead(player, special_no || hero_no, fashion_no);
    return { photo: special_no || hero_no };
  },

  3112: (player) => {
    const { titles } = tidy(player), { ends } = player.state.worn;
    // A title that is his for good has no end, and its time stays undefined.
    return { titles: titles.map((title_no) => ({ title_no, time: ends[`title${title_no}`] || undefined })) };
  },

  593: (player) => {
    const heroNos = heroNosOf(player), { owned } = player.state.skins;
    const fashionsOf = (heroNo: number) => owned.filter(({ hero }) => hero === heroNo).map(({ fashion }) => fashion);
    return { heroNos, adventureImageList: heroNos.map((heroNo) => ({ heroNo, fashions: fashionsOf(heroNo) })) };
  },

  576: (player, { adventureId, fashionNo, type }) => {
    if (!heroNosOf(player).includes(adventureId)) refuse(221);
    if (fashionNo && !player.state.skins.owned.some(({ hero, fashion }) => hero === adventureId && fashion === fashionNo)) refuse(3510);
    // Type 1 dresses the figure in the city; any other type changes the head.
    if (type === 1) setText(player, 'AdventureImage', lookOf(adventureId, fashionNo));
    else showHead(player, adventureId, fashionNo);
    return { adventureId };
  },

  1670: ({ state: { looks, worn } }) => ({ bubbleList: looks.bubbles.map((id) => ({ id, use: id === worn.bubble })) }),

  1669: ({ state: { looks, worn } }, { bubbleId }) => {
    if (!looks.bubbles.includes(bubbleId)) refuse(211);
    worn.bubble = bubbleId;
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
