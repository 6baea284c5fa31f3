import { BaseBuff } from './BaseBuff';

/** The class of each effect type, 0 to 65. Resolved when a battle adds a buff, so that each class can extend `BaseBuff`. */
export const BUFF_NAME: Readonly<Record<number, typeof BaseBuff>> = {
  0: BaseBuff,
};
