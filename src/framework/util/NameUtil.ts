import { random } from '../../engine';
import { Conf } from '../config/Conf';

/** Names of roles. */
export class NameUtil {
  static getRandomName(): string {
    const rows = Object.values(Conf.CreateNameData);
    const first = random.pick(rows.map((row) => row.Name1).filter(Boolean));
    const second = random.pick(rows.map((row) => row.Name2).filter(Boolean));
    return `${first ?? ''}${second ?? ''}`;
  }

  /** Replaces halves of characters that a field cut apart. */
  static replaceName(text: string): string {
    return text.replace(/\p{Surrogate}/gu, '\ufffd');
  }
}
