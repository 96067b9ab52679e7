/*
 * Checks how a `MyComponent` asks the server and listens to attributes, with the socket replaced
 * by a function that records serials. `Panel` sends a request on a press and calls `done` for a
 * good answer or a change of money. `answer` plays the server's reply to the latest request.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { NET_ATT } from '../data/attr/NetAtt';
import { Button, Node } from '../engine';
import { click, startHeadless, step } from '../engine/headless';
import { EventCenter } from '../kit/EventCenter';
import { EventType } from '../kit/EventType';
import { fillRoom } from '../kit/rooms';
import { NetClient } from '../net/NetClient';
import { MsgId } from '../net/proto/MsgId';
import { SocketManager } from '../net/SocketManager';
import { MyComponent } from './MyComponent';

let sent: number[];
const done = vi.fn();

class Panel extends MyComponent {
  buy(button: Button) {
    this.ask(MsgId.C2S_319, { intValue: 1, strValue: 'x' }, done, button);
  }
  override onLoad() {
    this.watch([NET_ATT.attr_money], done);
  }
}

let panel: Panel;
let button: Button;
const answer = (code: number) =>
  NetClient.getInstance().onDealMessage(MsgId.S2C_319, sent.pop()!, code, new Uint8Array());

beforeEach(() => {
  const canvas = startHeadless();
  NetClient.destroyInstance();
  sent = [];
  // `push` gives the new length, so this reports every message as sent.
  SocketManager.instance.sendPbMsg = (_id, _body, serial) => sent.push(serial!) > 0;
  const node = Object.assign(new Node('buy'), { width: 100, height: 40 });
  button = node.addComponent(Button);
  node.parent = canvas;
  node.on('touchend', () => button.isOn && panel.buy(button));
  panel = canvas.addComponent(Panel);
  // `done` is shared by the tests, so its calls must not carry over.
  done.mockClear();
});

test('a press that pays is sent once, until there is an answer or another connection, and half a second at least', () => {
  const said = vi.fn();
  fillRoom('messages', { showErrorText: said });
  const press = () => {
    click(button.node);
    click(button.node);
    return sent.length;
  };
  expect(press()).toBe(1);
  answer(0);
  // The answer has come, but half a second has not passed, so neither click sends.
  expect([press(), done.mock.calls.length]).toEqual([0, 1]);
  step(0.6);
  expect(press()).toBe(1);
  answer(-5);
  step(0.6);
  // Code -5 frees the button as well, yet `done` stays at the one call from code 0.
  expect([press(), done.mock.calls.length]).toEqual([1, 1]);
  expect(said).not.toHaveBeenCalled();
  step(20);
  // Still the same unanswered request: even after 20 seconds a press sends no second one, and by
  // now the player has been told.
  expect(press()).toBe(1);
  expect(said).toHaveBeenCalled();
  EventCenter.instance.emit(EventType.SOCKET_CONNECT);
  // The new connection lets one more go out, beside the one that never got its answer.
  expect(press()).toBe(2);
});

test('no answer reaches a part that is gone', () => {
  panel.buy(button);
  panel.node.destroy();
  answer(0);
  expect(done).not.toHaveBeenCalled();
});

test('a part hears only of the attributes that it shows', () => {
  const change = { newValue: 1, oldValue: 0 };
  EventCenter.instance.emit(EventType.ATTR_CHANGE, new Map([[NET_ATT.attr_gold, change]]));
  expect(done).not.toHaveBeenCalled();
  EventCenter.instance.emit(EventType.ATTR_CHANGE, new Map([[NET_ATT.attr_money, change]]));
  expect(done).toHaveBeenCalledOnce();
});
