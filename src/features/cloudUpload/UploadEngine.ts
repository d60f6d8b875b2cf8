import type { CloudInfo, CloudUploadFile, CloudUploadPart, NetworkDiskFile } from '#/net/contract/cloud';
import { toBase64 } from '#/platform/files/base64';
import type { FileSource } from '#/platform/files/files';
import { ignoreError } from '#/platform/ignoreError';
import { createPartCutter } from './partText';

export interface UploadLists {
  /** Not yet in the drive, in the order in which they go up. */
  uploading: CloudUploadFile[];
  /** What is stored of these. */
  parts: CloudUploadPart[];
  /** Newest first. */
  finished: CloudUploadFile[];
}

export type DriveEntry = Partial<NetworkDiskFile> & Pick<NetworkDiskFile, 'Name' | 'SignURL' | 'Thumbnail'>;

/** All that the engine uses of the app and the phone. */
export interface Surroundings {
  lists: { get(): UploadLists; set(changes: Partial<UploadLists>): void };
  openFile(address: string): Promise<FileSource>;
  /** None before the user's drive has been listed; nothing begins until then. */
  getKeys(): Pick<CloudInfo, 'PrivateKey' | 'ShareKey'> | undefined;
  /** Bytes in each part of a file that begins now. */
  getPartSize(): number;
  drive: { register(entry: DriveEntry): Promise<unknown>; has(entry: DriveEntry): Promise<boolean> };
  /** Lets the rest of the app do its work. */
  pause(): Promise<unknown>;
  onUnsupported(): void;
}

/** What the page answers to a part. A failure may name no more than the file's number. */
type PageAnswer = Partial<Omit<CloudUploadPart, 'status'>> & { status?: string };

type Post = (command: 'postBase64', payload: object) => void;

/** A part on its way to the page. */
interface Sending {
  id: string;
  num: number;
  part: number;
}

const belongsTo = (answer: PageAnswer, { id, num, part }: Sending) =>
  (answer.id ?? id) === id && (answer.num ?? num) === num && (answer.part ?? part) === part;

/** So much of a file is in memory at a time. It is a multiple of 3, so that the Base64 texts can be joined. */
const CHUNK = 27 * 2048;

/**
 * Brings files into the cloud drive: a page stores them part by part, then the main service registers them. What comes
 * next follows from the lists alone, so the engine may be stopped at any moment and begun anew from the stored lists.
 */
export class UploadEngine {
  private post?: Post;
  private sending?: Sending;
  private isRegistering = false;
  private isStopped = false;
  /** The page cannot store anything at present. */
  private isHeld = false;
  /** Files in the order in which this engine has met them; the page hears their number. */
  private readonly met: string[] = [];
  /** They wait for a new connection or the next start. */
  private readonly failed = new Set<string>();
  /** The service may have registered them although it has not said so. */
  private readonly asked = new Set<string>();

  constructor(private readonly app: Surroundings) {}

  /** Begins with what an earlier run of the app has left in the lists. */
  resume(lists: UploadLists) {
    this.app.lists.set(lists);
    for (const { id } of this.uploading) if (this.isStored(id)) this.asked.add(id);
    this.proceed();
  }

  add(files: CloudUploadFile[]) {
    this.isHeld = false;
    this.app.lists.set({ uploading: [...this.uploading, ...files] });
    this.proceed();
  }

  /** The page listens, or is gone. One that comes anew knows nothing of what the last one was sent. */
  connect(post?: Post) {
    this.post = post;
    this.sending = undefined;
    this.proceed();
  }

  /** Gives the files that have failed another chance. */
  retry() {
    this.isHeld = false;
    this.failed.clear();
    this.proceed();
  }

  stop() {
    this.isStopped = true;
    this.sending = undefined;
  }

  /** Does what can be done by now. To be called when the lists or the keys have changed. */
  proceed() {
    if (this.isStopped || !this.app.getKeys()) return;
    this.sendNext();
    void this.registerNext();
  }

  private get uploading() {
    return this.app.lists.get().uploading;
  }

  private isWaiting = (id: string) => this.uploading.some((file) => file.id === id);

  private partsOf = (id: string) => this.app.lists.get().parts.filter((part) => part.id === id);

  private isStored = (id: string) => this.partsOf(id).some(({ lastPart }) => lastPart === 1);

  private sendNext() {
    if (!this.post || this.isHeld || (this.sending && this.isWaiting(this.sending.id))) return;
    const file = this.uploading.find(({ id }) => !this.failed.has(id) && !this.isStored(id));
    if (!file) return void (this.sending = undefined);
    if (!this.met.includes(file.id)) this.met.push(file.id);
    const sending = { id: file.id, num: this.met.indexOf(file.id), part: this.partsOf(file.id).length + 1 };
    this.sending = sending;
    this.sendPart(file, sending, this.post).catch((error) => {
      ignoreError(error);
      if (this.sending !== sending) return;
      this.passOver(file.id);
      this.proceed();
    });
  }

