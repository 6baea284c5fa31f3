/*
 * Turns what a channel's login kit returned into the parameters that the web service expects. A
 * table keyed by channel name picks a builder that renames the kit's fields; a channel without a
 * row, or a missing kit, falls through to one general form with defaults.
 */
import type { HttpParams } from '../../framework/net/Http';
import { AppVars } from '../../framework/util/AppVars';
import type { SDKLoginInfo } from '../enter/SDKLoginInfo';

const byChannel: { readonly [channel: string]: (kit: SDKLoginInfo) => HttpParams } = {
  kesa_rh: (kit) => ({ player_uid: kit.uid, session: kit.access_token, ext: kit.ext }),
  tolu_ch: (kit) => ({ token: kit.access_token, userID: kit.uid }),
  mipa_ch: (kit) => ({ authorize_code: kit.access_token }),
  mipa_rj: (kit) => ({ authorize_code: kit.access_token, ext_info: kit.ext, channel: kit.session_id }),
  pexa_rk: (kit) => ({ uid: kit.uid, token: kit.access_token }),
  sabo: (kit) => ({ uid: kit.uid, token: kit.access_token }),
  pexa_rm: (kit) => ({ uid: kit.uid, sign: kit.access_token }),
  velm_rd: namedUser,
  velm_re: namedUser,
  velm_rf: namedUser,
  fenu_ch: (kit) => ({ user_token: kit.access_token, player_id: kit.uid }),
  ruto_ch: (kit) => ({ token: kit.access_token }),
  ruto_rg: (kit) => ({ access_token: kit.access_token }),
  lumo_ch: (kit) => ({ userid: kit.uid, sessionid: kit.access_token }),
};

/**
 * Stays a function declaration: the table above reads it while the module loads, which works only
 * through hoisting. A const arrow would throw there.
 */
function namedUser(kit: SDKLoginInfo): HttpParams {
  return { username: kit.userName, timestamp: kit.timestamp, token: kit.access_token };
}

/** How the web service is shown who this is: each channel in its own words. */
export function credentialsOf(kit: SDKLoginInfo | null): HttpParams {
  const channel = kit?.channelName ?? '';
  // hasOwn keeps a name such as 'toString' from finding an inherited member.
  if (kit && Object.hasOwn(byChannel, channel)) return byChannel[channel]!(kit);
  return {
    access_token: kit?.access_token ?? '',
    channel,
    age: kit ? kit.age : '18',
    sdkaccount: kit ? kit.userName : (AppVars.user ?? ''),
  };
}
