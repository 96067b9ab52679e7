/** A bad line: stands between a client and a server, and cuts, delays or is silent. */
import { type AddressInfo, connect, createServer, type Socket } from 'node:net';

export interface Relay {
  /** The server's address with the relay's port. */
  readonly url: string;
  /** Milliseconds that everything takes longer, in each direction. */
  delay: number;
  /** What is not passed on: everything, or requests that look like that. The connection stands all the same. */
  silent: boolean | RegExp;
  /** Ends all connections, and refuses new ones until it is set back. */
  cut: boolean;
  /** How many connections stand. */
  readonly open: number;
  close(): Promise<void>;
}

export async function startRelay(server: string): Promise<Relay> {
  const { hostname, port } = new URL(server);
  const ends = new Set<Socket>();
  let cut = false;
  const drop = () => {
    for (const end of ends) end.destroy();
  };

  const relay = createServer((client) => {
    if (cut) {
      client.destroy();
      return;
    }
    const target = connect(Number(port), hostname);
    let deaf = false;
    const pass = (from: Socket, to: Socket) => {
      ends.add(from);
      let before = Promise.resolve();
      // What was sent first arrives first, also when the line gets quicker.
      const later = (then: () => void) => {
        const due = new Promise<void>((go) => setTimeout(go, line.delay));
        before = before.then(() => due).then(then);
      };
      from.on('data', (part) => {
        const { silent } = line;
        // A server never answers the requests behind one that hangs.
        if (from === client && silent instanceof RegExp && silent.test(part.toString('latin1'))) deaf = true;
        if (!deaf && silent !== true) later(() => to.writable && to.write(part));
      });
      from.on('error', () => {});
      from.on('close', () => {
        ends.delete(from);
        later(() => to.destroy());
      });
    };
    pass(client, target);
    pass(target, client);
  });
  await new Promise<void>((resolve) => relay.listen(0, '127.0.0.1', resolve));

  const line: Relay = {
    url: `http://127.0.0.1:${(relay.address() as AddressInfo).port}`,
    delay: 0,
    silent: false,
    get cut() {
      return cut;
    },
    set cut(yes) {
      cut = yes;
      if (yes) drop();
    },
    get open() {
      return ends.size / 2;
    },
    close: () =>
      new Promise((resolve) => {
        relay.close(() => resolve());
        drop();
      }),
  };
  return line;
}
