// The app with fast refresh: Metro builds it, the sandbox stands in front and hands on what is not its own.
import { spawn } from 'node:child_process';
import { request as ask } from 'node:http';
import { connect } from 'node:net';
import { builds, installPackages, root } from './project.mjs';

installPackages();
const { startSandbox } = await import('../sandbox/server');

const metroPort = 8081;
const metro = { host: '127.0.0.1', port: metroPort };

const { url } = await startSandbox({
  port: Number(process.env.PORT ?? 8080),
  hasCrowd: true,
  onVerifyCode: (receiver, code) => console.log(`Verify code for ${receiver}: ${code}`),
  app: {
    serve(request, response) {
      const { url: path, method, headers } = request;
      const forwarded = ask({ ...metro, path, method, headers }, (answer) => {
        response.writeHead(answer.statusCode, answer.headers);
        answer.pipe(response);
      });
      forwarded.on('error', () => response.writeHead(503).end('Metro is starting. Load the page again in a moment.'));
      request.pipe(forwarded);
    },
    connect({ url: path, rawHeaders }, stream, head) {
      const socket = connect(metroPort, metro.host, () => {
        const headers = rawHeaders.map((text, at) => text + (at % 2 ? '\r\n' : ': ')).join('');
        socket.write(`GET ${path} HTTP/1.1\r\n${headers}\r\n`);
        socket.write(head);
        stream.pipe(socket).pipe(stream);
      });
      socket.on('error', () => stream.destroy());
      stream.on('error', () => socket.destroy());
    },
  },
});

console.log(`\n  ${url}\n`);
const server = spawn('npx', ['expo', 'start', '--localhost', '--port', String(metroPort)], {
  cwd: root,
  stdio: 'inherit',
  env: { ...process.env, ...builds.quick.settings },
});
server.on('exit', (status) => process.exit(status ?? 0));
