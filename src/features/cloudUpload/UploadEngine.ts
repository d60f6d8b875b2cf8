import type { CloudInfo, CloudUploadFile, CloudUploadPart, NetworkDiskFile } from '#/net/contract/cloud';
import type { FileSource } from '#/platform/files/files';
import { ignoreError } from '#/platform/ignoreError';
import { selectKey } from '#/utils/files/cloudParts';
import { readPieces } from './readPieces';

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
  /** Lets the app do what is more urgent. Called between the pieces of a part. */
  pause(): Promise<unknown>;
  /** The page cannot store files on this phone. */
  onUnsupported(): void;
}

/** The page's answer to a part. That of a failure may have only the file's number. */
type PageAnswer = Partial<Omit<CloudUploadPart, 'status'>> & { status?: string };

type Post = (command: 'postBase64', payload: object) => void;

/** The part that is being sent to the page or waits for its answer. */
interface PendingPart {
  id: string;
  /** The file's number in messages to and from the page. */
  num: number;
  part: number;
}

const isAnswerTo = (pending: PendingPart, { id, num, part }: PageAnswer) =>
  (id ?? pending.id) === pending.id && (num ?? pending.num) === pending.num && (part ?? pending.part) === pending.part;

/**
 * Uploads files to the cloud drive in two steps: a web page stores a file part by part, then the main service registers
 * it. Both go on at the same time for different files.
 *
 * `proceed` starts whatever the lists say is next. Since nothing else decides that, a new engine can carry on from the
 * stored lists after the app was closed at any moment.
 */
export class UploadEngine {
  private isStopped = false;

  private post?: Post;
  private pending?: PendingPart;
  /** The page has answered that it cannot store files. */
  private isSuspended = false;
  /** Ids of the files sent so far. The index of each is its `num`. */
  private readonly sentFiles: string[] = [];

  private isRegistering = false;
  /** Files whose registration was requested. It may have succeeded even if the answer was lost. */
  private readonly registrationsSent = new Set<string>();

  constructor(private readonly app: EngineDependencies) {}

  /** Starts with the lists of an earlier run of the app. */
  resume(lists: UploadLists) {
    this.app.lists.set(lists);
    for (const { id } of this.uploading) if (this.isStored(id)) this.registrationsSent.add(id);
    this.retry();
  }

  add(files: CloudUploadFile[]) {
    this.isSuspended = false;
    this.app.lists.set({ uploading: [...this.uploading, ...files] });
    this.proceed();
  }

  /** `post` reaches a page that is ready; without it the page is gone. A new page gets the pending part again. */
  connect(post?: Post) {
    this.post = post;
    this.pending = undefined;
    this.proceed();
  }

  /** Tries the failed files again. Call it when the network has changed or the app comes to the front. */
  retry() {
    this.isSuspended = false;
    if (this.uploading.some(({ hasFailed }) => hasFailed)) {
      this.app.lists.set({ uploading: this.uploading.map((file) => ({ ...file, hasFailed: false })) });
    }
    this.proceed();
  }

  stop() {
    this.isStopped = true;
    this.pending = undefined;
  }

  /** Starts whatever is possible now. Call it when the lists or the keys have changed. */
  proceed() {
    if (this.isStopped || !this.app.getKeys()) return;
    this.sendNextPart();
    void this.registerNextFile();
  }

  private get uploading() {
    return this.app.lists.get().uploading;
  }

  private isUploading = (id: string) => this.uploading.some((file) => file.id === id);

  private partsOf = (id: string) => this.app.lists.get().parts.filter((part) => part.id === id);

  private isStored = (id: string) => this.partsOf(id).some(({ lastPart }) => lastPart === 1);

  /** Marks a file as failed and moves it to the end of the queue, where it holds up no other. */
  private postpone(failed: string) {
    const { uploading } = this;
    const others = uploading.filter(({ id }) => id !== failed);
    const own = uploading.filter(({ id }) => id === failed).map((file) => ({ ...file, hasFailed: true }));
    this.app.lists.set({ uploading: [...others, ...own] });
  }

  // First step: the page stores the parts.

