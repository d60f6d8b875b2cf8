import { readFileSync, statSync } from 'node:fs';
import { join } from 'node:path';
import { TAKES } from '../content/texts/videos';
import { DAY } from '../durations';
import { takeName } from '../film';
import type { User, World } from '../world';
import { storeParts } from './contents';
import { DRIVE, type Entry, PLAIN, SHARED } from './drive';

/** A PDF with a single line of text. */
function pdf(line: string) {
  const stream = `BT /F1 28 Tf 72 740 Td (${line}) Tj ET`;
  return `%PDF-1.4
1 0 obj<</Type/Catalog/Pages 2 0 R>>endobj
2 0 obj<</Type/Pages/Kids[3 0 R]/Count 1>>endobj
3 0 obj<</Type/Page/Parent 2 0 R/MediaBox[0 0 595 842]/Contents 4 0 R/Resources<</Font<</F1 5 0 R>>>>>>endobj
4 0 obj<</Length ${stream.length}>>stream
${stream}
endstream endobj
5 0 obj<</Type/Font/Subtype/Type1/BaseFont/Helvetica>>endobj
trailer<</Root 1 0 R>>
%%EOF`;
}

/** The path of an entry's file, if it has one. The sample photos and videos reuse the files of the short videos. */
const mediaOf = ({ shows, file, type }: Entry) =>
  shows
    ? `media/${takeName(TAKES.findIndex((take) => take.shows === shows))}.${type === 'video' ? 'mp4' : 'jpg'}`
    : file;

/** A sample file's size and a function that reads it. */
function contentOf(entry: Entry) {
  const media = mediaOf(entry);
  if (media) {
    const path = join(__dirname, '../public', media);
    return { Size: statSync(path).size, read: () => readFileSync(path) };
  }
  const content = Buffer.from(entry.pdfText ? pdf(entry.pdfText) : (entry.text ?? ''));
  return { Size: content.length, read: () => content };
}

/** Fills a user's cloud drive with sample files, which can all be opened. */
export function fillCloudDrive(world: World, user: User) {
  const now = Math.floor(world.now() / 1000);
  user.files = DRIVE.map((entry, index) => {
    const { parent, name, type, encodeType = PLAIN } = entry;
    const isFolder = type === 'folder';
    const { Size, read } = contentOf(entry);
    const file = { ID: index + 1, EncodeType: encodeType, Size };
    return {
      ...file,
      // The root, which is not in the list, has the ID 0.
      ParentID: DRIVE.findIndex((other) => other.name === parent) + 1,
      Name: name,
      FileType: type,
      Level: parent ? 2 : 1,
      Suffix: isFolder ? '' : name.slice(name.lastIndexOf('.')),
      SignURL: isFolder ? '' : storeParts(world, user, file, read),
      Thumbnail: type === 'image' || type === 'video' ? `${world.url}/${mediaOf(entry)}`.replace(/mp4$/, 'jpg') : '',
      SaveDay: isFolder ? 0 : 180,
      UpdatedAt: now - (index + 1) * 25_000,
    };
  });
  const shared = user.files.find(({ EncodeType }) => EncodeType === SHARED);
  if (!shared) return;
  // Not in whole days, so that the days left do not change a second after the start. The second link has expired.
  const links: [daysOld: number, password: string][] = [
    [2.5, 'K7QM'],
    [40, 'R2XD'],
  ];
  user.shares = links.map(([daysOld, SharePassword], index) => {
    const CreateAt = now - (daysOld * DAY) / 1000;
    const ExpireTime = CreateAt + (30 * DAY) / 1000;
    return { ID: index + 1, CreateAt, ExpireTime, SharePassword, FileID: shared.ID, NetworkDiskFile: shared };
  });
}
