import { Vopen } from '../../framework/view/ViewMgr';

/** Opens the rules of that number. */
export function OpenHelp(rule: number): void {
  Vopen('HelpView', rule);
}
