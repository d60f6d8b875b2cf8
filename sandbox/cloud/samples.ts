import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { NetworkDiskFile } from '#/net/contract/cloud';
import type { User, World } from '../world';
import { encipher } from '../cipher';
import { BEACH_TAKE, takeName } from '../film';

const DAY = 86400;

/** Small parts, so that the sample files have several. */
const PART = 12_000;
const HEAD = 10;

const PLAIN = 0;
const PRIVATE = 1;
const SHARED = 2;

/** A part is Base64. With a key its head is encrypted and followed by a marker. */
function encodePart(bytes: Buffer, secret?: string) {
  const text = bytes.toString('base64');
  return secret ? `${encipher(text.slice(0, HEAD), secret)}+szaoka+${text.slice(HEAD)}` : text;
}

/** Stores a file in parts and returns their addresses. */
function storeParts(world: World, name: string, content: Buffer, secret?: string) {
  const count = Math.max(1, Math.ceil(content.length / PART));
  return Array.from({ length: count }, (_, at) => {
    const key = `cloud/${name}.${at}`;
    const part = encodePart(content.subarray(at * PART, (at + 1) * PART), secret);
    world.objects.set(key, { type: 'text/plain', content: Buffer.from(part) });
    return `${world.url}/cos/${encodeURI(key)}`;
  }).join(',');
}

/** One page with a line of text. */
const pdf = (line: string) =>
  Buffer.from(`%PDF-1.4
1 0 obj<</Type/Catalog/Pages 2 0 R>>endobj
2 0 obj<</Type/Pages/Kids[3 0 R]/Count 1>>endobj
3 0 obj<</Type/Page/Parent 2 0 R/MediaBox[0 0 595 842]/Contents 4 0 R/Resources<</Font<</F1 5 0 R>>>>>>endobj
4 0 obj<</Length ${line.length + 35}>>stream
BT /F1 28 Tf 72 740 Td (${line}) Tj ET
endstream endobj
5 0 obj<</Type/Font/Subtype/Type1/BaseFont/Helvetica>>endobj
trailer<</Root 1 0 R>>
%%EOF`);

const picture = () => readFileSync(join(__dirname, '../public/cdn/kestro-logo/box.png'));
const video = () => readFileSync(join(__dirname, `../public/media/${takeName(BEACH_TAKE)}.mp4`));

const FILES: [
  parent: number,
  name: string,
  type: NetworkDiskFile['FileType'],
  encodeType: number,
  read?: () => Buffer,
][] = [
  [0, '旅行照片', 'folder', PLAIN],
  [0, '工作文件', 'folder', PLAIN],
  [0, '離島日出.mp4', 'video', PLAIN, video],
  [0, '使用說明.txt', 'file', PLAIN, () => Buffer.from('把檔案拖進雲盤，換一部手機也能打開。')],
  [1, '盲盒.png', 'image', SHARED, picture],
  [2, '租約.pdf', 'file', PRIVATE, () => pdf('Tenancy agreement 2026')],
  [
    2,
    '開支.csv',
    'file',
    PLAIN,
    () => Buffer.from('\uFEFF日期,項目,金額\n2026-12-01,渡輪月票,320\n2026-12-03,書,158\n'),
  ],
];

/** Folders and files of the cloud drive, with contents that open. */
export function fillCloudDrive(world: World, user: User) {
  const now = Math.floor(world.now() / 1000);
  const secrets: Record<number, string> = { [PRIVATE]: user.cloudKeys.private, [SHARED]: user.cloudKeys.share };
  user.files = FILES.map(([ParentID, Name, FileType, EncodeType, read], at) => {
    const content = read?.();
    return {
      ...{ ID: at + 1, ParentID, Name, FileType, EncodeType },
      Level: ParentID ? 2 : 1,
      Suffix: Name.includes('.') ? Name.slice(Name.lastIndexOf('.')) : '',
      Size: content?.length ?? 0,
      SignURL: content ? storeParts(world, Name, content, secrets[EncodeType]) : '',
      Thumbnail:
        FileType === 'image'
          ? `${world.url}/cdn/kestro-logo/box.png`
          : FileType === 'video'
            ? `${world.url}/pictures/landscape/31.webp`
            : '',
      SaveDay: FileType === 'folder' ? 0 : 180,
      UpdatedAt: now - (at + 1) * 25_000,
    };
  });
  const [shared] = user.files.filter(({ EncodeType }) => EncodeType === SHARED);
  if (!shared) return;
  const links: [age: number, validity: number, password: string][] = [
    [2, 30, 'K7QM'],
    [40, 30, 'R2XD'],
  ];
  user.shares = links.map(([age, validity, SharePassword], at) => {
    const CreateAt = now - age * DAY;
    const ExpireTime = CreateAt + validity * DAY;
    return { ID: at + 1, CreateAt, ExpireTime, SharePassword, FileID: shared.ID, NetworkDiskFile: shared };
  });
}
