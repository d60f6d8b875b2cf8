import { createHash, createHmac, randomBytes } from 'node:crypto';
import type { StorageRefusal } from '#/net/contract/objectStorage';
import environment from '../../src/config/sandbox.json';
import { MINUTE } from '../durations';
import { main, type Visit, web, type WebAnswer } from '../service';
import type { World } from '../world';
import type { Credentials, StoredObject } from './records';

const LIFETIME = 30 * MINUTE;

main('/UserHandler/GetTcToken', ({ user, world }) => {
  const now = world.now();
  const issued: Credentials = {
    id: `AKID${randomBytes(12).toString('hex')}`,
    key: randomBytes(16).toString('hex'),
    session: randomBytes(24).toString('hex'),
    until: now + LIFETIME,
  };
  world.credentials.push(issued);
  return {
    Data: {
      Bucket: environment.settings.COS_BUCKET,
      Region: 'ap-hongkong',
      EoURL: `${world.url}/cos`,
      Endpoint: `${world.url}/cos`,
      RoleSessionName: `user-${user.info.ID}`,
      TmpSecretID: issued.id,
      TmpSecretKey: issued.key,
      SessionToken: issued.session,
      StartTime: Math.floor(now / 1000),
      Expiration: new Date(issued.until).toISOString(),
    },
  };
});

const STATUS: Record<StorageRefusal, number> = {
  AccessDenied: 403,
  ExpiredToken: 403,
  NoSuchUpload: 404,
  InvalidPart: 400,
  InvalidDigest: 400,
};

const xml = (content: string, status = 200): WebAnswer => ({ status, type: 'application/xml', content });

const refusal = (code: StorageRefusal) =>
  xml(
    `<Error><Code>${code}</Code><Message>${code}</Message><RequestId>${randomBytes(8).toString('hex')}</RequestId></Error>`,
    STATUS[code],
  );

const md5 = (content: Buffer, form: 'hex' | 'base64' = 'hex') => createHash('md5').update(content).digest(form);
const stored = (body: Buffer): WebAnswer => ({ type: 'text/plain', content: '', headers: { etag: `"${md5(body)}"` } });
const hmac = (key: string, text: string) => createHmac('sha1', key).update(text).digest('hex');

/** The error if a request is not signed with valid credentials. */
function checkSignature(method: string, { headers, params, query, world }: Visit): StorageRefusal | undefined {
  const sent = new URLSearchParams(headers.authorization);
  const issued = world.credentials.find(
    ({ id, session }) => id === sent.get('q-ak') && session === headers['x-cos-security-token'],
  );
  if (!issued) return 'AccessDenied';

  const time = sent.get('q-sign-time') ?? '';
  const [start = 0, end = 0] = time.split(';').map((seconds) => Number(seconds) * 1000);
  if (issued.until < world.now() || end < world.now() || start > world.now() + MINUTE) return 'ExpiredToken';

  const fields = Object.entries(query)
    .map(([name, value]) => `${encodeURIComponent(name).toLowerCase()}=${encodeURIComponent(value ?? '')}`)
    .sort();
  const requestHash = createHash('sha1')
    .update(`${method.toLowerCase()}\n/${params.rest}\n${fields.join('&')}\n\n`)
    .digest('hex');
  const signature = hmac(hmac(issued.key, time), `sha1\n${time}\n${requestHash}\n`);
  return signature === sent.get('q-signature') ? undefined : 'AccessDenied';
}

/** Registers a storage endpoint that requires a signature. */
function signed(method: 'PUT' | 'POST' | 'DELETE', handle: (visit: Visit<Buffer>, key: string) => WebAnswer) {
  web(`${method} /cos/*`, (visit) => {
    const error = checkSignature(method, visit);
    if (error) return refusal(error);
    const digest = visit.headers['content-md5'];
    if (digest && digest !== md5(visit.body, 'base64')) return refusal('InvalidDigest');
    return handle(visit, visit.params.rest ?? '');
  });
}

const typeOf = (headers: Visit['headers']) => headers['content-type'] ?? 'application/octet-stream';

signed('PUT', ({ body, query, headers, world }, key) => {
  if (query.uploadId === undefined) {
    world.objects.set(key, { type: typeOf(headers), content: body });
    return stored(body);
  }
  const upload = world.uploads.get(query.uploadId);
  if (upload?.key !== key) return refusal('NoSuchUpload');
  upload.parts.set(Number(query.partNumber), body);
  return stored(body);
});

signed('POST', ({ body, query, headers, world }, key) => {
  if ('uploads' in query) {
    const id = randomBytes(16).toString('hex');
    world.uploads.set(id, { key, type: typeOf(headers), parts: new Map() });
    return xml(
      `<InitiateMultipartUploadResult><Key>${key}</Key><UploadId>${id}</UploadId></InitiateMultipartUploadResult>`,
    );
  }
  const { uploadId = '' } = query;
  const upload = world.uploads.get(uploadId);
  if (upload?.key !== key) return refusal('NoSuchUpload');
  const listed = [...body.toString().matchAll(/<PartNumber>(\d+)<\/PartNumber><ETag>"(\w+)"<\/ETag>/g)];
  const parts = listed.flatMap(([, number, digest]) => {
    const part = upload.parts.get(Number(number));
    return part && md5(part) === digest ? part : [];
  });
  if (!parts.length || parts.length < listed.length) return refusal('InvalidPart');
  const content = Buffer.concat(parts);
  world.objects.set(key, { type: upload.type, content });
  world.uploads.delete(uploadId);
  return xml(
    `<CompleteMultipartUploadResult><Key>${key}</Key><ETag>"${md5(content)}"</ETag></CompleteMultipartUploadResult>`,
  );
});

signed('DELETE', ({ world }, key) => {
  world.objects.delete(key);
  return { status: 204, type: 'text/plain', content: '' };
});

/** The stored parts of an upload, in a list that the storage sends indented and with escaped quotes. */
function listParts(id: string, world: World) {
  const upload = world.uploads.get(id);
  if (!upload) return refusal('NoSuchUpload');
  const parts = [...upload.parts]
    .sort(([a], [b]) => a - b)
    .map(
      ([number, content]) => `
  <Part>
    <PartNumber>${number}</PartNumber>
    <LastModified>${new Date().toISOString()}</LastModified>
    <ETag>&quot;${md5(content)}&quot;</ETag>
    <Size>${content.length}</Size>
  </Part>`,
    );
  return xml(`<ListPartsResult><UploadId>${id}</UploadId>${parts.join('')}</ListPartsResult>`);
}

/** Uploaded files have the same origin as the app here, so scripts in an uploaded page must not run. */
const asUpload = (object: StoredObject): WebAnswer => ({
  ...object,
  headers: {
    'x-content-type-options': 'nosniff',
    ...(/html|xml/.test(object.type) && { 'content-security-policy': 'sandbox' }),
  },
});

const read = (visit: Visit): WebAnswer => {
  const { params, query, world } = visit;
  if (query.uploadId !== undefined) {
    const error = checkSignature('GET', visit);
    return error ? refusal(error) : listParts(query.uploadId, world);
  }
  const object = world.objects.get(params.rest ?? '');
  return object ? asUpload(object) : { status: 404, type: 'text/plain', content: 'NoSuchKey' };
};
web('GET /cos/*', read);
web('HEAD /cos/*', read);