  private sendNextPart() {
    const isBusy = this.pending !== undefined && this.isUploading(this.pending.id);
    if (!this.post || this.isSuspended || isBusy) return;
    this.pending = undefined;
    const file = this.uploading.find(({ id, hasFailed }) => !hasFailed && !this.isStored(id));
    if (!file) return;
    if (!this.sentFiles.includes(file.id)) this.sentFiles.push(file.id);
    const pending = { id: file.id, num: this.sentFiles.indexOf(file.id), part: this.partsOf(file.id).length + 1 };
    this.pending = pending;
    this.sendPart(file, pending, this.post).catch((error) => {
      ignoreError(error);
      if (this.pending === pending) this.fail(pending);
      this.proceed();
    });
  }

  private async sendPart(file: CloudUploadFile, pending: PendingPart, post: Post) {
    const { id, path, type, fileName, fileSuffix, preview, saveDay, encodeType } = file;
    const { num, part } = pending;
    const source = await this.app.openFile(path);
    const fileSize = source.size;
    // A file keeps the size that its first part had.
    const partSize = this.partsOf(id)[0]?.partSize ?? this.app.getPartSize();
    const totalPart = Math.max(1, Math.ceil(fileSize / partSize));
    const lastPart = part === totalPart ? 1 : 0;
    const about = { id, fileName, fileSize, partSize, fileSuffix, lastPart, type, part, totalPart, num };

    const pieces = readPieces(
      source,
      (part - 1) * partSize,
      Math.min(part * partSize, fileSize),
      selectKey(encodeType, this.app.getKeys()),
    );
    let index = 0;
    for await (const { data, isLast } of pieces) {
      await this.app.pause();
      if (this.pending !== pending || !this.isUploading(id)) return;
      index += 1;
      post('postBase64', { ...about, data, status: isLast ? 'end' : 'loading', index, preview, saveDay, encodeType });
    }
  }

  handleOnCid(answer: PageAnswer) {
    if (this.isStopped) return;
    const { pending } = this;
    const isRecorded = answer.status === 'done' && this.record(answer as CloudUploadPart);
    if (pending && isAnswerTo(pending, answer)) {
      if (isRecorded) this.pending = undefined;
      else if (answer.status === 'not_support_ipfs') this.suspend();
      else if (answer.status === 'done' || answer.status === 'error') this.fail(pending);
    }
    this.proceed();
  }

  /** Records a stored part if it is the next one of its file. Parts out of order would corrupt the file. */
  private record(part: CloudUploadPart) {
    const isNext = this.isUploading(part.id) && part.part === this.partsOf(part.id).length + 1;
    if (!isNext || !part.result?.url) return false;
    this.app.lists.set({ parts: [...this.app.lists.get().parts, part] });
    return true;
  }

  private suspend() {
    this.isSuspended = true;
    this.pending = undefined;
    this.app.onUnsupported();
  }

  private fail({ id }: PendingPart) {
    this.pending = undefined;
    this.postpone(id);
  }

  // Second step: the main service registers the stored file.

  private async registerNextFile() {
    const file = this.uploading.find(({ id, hasFailed }) => !hasFailed && this.isStored(id));
    if (this.isRegistering || !file) return;
    this.isRegistering = true;
    const isRegistered = await this.register(file.id, toEntry(file, this.partsOf(file.id)));
    this.isRegistering = false;
    if (this.isStopped) return;
    if (isRegistered) this.finish(file);
    else this.postpone(file.id);
    this.proceed();
  }

  private async register(id: string, entry: DriveEntry) {
    const { drive } = this.app;
    try {
      if (this.registrationsSent.has(id) && (await drive.has(entry))) return true;
      if (this.isStopped || !this.isUploading(id)) return false;
      this.registrationsSent.add(id);
      await drive.register(entry);
      return true;
    } catch (error) {
      ignoreError(error);
      // Only the answer may have been lost.
      return !this.isStopped && drive.has(entry).catch(() => false);
    }
  }

  private finish(file: CloudUploadFile) {
    const { uploading, finished } = this.app.lists.get();
    const isOther = ({ id }: CloudUploadFile) => id !== file.id;
    this.app.lists.set({ finished: [file, ...finished.filter(isOther)], uploading: uploading.filter(isOther) });
  }
}

function toEntry({ folderId }: CloudUploadFile, parts: CloudUploadPart[]): DriveEntry {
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
    ParentID: folderId,
  };
}
