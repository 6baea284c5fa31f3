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
  'all', 'all_camp', 'ally_heros', 'AreaInfo', 'Avatars', 'battle_info', 'BattleInfo', 'BossInfo', 'BossReward', 'CatNotice',
  'CatSuggestBox', 'cloudtop_arena_empty', 'Empty', 'empty', 'fateful_rankreward', 'Forge_OneKeyInfo', 'formation_full',
  'FormationCurPlanInfo', 'GetBattleAck', 'GetHeatTask', 'GetHeroTrialExclusive', 'GetSweepType', 'helpers', 'hero_brokers',
  'hero_comment', 'hero_formations', 'hero_nextgrade_score', 'hire_lobby', 'hired', 'info', 'jade_act', 'kills_reward',
  'LookOre', 'luckybag_heartinfo', 'luckybag_iteminfo', 'main', 'MapInfo', 'MonsterInfo', 'OreInfo', 'passes', 'pre_arrange',
  'pre_match', 'rank_info', 'rank_rewards', 'RareCost', 'red', 'rep_arrange', 'rep_map_arrange', 'Report', 'reset_preview',
  'resetinfo', 'ResetReview', 'rise_uid', 'rune_rinfo', 'sales', 'sections', 'Seven_Task_Data', 'states', 'task_info', 'Titles',
  'trans_slot', 'view_player', 'worn_pyx',
]);

/** By their numbers: what they are called says that they only ask, but they take, pay or turn something. */
const DEEDS = new Set([1590, 1602, 1689, 1700, 1759, 1764, 1791, 1797, 1851, 1958, 2425, 2540, 2681, 2699, 2759, 3540]);

/** Does a question of that number and type only ask, so that asking twice does no harm? */
export function isRead(id: number, type: string, hasData: boolean): boolean {
  if (DEEDS.has(id)) return false;
  const name = type.replace(/^.*\.(C2\w_)?/, '');
  if (ALSO.has(name)) return true;
  if (CHANGES.test(name)) return false;
  return READS.some((read) => read.test(name)) || (!hasData && READS_WITHOUT_DATA.test(name));
}
