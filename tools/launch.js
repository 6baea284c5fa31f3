// What the page must know before it asks anybody. This file is not packed: change it where the client is served.
// The values are those of the sandbox that `npm start` runs on the same machine.
window.AppVars = {
  // The login server. A page that came over https needs `ssl: 1`.
  srvaddr: 'localhost',
  srvport: 5300,
  ssl: 0,
  serverid: 1,
  // By this word the server knows its own clients.
  checkWord: 'isles',
  // Who plays. A page that logs its players in writes the account of each one here.
  user: 'dev',
  // The address of the web service, which has notices and settings; the game also runs without.
  loginAPI: '',
  // 1: no opening story and no tutorial.
  skipGuide: 0,
};
