// Never runs: the type check fails when one of these lines compiles.
import type { Features } from '../../../build/types/features';
import type { BaseView } from '../view/BaseView';
import { call, feature } from './features';
import { calls, members, type ToCome } from './names';

export function names(view: BaseView) {
  call('HeroModel.postHeroTab');
  call('RoleModel.getAttrValue', 5);
  // @ts-expect-error: a member that the model lacks
  call('HeroModel.postHeroTap');
  // @ts-expect-error: a wrong argument
  call('RoleModel.getAttrValue', '5');
  // @ts-expect-error: one argument too many
  call('ActivateModel.updateIcon', 5);
  // A feature that is still to come may be asked anything.
  call('SomedayModel.anything', 5);
  // @ts-expect-error: no member at all
  call('HeroModel');

  view.observe('HeroModel.postHeroTab', () => {});
  // @ts-expect-error: a member that the model lacks
  view.observe('HeroModel.postHeroTap', () => {});
  view.refreshOn(() => {}, 'HeroModel.postHeroTab', 'StillToCome.postAnything');
  // @ts-expect-error one wrong name among right ones
  view.refreshOn(() => {}, 'HeroModel.postHeroTab', 'HeroModel.postHeroTap');

  members('HeroModel.postHeroTab', 'SomedayModel.anything');
  // @ts-expect-error: a member that the model lacks
  members('HeroModel.postHeroTab', 'HeroModel.postHeroTap');

  calls(['RoleModel.getAttrValue', 5], ['SomedayModel.anything', 5]);
  // @ts-expect-error: a wrong argument
  calls(['RoleModel.getAttrValue', '5']);

  const level: number | undefined = feature('RoleModel')?.lv;
  // @ts-expect-error: a member that the model lacks
  void feature('RoleModel')?.level;
  return level;
}

type Arrived = { [N in keyof ToCome]: N extends keyof Features ? Extract<keyof ToCome[N], keyof Features[N]> : N }[keyof ToCome];
/** A member that is there still stands among those to come when this fails. */
export const arrived: [Arrived] extends [never] ? true : Arrived = true;
