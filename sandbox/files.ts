import { readFile } from 'node:fs/promises';
import { refuse } from './server.ts';

const TYPES: Record<string, string> = {
  png: 'image/png',
  jpg: 'image/jpeg',
  pdf: 'application/pdf',
  mp3: 'audio/mpeg',
  mp4: 'video/mp4',
};

/**
 * The pictures, documents, sounds and films of the demo community: those of the folder `pictures`,
 * and what people have sent. Records hold a file's bare name, whatever folder the app asks for.
 */
export class Files {
  readonly #sent = new Map<string, File>();

  /** Takes a file and returns the name for its record. */
  keep(file: File) {
    // They could run as pages of this server.
    if (/html|svg/.test(file.type)) throw refuse(422, 'This kind of file is not accepted.');
    const name = `${this.#sent.size + 1}-${file.name.replace(/[^\w.-]/g, '')}`;
    this.#sent.set(name, file);
    return name;
  }

  async read(name: string) {
    const sent = this.#sent.get(name);
    if (sent) return { type: sent.type, bytes: await sent.arrayBuffer() };
    const type = TYPES[/^[\w-]+\.(\w+)$/.exec(name)?.[1] ?? ''];
    if (!type) return undefined;
    try {
      const { buffer } = new Uint8Array(
        await readFile(new URL(`./pictures/${name}`, import.meta.url)),
      );
      return { type, bytes: buffer };
    } catch {
      return undefined;
    }
  }
}
