import type { appendFile as appendPhoneFile } from './formPart';

/** Both kinds of address live in the page's memory, so reading them at once holds nothing up. */
function read(uri: string): string {
  if (uri.startsWith('data:')) {
    const [head, ...data] = uri.split(',');
    return head.endsWith(';base64') ? atob(data.join(',')) : decodeURIComponent(data.join(','));
  }
  const request = new XMLHttpRequest();
  request.open('GET', uri, false);
  // Keeps every byte as it is, one to a character.
  request.overrideMimeType('text/plain; charset=x-user-defined');
  request.send();
  return request.responseText;
}

/** A browser's form takes the file itself, not its address. */
export const appendFile: typeof appendPhoneFile = (form, field, { uri, name, type }) => {
  const bytes = Uint8Array.from(read(uri), (character) => character.charCodeAt(0) & 0xff);
  form.append(field, new Blob([bytes], { type }), name);
};
