import { onSuccess, registerHandlers } from '../net/netFun';
import { receiveInvitation, showReward } from './assists/assists';

registerHandlers(onSuccess({ 2173: receiveInvitation, 2175: showReward }));
