// Starts the app with fast refresh. The sandbox answers all requests, and forwards those for the app's code to Metro.
import { spawn } from 'node:child_process';
import { request as ask } from 'node:http';
import { createServer, connect as openSocket } from 'node:net';
import { builds, importSandbox, installPackages, root } from './project.mjs';

await installPackages();
const { openSandbox } = await importSandbox('openSandbox');

const metroPort = await new Promise((done) => {
  const probe = createServer().listen(0, '127.0.0.1', () => {
    const { port } = probe.address();
    probe.close(() => done(port));
  });
});
const metroAddress = { host: '127.0.0.1', port: metroPort };

await openSandbox({
  serve(request, response) {
    const { url: path, method, headers } = request;
    const forwarded = ask({ ...metroAddress, path, method, headers }, (answer) => {
      response.writeHead(answer.statusCode, answer.headers);
      answer.pipe(response);
    });
    forwarded.on('error', () => response.writeHead(503).end('Metro is starting. Load the page again in a moment.'));
    request.pipe(forwarded);
  },
  connect({ url: path, headers }, stream, head) {
    const socket = openSocket(metroAddress, () => {
      const lines = Object.entries(headers).map(([name, value]) => `${name}: ${value}\r\n`);
      socket.write(`GET ${path} HTTP/1.1\r\n${lines.join('')}\r\n`);
      socket.write(head);
      stream.pipe(socket).pipe(stream);
    });
    socket.on('error', () => stream.destroy());
    stream.on('error', () => socket.destroy());
  },
});

const metro = spawn('npx', ['expo', 'start', '--localhost', '--port', String(metroPort)], {
  cwd: root,
  stdio: 'inherit',
  env: { ...process.env, ...builds.quick.settings },
});
metro.on('exit', (status) => process.exit(status ?? 0));
