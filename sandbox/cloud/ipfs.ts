import { createHash } from 'node:crypto';
import { html, htmlPage, raw } from '../html';
import { web } from '../service';
import { BRIDGE } from '../web/bridge';

web('POST /ipfs', ({ body, world }) => {
  const cid = `bafy${createHash('sha256').update(body).digest('hex')}`;
  world.objects.set(`ipfs/${cid}`, { type: 'text/plain', content: body });
  return { type: 'application/json', content: JSON.stringify({ cid, url: `${world.url}/ipfs/${cid}` }) };
});

web('GET /ipfs/:cid', ({ params, world }) => {
  return world.objects.get(`ipfs/${params.cid}`) ?? { status: 404, type: 'text/plain', content: '' };
});

/** The web page that the app opens invisibly to upload files. Each part of a file arrives in several messages. */
web('GET /rncid2', () =>
  htmlPage(
    'IPFS',
    html`${BRIDGE}
      <script>
        ${raw(`
        let pieces = [];
        async function store({ data, ...part }) {
          pieces.push(data);
          if (part.status !== 'end') return;
          const body = new Blob(pieces);
          pieces = [];
          try {
            const answer = await fetch('/ipfs', { method: 'POST', body });
            if (!answer.ok) throw new Error(answer.status);
            const { cid, url } = await answer.json();
            tell('onCid', { ...part, status: 'done', cid, result: { url } });
          } catch {
            tell('onCid', { ...part, status: 'error' });
          }
        }
        listen({ postBase64: store });`)};
      </script>`,
  ),
);
