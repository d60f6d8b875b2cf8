import type { CloudInfo, CloudUploadFile, CloudUploadPart, NetworkDiskFile } from '#/net/contract/cloud';
import { isRefusal } from '#/net/RequestError';
import type { FileSource } from '#/platform/files/files';
import { pause as sleep } from '#/platform/pause';
import { reportError } from '#/platform/reportError';
import { REQUEST_TIME } from '#/store/deeds';
import { selectKey } from '#/utils/files/cloudParts';
import { readPieces } from './readPieces';

export interface UploadLists {
  /** Files still to be uploaded, in upload order. */
  uploading: CloudUploadFile[];
  /** Parts of these files that have been uploaded. */
  parts: CloudUploadPart[];
  /** Finished files, newest first. */
  finished: CloudUploadFile[];
}

export type DriveEntry = Partial<NetworkDiskFile> & Pick<NetworkDiskFile, 'Name' | 'SignURL' | 'Thumbnail'>;

/** What the engine needs from the app and the phone; tests pass fakes. */
export interface EngineDependencies {
  /** Setting `uploading` must also remove the parts of files that are no longer in it. */
  lists: { get(): UploadLists; set(changes: Partial<UploadLists>): void };
  openFile(address: string): Promise<FileSource>;
  /** Encryption keys; `undefined` until the user's drive has loaded. No upload starts before. */
  getKeys(): Pick<CloudInfo, 'PrivateKey' | 'ShareKey'> | undefined;
  /** Size of a part in bytes, for files whose upload has not started yet. */
  getPartSize(): number;
  drive: { register(entry: DriveEntry): Promise<unknown>; has(entry: DriveEntry): Promise<boolean> };
  /** Waits while the app is busy; called between the pieces of a part. */
  pause(): Promise<unknown>;
  /** Called when the page reports that it cannot store files on this phone. */
  onUnsupported(): void;
  /** Replaces the page with a new one, which then connects. */
  reopenPage(): void;
}

/** The web page's answer to a part of a file. After a failure it may contain only the file's `num`. */
type PageAnswer = Partial<Omit<CloudUploadPart, 'status'>> & { status?: string };

type Post = (command: 'postBase64', payload: object) => void;

/** The part being sent, or waiting for the page's answer. `num` is the file's number in messages to and from the page. */
interface PendingPart extends Pick<CloudUploadPart, 'id' | 'num' | 'part'> {
  /** Whether the page has received only the part's beginning. */
  isHalfSent: boolean;
}

/** Whether the page answers this part. Only those fields are compared that the answer has. */
const isAnswerTo = (pending: PendingPart, answer: PageAnswer) =>
  (['id', 'num', 'part'] as const).every((name) => (answer[name] ?? pending[name]) === pending[name]);

/**
 * Uploads files to the cloud drive in two steps: a web page stores a file part by part, then the main service registers
 * it. Both go on at the same time for different files.
 *
 * The lists hold all progress, and `proceed` reads the next step from them. So uploads continue from the stored lists
 * after the app was closed, at whatever moment.
 */
export class UploadEngine {
  private isStopped = false;

  private post?: Post;
  /** `sendPart` stops as soon as this is no longer its part. */
  private pending?: PendingPart;
  /** Set when the page has reported that it cannot store files. */
  private isSuspended = false;
  /** Ids of the files sent so far; a file's index is its `num` in messages. */
  private readonly sentFiles: string[] = [];

  private isRegistering = false;
  /** The latest time (epoch ms) at which a file's registration may have been requested. It may succeed unanswered. */
  private readonly possibleRegistrations = new Map<string, number>();

  constructor(private readonly app: EngineDependencies) {}

  /** Continues with the lists stored by an earlier run of the app. */
  resume(lists: UploadLists) {
    this.app.lists.set(lists);
    // Files whose parts are all stored may have been registered just before the app was closed.
    for (const { id } of this.uploading) if (this.isStored(id)) this.possibleRegistrations.set(id, Date.now());
    this.retry();
  }

  add(files: CloudUploadFile[]) {
    this.isSuspended = false;
    this.app.lists.set({ uploading: [...this.uploading, ...files] });
    this.proceed();
  }

  /** Sets the function that posts to the page; none when it has closed. A new page gets the pending part again. */
  connect(post?: Post) {
    this.post = post;
    this.pending = undefined;
    this.proceed();
  }

  /** Retries failed files; to be called when the cause may be gone, such as a lost connection or a full drive. */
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

  /** Starts every upload step that is possible now; to be called when the lists or the keys have changed. */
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

  /** Whether the file still needs this part next; parts in the wrong order would corrupt it. */
  private isNext = ({ id = '', part }: Partial<PendingPart>) =>
    this.isUploading(id) && part === this.partsOf(id).length + 1;

  private isStored = (id: string) => this.partsOf(id).some(({ lastPart }) => lastPart === 1);

