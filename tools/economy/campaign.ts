import type { CampaignData, CampaignLevel } from '../../game/tables/pve/CampaignData';

/** The chapters in their order: the name of each, and the ground on which one fights there. */
const CHAPTERS: readonly (readonly [name: string, ground: number])[] = [
  ['云海启程', 1], ['浮空灯市', 2], ['雷鸣断崖', 3], ['沉星旧都', 4], ['天门之上', 5], ['碧波浅湾', 6],
  ['熔火环岛', 7], ['月下牧野', 8], ['幽风长峡', 9], ['无名碑林', 10], ['渔火夜港', 11], ['余烬深谷', 12],
  // Each thirteenth ground belongs to the opening story.
  ['千帆云原', 14], ['不夜琼楼', 15], ['回声石廊', 16], ['万灯古冢', 17], ['白玉天街', 18], ['倒悬之海', 19],
  ['铸星熔炉', 20], ['极光雪原', 21], ['坠龙裂谷', 22], ['太古遗殿', 23], ['归墟之门', 24], ['众星尽头', 25],
  ['九重云阙', 27], ['长明宫灯', 28], ['断桥天险', 29], ['星骸墓原', 30], ['万象天宫', 31], ['天外彼岸', 32],
];
/** The same grounds by night, or by day, in the order of their numbers: a chapter ends where it began, at the other time. */
const OTHER_TIME = [8, 5, 9, 10, 2, 11, 12, 1, 3, 4, 6, 7];
const NIGHTS = [2, 4, 8, 9, 11, 12];
/** Two places that the way leads through before, by chapters in turn; each is followed by itself at night. */
const WAYSIDES = [[101, 103], [107, 105], [109, 101], [103, 107], [105, 109]] as const;
const LEVELS = 10;
/** The levels that the player needs for the first chapters, and how many more for each later one. */
const OPEN = [1, 3, 5, 7, 8];
const LATER = 1;
/** Rewards of the dust that an item brings. */
const [DUST, MOST_DUST] = [110, 5];
const DUST_ITEM = 10045;

/** Three ways lead through the maps, and three that are their mirror images: after a dozen chapters others. */
function wayThrough(i: number): number {
  const dozen = Math.floor(i / 12), way = 1 + ((i + Math.floor(dozen / 2)) % 3);
  return dozen % 2 ? way + 3 : way;
}

const groundNo = (no: number) => `${no}`.padStart(3, '0');

/** Where a level is fought: the first three on the ground of the chapter, the next ones farther on. */
function placeOf(chapter: number, at: number): Pick<CampaignLevel, 'Back'> {
  const own = (CHAPTERS[chapter - 1]![1] - 1) % 13, isNight = NIGHTS.includes(own + 1);
  const [near, far] = WAYSIDES[(chapter - 1) % WAYSIDES.length]!;
  if (at <= 3 || at > LEVELS) return {};
  return { Back: groundNo(at <= 6 ? near + Number(isNight) : at < LEVELS ? far + Number(!isNight) : OTHER_TIME[own]!) };
}

/** What a minute of the hook brings: with each level so much more. */
const yields = (n: number) => [
  { Type: 'cash', Cnt: 60 + 9 * n }, { Type: 'heroexp', Cnt: 48 + 7 * n }, { Type: 'exp', Cnt: 8 + n },
];

function levelOf(chapter: number, at: number, isClosing = false): CampaignLevel {
  const PassNum = LEVELS * (chapter - 1) + at;
  return {
    PassNum, PassName: isClosing ? '通关' : `${chapter}-${at}`,
    OpenLevel: OPEN[chapter - 1] ?? OPEN.at(-1)! + LATER * (chapter - OPEN.length),
    ...(isClosing && { Closing: 1 }), ...placeOf(chapter, at),
    SureTime: 60, SureReward: yields(isClosing ? PassNum - 1 : PassNum),
    HookDustItemsRewardNo: { [DUST_ITEM]: DUST + Math.min(chapter, MOST_DUST) },
  };
}

/** All rows of the campaign, as `CampaignData.json` keeps them. */
export function campaignRows(): Record<number, CampaignData> {
  return Object.fromEntries(CHAPTERS.map(([ChapterName, ground], i) => {
    const chapter = i + 1, ids = Array.from({ length: LEVELS }, (_, at) => at + 1);
    const id = (at: number) => 1_000_000 + 10_000 * chapter + at;
    const PassId = Object.fromEntries(ids.map((at) => [id(at), levelOf(chapter, at)]));
    if (chapter === CHAPTERS.length) PassId[id(LEVELS + 1)] = levelOf(chapter, LEVELS + 1, true);
    const SoundId = chapter === 3 || chapter % 5 === 0 ? 3 : 2;
    return [chapter, { ChapterName, MapId: wayThrough(i), Back: groundNo(ground), SoundId, PassId }];
  }));
}

const line = (value: unknown) => JSON.stringify(value).replace(/(?<=[:,])(?=["{[\d])/g, ' ');

/** One line a level. */
export function campaignText(): string {
  const chapters = Object.entries(campaignRows()).map(([chapter, { PassId, ...row }]) => {
    const levels = Object.entries(PassId).map(([id, level]) => `    "${id}": ${line(level)}`);
    return `  "${chapter}": ${line(row).slice(0, -1)}, "PassId": {\n${levels.join(',\n')}\n  }}`;
  });
  return `{\n${chapters.join(',\n')}\n}\n`;
}
