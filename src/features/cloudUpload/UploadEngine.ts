import type { CloudInfo, CloudUploadFile, CloudUploadPart, NetworkDiskFile } from '#/net/contract/cloud';
import { toBase64 } from '#/platform/files/base64';
import type { FileSource } from '#/platform/files/files';
import { ignoreError } from '#/platform/ignoreError';
import { createPartCutter } from './partText';

export interface UploadLists {
  /** Files that are not in the drive yet, in the order of their upload. */
  uploading: CloudUploadFile[];
  /** The parts of these files that are stored already. */
  parts: CloudUploadPart[];
  /** Newest first. */
  finished: CloudUploadFile[];
}

export type DriveEntry = Partial<NetworkDiskFile> & Pick<NetworkDiskFile, 'Name' | 'SignURL' | 'Thumbnail'>;

/** What the engine needs of the app and the phone; tests pass their own. */
export interface EngineDependencies {
  lists: { get(): UploadLists; set(changes: Partial<UploadLists>): void };
  openFile(address: string): Promise<FileSource>;
  /** `undefined` until the user's drive has been loaded. No upload starts before. */
  getKeys(): Pick<CloudInfo, 'PrivateKey' | 'ShareKey'> | undefined;
  /** The size of a part in bytes, for files whose upload starts now. */
  getPartSize(): number;
  drive: { register(entry: DriveEntry): Promise<unknown>; has(entry: DriveEntry): Promise<boolean> };
  /** Yields to the event loop, so that the app stays responsive. */
  pause(): Promise<unknown>;
  onUnsupported(): void;
}

/** The page's answer to a part. That of a failure may have only the file's number. */
type PageAnswer = Partial<Omit<CloudUploadPart, 'status'>> & { status?: string };

type Post = (command: 'postBase64', payload: object) => void;

/** The part that is being sent to the page. */
interface Sending {
  id: string;
  num: number;
  part: number;
}

const belongsTo = (answer: PageAnswer, { id, num, part }: Sending) =>
  (answer.id ?? id) === id && (answer.num ?? num) === num && (answer.part ?? part) === part;

/** Bytes read at a time. A multiple of 3, so that the Base64 strings of all chunks can be joined. */
const CHUNK = 27 * 2048;

/**
 * Uploads files to the cloud drive: a web page stores them part by part, then the main service registers them. The next
 * step depends only on the lists, so after a stop at any moment a new engine can resume from the stored lists.
 */
export class UploadEngine {
  private post?: Post;
  private sending?: Sending;
  private isRegistering = false;
  private isStopped = false;
  /** The page has answered that it cannot store files. */
  private isSuspended = false;
  /** Ids of the files sent so far. Their index is the file's number in messages to and from the page. */
  private readonly numberedFiles: string[] = [];
  /** Files that failed. They are tried again after a change of the network or the next start. */
  private readonly failed = new Set<string>();
  /** Files whose registration was requested: it may have succeeded even if the answer was lost. */
  private readonly registrationsSent = new Set<string>();

  constructor(private readonly app: EngineDependencies) {}

  /** Starts with the lists of an earlier run of the app. */
  resume(lists: UploadLists) {
    this.app.lists.set(lists);
    for (const { id } of this.uploading) if (this.isStored(id)) this.registrationsSent.add(id);
    this.proceed();
  }

  add(files: CloudUploadFile[]) {
    this.isSuspended = false;
    this.app.lists.set({ uploading: [...this.uploading, ...files] });
    this.proceed();
  }

  /** `post` reaches a page that is ready; without it the page is gone. A new page gets the pending part again. */
  connect(post?: Post) {
    this.post = post;
    this.sending = undefined;
    this.proceed();
  }

  /** Tries the failed files again. */
  retry() {
    this.isSuspended = false;
    this.failed.clear();
    this.proceed();
  }

  stop() {
    this.isStopped = true;
    this.sending = undefined;
  }

  /** Starts whatever is possible now. Call it when the lists or the keys have changed. */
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
    if (!this.post || this.isSuspended || (this.sending && this.isWaiting(this.sending.id))) return;
    const file = this.uploading.find(({ id }) => !this.failed.has(id) && !this.isStored(id));
    if (!file) return void (this.sending = undefined);
    if (!this.numberedFiles.includes(file.id)) this.numberedFiles.push(file.id);
    const sending = { id: file.id, num: this.numberedFiles.indexOf(file.id), part: this.partsOf(file.id).length + 1 };
    this.sending = sending;
    this.sendPart(file, sending, this.post).catch((error) => {
      ignoreError(error);
      if (this.sending !== sending) return;
      this.postpone(file.id);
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
      if (answer.status === 'not_support_ipfs') this.suspend();
      else if (isRecorded) this.sending = undefined;
      else if (answer.status === 'done' || answer.status === 'error') this.postpone(sending.id);
    }
    this.proceed();
  }

  private suspend() {
    this.isSuspended = true;
    this.sending = undefined;
    this.app.onUnsupported();
  }

  /** Records a stored part if it is the next one of its file. Parts out of order would corrupt the file. */
  private record(part: CloudUploadPart) {
    const isNext = this.isWaiting(part.id) && part.part === this.partsOf(part.id).length + 1;
    if (!isNext || !part.result?.url) return false;
    this.app.lists.set({ parts: [...this.app.lists.get().parts, part] });
    return true;
  }

  /** Marks a file as failed and moves it to the end of the queue. */
  private postpone(failed: string) {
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
    else this.postpone(file.id);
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
      if (this.registrationsSent.has(id) && (await drive.has(entry))) return true;
      if (this.isStopped || !this.isWaiting(id)) return false;
      this.registrationsSent.add(id);
      await drive.register(entry);
      return true;
    } catch (error) {
      ignoreError(error);
      // Only the answer may have been lost.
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
