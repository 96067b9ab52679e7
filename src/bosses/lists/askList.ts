import { isValid } from '../../engine';
import type { Reply, RequestValues } from '../../net/MessageProto';
import { NetClient } from '../../net/NetClient';
import type { MyComponent } from '../../ui/MyComponent';

type ListId = 883 | 884 | 897 | 898 | 2076 | 2177 | 2191 | 2501;

/** As `ask` does, for lists: where there is nothing to list the answer may come without a body. */
export function askList<Id extends ListId>(
  view: MyComponent,
  id: Id,
  values: RequestValues<Id> | null,
  then: (list: Reply<Id>['list'], reply: Reply<Id> | null) => void,
): void {
  NetClient.sendMsgCallBack(id, values, (reply: Reply<Id> | null, code: number) => {
    if (code === 0 && isValid(view)) then(reply?.list ?? [], reply);
  });
}
