/** Reads what the web service has scrambled with a key; without one it is as it was sent. */
export function decodeMsg(text: string, key = ''): string {
  if (!key) return text;
  const mixed = decodeURIComponent(text);
  let plain = '';
  for (let i = 0; i < mixed.length; i++) {
    plain += String.fromCharCode(mixed.charCodeAt(i) ^ key.charCodeAt(i % key.length));
  }
  return decodeURIComponent(plain);
}
