// An in-memory fake of `expo-file-system`, which fails where phones do. Jest replaces the package with this file.

const OWN = /^file:\/\/\/(documents|cache|Library|tmp|storage\/emulated\/0\/Android\/data\/com.kestrovia.kestro)\//;

/** Files by address. `foreign` holds the addresses of files that belong to other apps, which Android hides. */
export const disk = { files: new Map<string, Buffer>(), foreign: new Set<string>() };

const hasFile = (uri: string) => disk.files.has(uri);
/** In shared folders an app sees only its own files, and can write only to those that exist already. */
const isAllowed = (uri: string) =>
  OWN.test(uri) || uri.startsWith('content:') || (hasFile(uri) && !disk.foreign.has(uri));

function refuse(reason: string): never {
  throw new Error(reason);
}

const parentOf = (uri: string) => uri.replace(/[^/]+\/?$/, '');

/** Only files are stored: the app's own folders always exist, and `list` returns the files at any depth. */
export class Directory {
  uri: string;
  constructor(...parts: (string | Directory)[]) {
    const path = parts.map((part) => (typeof part === 'string' ? part : part.uri.replace(/\/$/, ''))).join('/');
    this.uri = path.replace(/\/?$/, '/');
  }
  get parentDirectory() {
    return new Directory(parentOf(this.uri));
  }
  get exists() {
    return OWN.test(this.uri);
  }
  get size() {
    return this.list().reduce((sum, entry) => sum + (entry.size ?? 0), 0);
  }
  create() {}
  createFile(name: string) {
    if (!name || name.includes('/')) refuse('child name must be a single path segment');
    if (Buffer.byteLength(name) > 255) refuse('File name too long');
    if (!OWN.test(this.uri) && /["*:<>?|]/.test(name)) refuse('Operation not permitted');
    const file = new File(this.uri + encodeURIComponent(name));
    // A file of that name stays as it is, and is returned even if it belongs to another app.
    if (!hasFile(file.uri)) disk.files.set(file.uri, Buffer.alloc(0));
    return file;
  }
  delete() {
    for (const uri of disk.files.keys()) if (uri.startsWith(this.uri)) disk.files.delete(uri);
  }
  list(): File[] {
    return [...disk.files.keys()].filter((uri) => uri.startsWith(this.uri)).map((uri) => new File(uri));
  }
}

export class File {
  uri: string;
  constructor(uri: string) {
    if (!/^(file|content):\/\//.test(uri)) refuse(`${uri} is no address of a file`);
    this.uri = uri;
  }
  static async downloadFileAsync(url: string, target: File) {
    const answer = await fetch(url);
    if (!answer.ok) refuse(`unable to download: ${answer.status}`);
    disk.files.set(target.uri, Buffer.from(await answer.arrayBuffer()));
    return target;
  }
  get exists() {
    return hasFile(this.uri) && isAllowed(this.uri);
  }
  get size() {
    return disk.files.get(this.uri)?.length ?? null;
  }
  get parentDirectory() {
    return new Directory(parentOf(this.uri));
  }
  get name() {
    return this.uri.split('/').pop()!;
  }
  write(text: string, { append = false, encoding = 'utf8' }: { append?: boolean; encoding?: 'utf8' | 'base64' } = {}) {
    if (!isAllowed(this.uri)) refuse('missing permission');
    const before = append ? (disk.files.get(this.uri) ?? Buffer.alloc(0)) : Buffer.alloc(0);
    disk.files.set(this.uri, Buffer.concat([before, Buffer.from(text, encoding)]));
  }
  open(mode: string) {
    const content = disk.files.get(this.uri) ?? refuse('no such file');
    return {
      offset: 0,
      size: content.length,
      writeBytes(bytes: Uint8Array) {
        if (mode === 'r') refuse('file opened read-only');
        content.set(bytes, this.offset);
        this.offset += bytes.length;
      },
      readBytes(length: number) {
        const bytes = new Uint8Array(content.subarray(this.offset, this.offset + length));
        this.offset += bytes.length;
        return bytes;
      },
      close() {},
    };
  }
  delete() {
    if (!this.exists) refuse(`${this.uri} does not exist`);
    disk.files.delete(this.uri);
  }
  async copy(to: File, { overwrite = false }: { overwrite?: boolean } = {}) {
    if (!isAllowed(to.uri)) refuse('missing permission');
    if (hasFile(to.uri) && !overwrite) refuse('destination already exists');
    disk.files.set(to.uri, Buffer.from(disk.files.get(this.uri) ?? refuse('no such file')));
  }
  async move(to: File, options?: { overwrite?: boolean }) {
    if (this.uri.startsWith('content:')) refuse("another app's file cannot be moved");
    await this.copy(to, options);
    disk.files.delete(this.uri);
    this.uri = to.uri;
  }
}

export const FileMode = { ReadOnly: 'r', ReadWrite: 'rw' };

export const Paths = {
  document: new Directory('file:///documents'),
  cache: new Directory('file:///cache'),
  availableDiskSpace: 600 * 1024 ** 2,
};
