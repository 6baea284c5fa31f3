/** Plays the native app in which the client can run: it logs its player in, pays for him and answers for the device. */
// oxlint-disable-next-line no-unused-vars
function startShell({ account, version, start }) {
  // Answers come 50 ms later, after the call has returned, and always as text. Without a listener
  // on the window they are dropped.
  const tell = (name, text = '') => setTimeout(() => window.onNativeShell?.(name, String(text)), 50);

  // A restart brings the resources up to date.
  const restart = () => {
    // The mark outlasts the reload, so the next start finds it and raises an old baseVersion to
    // the current one.
    sessionStorage.setItem('isUpdated', '1');
    location.reload();
  };
  if (sessionStorage.getItem('isUpdated')) start[1].baseVersion = version;

  const login = () => {
    const kit = { isOk: 1, channelName: 'sandbox', token: account, userName: account, uid: account, age: 18, codeVersion: 1 };
    tell('onSdkLoginBack', JSON.stringify(kit));
  };

  const answers = {
    // Three parts, each JSON of its own, joined by "|||": launch data, versions and device.
    getInitJSData: () => tell('onInitJSData', start.map((part) => JSON.stringify(part)).join('|||')),
    getDeviceModel: () => tell('onDeviceModel', 'Simulator|||0'),
    getVersionName: () => tell('onGetVersionName', '1.0.0'),
    getRemoteResVersion: () => tell('onGetRemoteResVersion', version),
    getImei: () => tell('onGetImei', 'sandbox'),
    getNetwork: () => tell('onNetworkChanged', 'true,true'),
    getFileMD5: (file) => tell('onFileMD5', `${file}: 0`),
    decodeRes: (path) => tell('onDecodeRes', `0:${path}`),
    sdkLogin: login,
    sdkLogout: () => tell('onSdkLogout', '0'),
    sdkQuit: () => tell('onSdkQuit'),
    exitGame: restart,
    cleanup: restart,
    openURL: (address) => window.open(address, '_blank', 'noopener'),
    copyText: (text) => void navigator.clipboard.writeText(text),
    sdkPay(text) {
      const { cpOrderId } = JSON.parse(text);
      // No payment takes place: the order is reported as paid at once, under the account and its
      // order number.
      void fetch(`./payment/paid?${new URLSearchParams({ account, cpOrderId })}`);
    },
    async requestURL(url) {
      const data = await (await fetch(url)).text();
      tell('onRequestURL', JSON.stringify({ url, data }));
    },
    translateText(text) {
      const { index, text: words } = JSON.parse(text);
      // Stands in for a translation: "hello" comes back as "[hello]", with its index so that the
      // asker can match it.
      tell('onTranslateText', JSON.stringify({ index, text: `[${words}]` }));
    },
    createVideo: () => {},
    // No video is played; its end is reported right away.
    setFileUrl: () => tell('onPlayVideoComplete', '0'),
    playVideoIos: () => tell('onPlayVideoComplete', '0'),
  };

  // A name without an answer here is ignored.
  window.nativeShell = { call: (name, text) => answers[name]?.(text) };
}
