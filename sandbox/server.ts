import { createServer, type IncomingMessage, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import { join } from 'node:path';
import type { Duplex } from 'node:stream';
import sirv, { type RequestHandler } from 'sirv';
import type { ChatRequest } from '#/net/contract/chat';
import type { RoomEvents } from '#/net/contract/liveChannel';
import type { PushNotification } from '#/net/contract/outside';
import { ownerOf } from './account/login';
// Registers the endpoints of all services.
import './answers';
import { CHANNEL_PATH, openChannel } from './live/channel';
import { startCrowd } from './live/crowd';
import { tellRoom } from './live/lives';
import type { ChatFault } from './messages/records';
import { startReplies } from './messages/replies';
import { privateRoom, say, textOf } from './messages/rooms';
import { startDeliveries } from './orders/progress';
import { dismissClients, publish } from './roomChat/broker';
import { startChatter } from './roomChat/chatter';
import { createSampleWorld } from './samples';
import { findService, Refusal, refuse, type Service, type ServicePath, type Visit, type WebAnswer } from './service';
import { connect } from './sockets';
import type { User, World } from './world';

/** A recorded request, for checks in tests. */
export interface SeenRequest {
  path: string;
  method: string;
  headers: Record<string, string | undefined>;
  query: Record<string, string>;
  /** The parsed JSON for the two services, the raw bytes for web requests. */
  body: unknown;
}

/** Options that simulate HTTP errors and connection failures. */
export interface Transport {
  status?: number;
  /** Closes the connection without a response. */
  drop?: boolean;
  /** Closes the connection in the middle of the response. */
  cut?: boolean;
}

/** A function that returns a response's content. Its argument `usual` returns the original content. */
export type Replace = (request: SeenRequest & { usual: () => Promise<unknown> }) => unknown;

/** A development server that rebuilds the app after changes. */
export interface DevServer {
  serve(request: IncomingMessage, response: ServerResponse): void;
  connect(request: IncomingMessage, stream: Duplex, head: Buffer): void;
}

interface Options {
  /** The address to listen at, which all the services' addresses then have. */
  host?: string;
  /** The port to listen on; 0 selects any free port. */
  port: number;
  /** The directory of the built app, or a development server. */
  app?: string | DevServer;
  onVerifyCode?: (receiver: string, code: string) => void;
  /**
   * Simulates other people: they watch lives, write in chats and deliver paid orders. Without them, nothing of that
   * happens until a test calls for it.
   */
  hasCrowd?: boolean;
}

const REQUIRED_HEADERS = ['user-device', 'app-version', 'device-type', 'device-id', 'device-model'];

/** Starts all simulated services on one port. */
export async function startSandbox({ host = '127.0.0.1', port, app, onVerifyCode, hasCrowd }: Options) {
  const replacements = new Map<ServicePath, Transport & { value: unknown }>();
  let seen: { service: ServicePath | undefined; request: SeenRequest }[] = [];

  const servePublic = sirv(join(__dirname, 'public'), { dev: true });
  const serveApp: RequestHandler | undefined =
    typeof app === 'string' ? sirv(app, { dev: true, single: true }) : app?.serve;

  // No keep-alive timeout, because a busy client could send a request just when the connection is closed.
  const server = createServer({ keepAliveTimeout: 0 }, (request, response) => {
    respond(request, response).catch((error) => {
      console.error(`sandbox: ${request.method} ${request.url}`, error);
      sendJson(response, 500, { Code: 500, Msg: String(error) });
    });
  });

  const channel = openChannel(server, () => world);

  server.on('upgrade', (request, stream, head) => {
    // The live channel accepts its connections itself.
    if (request.url?.startsWith(`${CHANNEL_PATH}/`) || connect(request, stream, head, world)) return;
    if (typeof app === 'object') app.connect(request, stream, head);
    else stream.destroy();
  });

  async function respond(request: IncomingMessage, response: ServerResponse) {
    const { pathname, searchParams } = new URL(request.url ?? '/', url);
    const method = request.method ?? 'GET';
    const found = findService(method, pathname);
    // Unknown paths are files, except those of the main service (tt) and the shop (api).
    if (!found && !/^\/(tt|api)\//.test(pathname)) {
      // The object storage can return a still picture of a video. Here the picture is a file beside the video.
      if (searchParams.get('x-oss-process')?.startsWith('video/snapshot'))
        request.url = pathname.replace(/\w+$/, 'jpg');
      return sendFile(request, response);
    }

    const raw = await readAll(request);
    const seenRequest: SeenRequest = {
      path: pathname,
      method,
      headers: request.headers as SeenRequest['headers'],
      query: Object.fromEntries(searchParams),
      body: found?.service.kind === 'web' ? raw : parse(raw),
    };
    seen.push({ service: found?.service.path, request: seenRequest });
    if (!found) return sendJson(response, 404, { Code: 404, message: `The sandbox has no ${method} ${pathname}` });

    const { service, params } = found;
    const answerAsUsual = () => answerOf(service, { ...seenRequest, params }, world);
    const replacement = replacements.get(service.path);
    if (!replacement) return send(response, service, await answerAsUsual());

    const { value, drop, cut, status = 200 } = replacement;
    if (drop) return void request.socket.destroy();
    if (cut) {
      response.writeHead(status, { 'content-length': 1000 });
      return void response.write('{"Code":10', () => request.socket.destroy());
    }
    const content =
      typeof value === 'function'
        ? await (value as Replace)({ ...seenRequest, usual: async () => (await answerAsUsual()).content })
        : value;
    send(response, service, { status, content });
  }

  function sendFile(request: IncomingMessage, response: ServerResponse) {
    const fail = () => sendJson(response, 404, { message: 'Not found' });
    servePublic(request, response, () => (serveApp ? serveApp(request, response, fail) : fail()));
  }

  await new Promise<void>((resolve, reject) => {
    server.once('error', reject);
    server.listen(port, host, resolve);
  });
  const url = `http://${host}:${(server.address() as AddressInfo).port}`;
  let world = createSampleWorld({ url, onVerifyCode });

  const crowdStops = hasCrowd
    ? [startCrowd, startChatter, startReplies, startDeliveries].map((start) => start(() => world))
    : [];

  function hangUp() {
    world.connections.forEach(({ socket }) => socket.terminate());
    channel.hangUp();
  }

  return {
    url,

    /** Closes all WebSocket connections at once, as if the network was lost. */
    hangUp,

    /** Makes the MQTT broker disconnect all clients. */
    dismissBrokerClients: () => dismissClients(world),

    publish: (topic: string, text: string) => publish(world, topic, text),

    /** Moves the services' clock forward, so that tokens and codes expire. */
    advance(milliseconds: number) {
      world.ahead += milliseconds;
    },

    sendChat: ({ info: from }: User, { info: to }: User, text: string) =>
      say(world, privateRoom(world, from.ChatUserID, to.ChatUserID), from.ChatUserID, textOf(text)),

    /** Makes the next call of a chat function fail. */
    failChat: (call: ChatRequest['call'], fault: ChatFault) => void world.chatFaults.set(call, fault),

    tellRoom: <Event extends keyof RoomEvents>(liveId: number, event: Event, payload: RoomEvents[Event]) =>
      tellRoom(world, liveId, event, payload),

    /** Sends a push notification to all connected devices. */
    notify(notification: Partial<PushNotification>) {
      const whole: PushNotification = {
        notificationEventType: 'notificationArrived',
        messageID: String(world.now()),
        title: 'Kestro',
        content: '',
        extras: {},
        ...notification,
      };
      for (const { path, socket } of world.connections) if (path === '/push') socket.send(JSON.stringify(whole));
    },

    /** The services' data, which tests can read and change. */
    get world() {
      return world;
    },

    /**
     * Replaces the response of a path until `reset`. A value is sent unchanged, including its `Code`; a function is
     * called for each request. A refusal that `usual` returns is sent with the status of `transport`, by default 200.
     */
    answer(path: ServicePath, value: Replace | object | string | undefined, transport: Transport = {}) {
      replacements.set(path, { value, ...transport });
    },

    /** The requests to a path since the last `reset`, oldest first; without a path, the requests to all services. */
    requests(path?: ServicePath) {
      return seen.filter(({ service }) => !path || service === path).map(({ request }) => request);
    },

    /** Restores the sample data and the original responses, and forgets the recorded requests. */
    reset() {
      hangUp();
      world = createSampleWorld({ url, onVerifyCode });
      replacements.clear();
      seen = [];
    },

    close: () =>
      new Promise<void>((resolve) => {
        crowdStops.forEach((stop) => stop());
        hangUp();
        server.close(() => resolve());
        server.closeAllConnections();
      }),
  };
}

export type Sandbox = Awaited<ReturnType<typeof startSandbox>>;

/** The original response to a request. Refusals have the called service's format, except for a missing header. */
async function answerOf({ kind, handle }: Service, request: SeenRequest & { params: Visit['params'] }, world: World) {
  const { params, query, headers, body } = request;
  const missing = kind !== 'web' && REQUIRED_HEADERS.find((name) => !headers[name]);
  if (missing) return { status: 400, content: { Code: 1001, Msg: `缺少標頭 ${missing}` } };
  try {
    const visitor = kind === 'web' ? undefined : ownerOf(headers, kind, world);
    const visit: Visit = {
      params,
      query,
      headers,
      body,
      world,
      visitor,
      get user() {
        return visitor ?? refuse(401, '請先登錄');
      },
    };
    const content = await handle(visit as Visit<never>);
    return { status: 200, content: kind === 'main' ? { Code: 1000, Msg: 'success', ...(content as object) } : content };
  } catch (error) {
    if (!(error instanceof Refusal)) throw error;
    const { code, message } = error;
    // The shop also refuses with codes of the main service that are no HTTP statuses: 20202 for an ended login.
    if (kind !== 'main') return { status: code < 600 ? code : 401, content: { message } };
    // The main service sends its refusals with the HTTP status 200, except for a missing login.
    return { status: code === 401 ? 401 : 200, content: { Code: code, Msg: message } };
  }
}

async function readAll(request: IncomingMessage) {
  const chunks: Buffer[] = [];
  for await (const chunk of request) chunks.push(chunk as Buffer);
  return Buffer.concat(chunks);
}

function parse(raw: Buffer): unknown {
  const text = raw.toString();
  try {
    return text ? JSON.parse(text) : undefined;
  } catch {
    return text;
  }
}

function send(response: ServerResponse, service: Service, { status, content }: { status: number; content: unknown }) {
  const answer = service.kind === 'web' ? (content as WebAnswer) : undefined;
  // Refusals of web requests have no type, and are sent as JSON, too.
  if (!answer?.type) return sendJson(response, status, content);
  const headers = {
    'content-type': answer.type,
    'content-length': Buffer.byteLength(answer.content),
    ...answer.headers,
  };
  response.writeHead(answer.status ?? status, headers).end(answer.content);
}

function sendJson(response: ServerResponse, status: number, content: unknown) {
  const text = typeof content === 'string' ? content : JSON.stringify(content ?? null);
  response.writeHead(status, { 'content-type': 'application/json; charset=utf-8' }).end(text);
}
