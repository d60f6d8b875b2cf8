import { html, htmlPage } from '../html';
import { refuse, web } from '../service';
import type { World } from '../world';
import { readFile } from './contents';

/** Finds a share by its ID alone, so that links from before a renewal, with the old expiry date, remain valid. */
function findShare({ users }: World, id: number) {
  for (const owner of users) {
    const share = owner.shares.find(({ ID }) => ID === id);
    if (share?.NetworkDiskFile) return { owner, share, file: share.NetworkDiskFile };
  }
}

const sizeText = (bytes: number) =>
  bytes < 1024 ** 2 ? `${Math.ceil(bytes / 1024)} KB` : `${(bytes / 1024 ** 2).toFixed(1)} MB`;

const sharePage = (body: ReturnType<typeof html>) => htmlPage('Kestro 雲盤', body);
const message = (heading: string, text: string) =>
  sharePage(
    html`<section class="card">
      <h1>${heading}</h1>
      <p class="note">${text}</p>
    </section>`,
  );

/** The web page that opens a shared link: it asks for the code and then shows the file. */
web('GET /netdisk/extract/:id/:expiry', ({ params, query, world }) => {
  const found = findShare(world, Number(params.id));
  if (!found) return message('這個分享已經取消', '請聯絡分享的人，重新取得鏈接。');
  const { owner, share, file } = found;
  if (share.ExpireTime * 1000 < world.now()) return message('這個鏈接已經過期', '請分享的人續期後再試一次。');

  const code = query.code?.trim().toUpperCase();
  const sender = html`<p class="note">
    <img src="${owner.info.Portrait}" alt="" width="48" style="border-radius:24px" />
    ${owner.info.NickName} 分享了一個文件給你
  </p>`;
  if (code !== share.SharePassword) {
    return sharePage(
      html`${sender}
        <form class="card">
          <h1>請輸入提取碼</h1>
          <input
            name="code"
            aria-label="提取碼"
            maxlength="4"
            required
            autofocus
            autocomplete="off"
            style="font:inherit;width:100%;padding:12px 16px;border:1px solid #ddd;border-radius:12px;text-transform:uppercase;letter-spacing:8px"
          />
          ${code && html`<p style="color:#d6402f;margin:8px 0 0">提取碼不正確，請再看一次訊息</p>`}
          <button class="first">提取文件</button>
        </form>`,
    );
  }
  const { Name, Size, FileType } = file;
  const address = `/netdisk/file/${share.ID}/${code}`;
  return sharePage(
    html`${sender}
      <section class="card">
        ${FileType === 'image' && html`<img src="${address}" alt="" style="margin:0 auto 16px" />`}
        ${FileType === 'video' && html`<video src="${address}" controls playsinline style="width:100%"></video>`}
        <h1 style="word-break:break-all">${Name}</h1>
        <p class="note">${sizeText(Size)} · ${new Date(share.ExpireTime * 1000).toLocaleDateString('zh-TW')} 前有效</p>
        <a href="${address}" download="${Name}"><button class="first">下載</button></a>
      </section>`,
  );
});

const TYPES: Record<string, string> = {
  '.png': 'image/png',
  '.jpg': 'image/jpeg',
  '.mp4': 'video/mp4',
  '.pdf': 'application/pdf',
};

web('GET /netdisk/file/:id/:code', ({ params, world }) => {
  const { owner, share, file } = findShare(world, Number(params.id)) ?? refuse(404);
  if (share.SharePassword !== params.code || share.ExpireTime * 1000 < world.now()) refuse(404);
  const content = readFile(world, owner, file) ?? refuse(404);
  return { type: TYPES[file.Suffix.toLowerCase()] ?? 'application/octet-stream', content };
});
