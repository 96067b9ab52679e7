/*
 * Importing this module fills `netFun` from three merged tables of handlers.
 */
import { login } from './handlers/login';
import { player } from './handlers/player';
import { server } from './handlers/server';
import { registerHandlers } from './netFun';

registerHandlers({ ...login, ...server, ...player });