  /** Marks a file as failed and moves it to the end of the queue, so that the others can continue. */
  private postpone(failedId: string) {
    const others = this.uploading.filter(({ id }) => id !== failedId);
    const failed = this.uploading.filter(({ id }) => id === failedId).map((file) => ({ ...file, hasFailed: true }));
    this.app.lists.set({ uploading: [...others, ...failed] });
  }

  // First step: the page stores the file part by part. `handleOnCid` adds its answer to the lists; `proceed` finds there
  // that the pending part is stored, and sends the next one.

  private sendNextPart() {
    // The pending part has been stored, or the user has dropped its file.
    if (this.pending && !this.isNext(this.pending)) this.endPart();
    if (!this.post || this.isSuspended || this.pending) return;
    const file = this.uploading.find(({ id, hasFailed }) => !hasFailed && !this.isStored(id));
    if (!file) return;
    if (!this.sentFiles.includes(file.id)) this.sentFiles.push(file.id);
    const part = this.partsOf(file.id).length + 1;
    const pending = { id: file.id, num: this.sentFiles.indexOf(file.id), part, isHalfSent: false };
    this.pending = pending;
    this.sendPart(file, pending, this.post).catch((error) => {
      reportError(error);
      if (this.pending === pending) this.fail(pending);
      this.proceed();
    });
  }

  private async sendPart(file: CloudUploadFile, pending: PendingPart, post: Post) {
    const { id, path, type, fileName, fileSuffix, preview, saveDay, encodeType } = file;
    const { num, part } = pending;
    const source = await this.app.openFile(path);
    const fileSize = source.size;
    // All parts of a file must have the size of its first one.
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
      if (this.pending !== pending || !this.isNext(pending)) return;
      index += 1;
      pending.isHalfSent = !isLast;
      post('postBase64', { ...about, data, status: isLast ? 'end' : 'loading', index, preview, saveDay, encodeType });
    }
  }

  handleOnCid(answer: PageAnswer) {
    if (this.isStopped) return;
    const { pending } = this;
    if (answer.status === 'done' && answer.result?.url && this.isNext(answer)) {
      // Even a late answer is recorded, so that its part need not be sent again.
      this.app.lists.set({ parts: [...this.app.lists.get().parts, answer as CloudUploadPart] });
    } else if (pending && isAnswerTo(pending, answer)) {
      if (answer.status === 'not_support_ipfs') this.suspend();
      if (answer.status === 'done' || answer.status === 'error') this.fail(pending);
    }
    this.proceed();
  }

  private suspend() {
    this.isSuspended = true;
    this.endPart();
    this.app.onUnsupported();
  }

  private fail({ id }: PendingPart) {
    this.postpone(id);
    this.endPart();
  }

  /** Ends the pending part. A page that has received half of it is replaced, as it would append the next part. */
  private endPart() {
    const isHalfSent = this.pending?.isHalfSent;
    this.pending = undefined;
    if (!isHalfSent) return;
    this.post = undefined;
    this.app.reopenPage();
  }

  // Second step: the main service adds the stored file to the drive.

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

  /** Whether an earlier request has registered the file. Waits until a slow service can no longer do so. */
  private async wasRegistered(id: string, entry: DriveEntry) {
    const sentAt = this.possibleRegistrations.get(id);
    if (sentAt === undefined) return false;
    if (await this.app.drive.has(entry)) return true;
    // The phone's clock may have been set back since.
    await sleep(Math.min(sentAt + REQUEST_TIME - Date.now(), REQUEST_TIME));
    return !this.isStopped && this.app.drive.has(entry);
  }

  /** Adds the file to the drive, unless the user has dropped it. Returns whether it is there. */
  private async register(id: string, entry: DriveEntry) {
    try {
      if (await this.wasRegistered(id, entry)) return true;
      if (this.isStopped || !this.isUploading(id)) return false;
      this.possibleRegistrations.set(id, Date.now());
      await this.app.drive.register(entry).catch((failure) => {
        // What the service has refused it does not carry out later, so the next attempt need not wait for that.
        if (isRefusal(failure)) this.possibleRegistrations.delete(id);
        throw failure;
      });
      return true;
    } catch (error) {
      reportError(error);
      // Whatever has failed, the file may be in the drive, for example if only an answer was lost.
      return !this.isStopped && this.app.drive.has(entry).catch(() => false);
    }
  }

  private finish(file: CloudUploadFile) {
    const { uploading, finished } = this.app.lists.get();
    const isOther = ({ id }: CloudUploadFile) => id !== file.id;
    this.app.lists.set({ finished: [file, ...finished.filter(isOther)], uploading: uploading.filter(isOther) });
  }
}

function toEntry({ folderId }: CloudUploadFile, parts: CloudUploadPart[]): DriveEntry {
  // The parts repeat the file's fields, but with its measured size.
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
