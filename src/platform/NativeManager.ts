import { notHere } from './notHere';

/** The way to the host of an installed app. Web pages and mini games have none. */
export class NativeManager {
  static inited = false;
  /** Degrees by which the device is turned. */
  static orientation = 270;

  static init(): void {
    notHere('the host of an app');
  }
  static login(): void {
    notHere('the login of an app');
  }
  static reLogin(): void {
    notHere('the login of an app');
  }
  /** With 1 the host answers by showing its own login. */
  static logout(_isCB = 0): void {
    notHere('the logout of an app');
  }
  static showExit(): void {
    notHere('the exit dialog');
  }
  static doExit(): void {
    notHere('ending the program');
  }
  static alert(_message: string, _seconds = 2): void {
    notHere('a message of the host');
  }
  static copyClipboard(_text: string): void {
    notHere("the host's clipboard");
  }
  static pay(
    _order: string,
    _orderId: string,
    _product: object,
    _price: number,
    _count: number,
    _extra = '',
  ): void {
    notHere('paying through an app');
  }
}
