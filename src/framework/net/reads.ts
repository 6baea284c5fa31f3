/** How questions are called that only ask, whatever they are asked with. */
const READS = [
  /(ui|rank|list|records?|history|log|detail|preview|query|recover|chapters?)$/i,
  /(shops?|day|time|cfg|manual|members?|players|fights)$/i,
  /^(get_trans|battle_preset)$/,
  /^(get|see|view|read|find)_?\w*(info|data|open|attr|score|formation|heros?|comment)$/i,
];
/** Names that also those have that set something; but then they say what. */
const READS_WITHOUT_DATA = /(info|data|opengm|isfirst)$/i;
const CHANGES = /^(add|del|set|save|reset|close|change|buy)/i;
/** They only ask, though their names don't say so. */
const ALSO = new Set([
  'AfterFight', 'all', 'all_camp', 'all_career', 'ally_heros', 'AreaInfo', 'arena_match', 'Avatars', 'BackReward',
  'battle_info', 'BattleInfo', 'Beds', 'Big_Pay', 'boss_enter', 'BossInfo', 'BossReward', 'CatNotice', 'CatSuggestBox',
  'chouka_limited_task', 'cloudtop_arena_empty', 'club_Request', 'dan_formation', 'Empty', 'empty', 'fateful_rankreward',
  'First_Pay', 'Forge_OneKeyInfo', 'formation_full', 'FormationCurPlanInfo', 'GetBattleAck', 'GetHeatTask',
  'GetHeroTrialExclusive', 'GetRankXls', 'GetRecored', 'GetSurname', 'GetSweepType', 'GetTierMatch', 'GetTierRole',
  'GetUidVideo', 'helpers', 'hero_brokers', 'hero_comment', 'hero_formations', 'hero_nextgrade_score', 'HeroCanDel',
  'hire_lobby', 'hired', 'info', 'Interface_Info', 'issell', 'jade_act', 'kills_reward', 'LookOre', 'LookShare',
  'luckybag_heartinfo', 'luckybag_iteminfo', 'main', 'MapInfo', 'Monster_Info', 'MonsterInfo', 'onekeypackage_check', 'OreInfo',
  'package_Check', 'PassCase', 'passes', 'pre_arrange', 'pre_match', 'quickbuy_info', 'rank_info', 'rank_rewards', 'RareCost',
  'red', 'redpack_see_info', 'rep_arrange', 'rep_map_arrange', 'Report', 'reset_preview', 'resetinfo', 'ResetReview',
  'rewardtask_Hero', 'rise_uid', 'room', 'rune_rinfo', 'sales', 'sections', 'Seven_Task_Data', 'ships', 'states',
  'TargetReward', 'task_info', 'Titles', 'tower_ChooseTower', 'trans_slot', 'Triumphal_Monument_Hero', 'txranking_view_heros',
  'view_player', 'worn_pyx', 'WriteWish_GetBarrages',
]);

/** By their numbers: they only ask, in the words of a deed. */
const QUESTIONS = new Set([1366, 1367, 1370, 1371, 1373, 1375, 1376, 1800, 2589, 2669, 2676, 2682, 2685, 2738]);
/** By their numbers: what they are called says that they only ask, but they take, pay or turn something. */
const DEEDS = new Set([1590, 1602, 1689, 1700, 1759, 1764, 1791, 1797, 1851, 1958, 2425, 2540, 2681, 2699, 2759, 3540]);

/** By their numbers: what the client notes by itself, and the line-ups that it shows before a battle. */
const UNMISSED = new Set([
  410, 444, 461, 516, 717, 735, 782, 816, 982, 1031, 1092, 1124, 1391, 1415, 1583, 1790, 1805, 2114, 2126, 2432, 2518, 2548, 2576, 2604,
  2746, 2762, 2811, 3150, 4187, 4854, 4861,
]);

/** Does a question of that number and type only ask, so that asking twice does no harm? */
export function isRead(id: number, type: string, hasData: boolean): boolean {
  if (DEEDS.has(id)) return false;
  const name = type.replace(/^.*\.(C2\w_)?/, '');
  if (QUESTIONS.has(id) || ALSO.has(name)) return true;
  if (CHANGES.test(name)) return false;
  return READS.some((read) => read.test(name)) || (!hasData && READS_WITHOUT_DATA.test(name));
}

/** Is it the player who has done that, so that he must know when it has not reached the server? */
export const isMissed = (id: number): boolean => !UNMISSED.has(id);
