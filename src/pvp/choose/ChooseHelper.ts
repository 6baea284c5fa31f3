import type { txranking } from '../../../build/types/messages';
import { FightType } from '../../battle/sim/fightTypes';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { TextFlow, asText } from '../../framework/util/TextFlowMaker';

/** What the mode knows of its grades, and of those who meet. */
export class ChooseHelper {
  static readonly fightTypes: readonly number[] = [FightType.CHOOSE_ARENA];

  /** The line-up screen keeps what the opponent has by team, from 1 on. */
  static getEnemyInfo({ hero_info = [], magic_info = [], elf_info = [], trees_grade, score, boxes = [] }: txranking.Player) {
    const enemies = hero_info.map(({ hero_no: no, hero_pos: pos, hero_grade: grade, hero_rare: rare, hero_score }) =>
      ({ enemy_id: `e${pos}`, no, pos, grade, rare, is_boss: 0, score: hero_score }));
    return {
      enemyArray: { 1: enemies }, enemyMagic: { 1: magic_info }, enemyElf: { 1: elf_info }, enemyScore: { 1: score },
      enemytreeGrade: trees_grade, magicBoxUnlock: boxes,
    };
  }

  /** The grade that so many points are enough for, from 1 on. */
  static gradeOf(point: number): number {
    const reached = Object.entries(Conf.TXRankingGrade).filter(([, { Point }]) => Point <= point);
    return Number(reached.at(-1)?.[0] ?? 1);
  }

  /** Styled words with a place for the server, and one for the name. */
  static nameOf({ srvname, name }: Pick<txranking.Player, 'srvname' | 'name'>, words: string = Lang.CHOOSE_PLAYER_NAME) {
    return TextFlow(StringUtils.format(words, asText(srvname), asText(name)));
  }
}
