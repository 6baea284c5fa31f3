import type { MultipleItemInfo } from '../../../build/types/tables';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';

/** What a step of an item of several uses waits for, as styled text; nothing where there is no such step. */
export function stepText({ NeedType, UseCnt }: MultipleItemInfo, index: number): string {
  const step = UseCnt[index];
  const text = (Lang as Record<string, unknown>)[`MULTIPLE_USE_CANT_USE_TIP${NeedType}`];
  if (!step || typeof text !== 'string') return '';
  const hero = Conf.HeroData[step.ExtData?.HeroNo ?? 0];
  const colours = Conf.HeroColor[hero?.Rare ?? 0];
  const values = hero ? [colours?.TextColor, hero.Name, colours?.BorderColor, step.NeedVal] : [step.NeedVal];
  return StringUtils.format(text, ...values);
}