  private async sendPart(file: CloudUploadFile, sending: Sending, post: Post) {
    const { id, path, type, fileName, fileSuffix, preview, saveDay, encodeType } = file;
    const { size, read } = await this.app.openFile(path);
    const { part, num } = sending;
    // A file keeps the size that its first part had.
    const partSize = this.partsOf(id)[0]?.partSize ?? this.app.getPartSize();
    const totalPart = Math.max(1, Math.ceil(size / partSize));
    const lastPart = part === totalPart ? 1 : 0;
    const end = Math.min(part * partSize, size);
    const cut = createPartCutter(this.keyOf(file));
    let index = 0;
    const isWanted = () => this.sending === sending && this.isWaiting(id);
    for (let from = (part - 1) * partSize, isLast = false; !isLast && isWanted(); from += CHUNK) {
      const to = Math.min(from + CHUNK, end);
      isLast = to === end;
      const bytes = await read(from, to);
      if (!isWanted()) return;
      if (bytes.length !== to - from) throw new Error('The file has changed');
      cut(toBase64(bytes), isLast).forEach((data, at, { length }) => {
        index += 1;
        const status = isLast && at === length - 1 ? 'end' : 'loading';
        const about = { id, fileName, fileSize: size, partSize, fileSuffix, data, status, lastPart, type };
        post('postBase64', { ...about, index, part, totalPart, num, preview, saveDay, encodeType });
      });
      await this.app.pause();
    }
  }

  private keyOf({ encodeType }: CloudUploadFile) {
    const { PrivateKey, ShareKey } = this.app.getKeys() ?? {};
    return (encodeType === 1 ? PrivateKey : encodeType === 2 && ShareKey) || '';
  }

  handleOnCid(answer: PageAnswer) {
    if (this.isStopped) return;
    const { sending } = this;
    const isAwaited = sending !== undefined && belongsTo(answer, sending);
    const isRecorded = answer.status === 'done' && this.record(answer as CloudUploadPart);
    if (isAwaited) {
      if (answer.status === 'not_support_ipfs') this.hold();
      else if (isRecorded) this.sending = undefined;
      else if (answer.status === 'done' || answer.status === 'error') this.passOver(sending.id);
    }
    this.proceed();
  }

  private hold() {
    this.isHeld = true;
    this.sending = undefined;
    this.app.onUnsupported();
  }

  /** Takes the next part of a waiting file, whether or not it is the one under way; all others would corrupt it. */
  private record(part: CloudUploadPart) {
    const isNext = this.isWaiting(part.id) && part.part === this.partsOf(part.id).length + 1;
    if (!isNext || !part.result?.url) return false;
    this.app.lists.set({ parts: [...this.app.lists.get().parts, part] });
    return true;
  }

  /** The others go first from now on. */
  private passOver(failed: string) {
    this.failed.add(failed);
    if (this.sending?.id === failed) this.sending = undefined;
    const { uploading } = this;
    const others = uploading.filter(({ id }) => id !== failed);
    this.app.lists.set({ uploading: [...others, ...uploading.filter(({ id }) => id === failed)] });
  }

  private async registerNext() {
    const file = this.uploading.find(({ id }) => !this.failed.has(id) && this.isStored(id));
    if (this.isRegistering || !file) return;
    this.isRegistering = true;
    const isRegistered = await this.register(file.id, toEntry(this.partsOf(file.id)));
    if (this.isStopped) return;
    if (isRegistered) this.finish(file);
    else this.passOver(file.id);
    this.isRegistering = false;
    this.proceed();
  }

  private finish(file: CloudUploadFile) {
    const { uploading, finished } = this.app.lists.get();
    const isOther = ({ id }: CloudUploadFile) => id !== file.id;
    this.app.lists.set({ finished: [file, ...finished.filter(isOther)], uploading: uploading.filter(isOther) });
  }

  private async register(id: string, entry: DriveEntry) {
    const { drive } = this.app;
    try {
      if (this.asked.has(id) && (await drive.has(entry))) return true;
      if (this.isStopped || !this.isWaiting(id)) return false;
      this.asked.add(id);
      await drive.register(entry);
      return true;
    } catch (error) {
      ignoreError(error);
      // The answer alone may have been lost.
      return !this.isStopped && drive.has(entry).catch(() => false);
    }
  }
}

function toEntry(parts: CloudUploadPart[]): DriveEntry {
  const { type, fileSuffix, fileSize, encodeType, fileName, preview = '', saveDay } = parts[0]!;
  return {
    FileType: type,
    Suffix: `.${fileSuffix}`,
    SignURL: parts.map(({ result }) => result.url).join(),
    Size: fileSize,
    EncodeType: encodeType,
    Name: fileName,
    Thumbnail: preview,
    SaveDay: saveDay,
  };
}
