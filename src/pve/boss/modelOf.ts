import { Conf } from '../../framework/config/Conf';
import { RoleHelper } from '../../role/RoleHelper';

/** The skeleton of "5008", or of a hero in a fashion: "1001_s2". */
export function modelOf(text: string): string {
  const [no, fashion] = RoleHelper.getAdVentureImage(text), name = Conf.HeroData[no]?.Qmod ?? Conf.MonsterData[no]?.Modle_Q ?? '';
  return name && fashion ? `${name}_s${fashion}` : name;
}
