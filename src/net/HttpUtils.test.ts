import { afterEach, expect, test, vi } from 'vitest';
import { host } from '../engine';
import { type HttpOptions, HttpUtils } from './HttpUtils';

afterEach(() => vi.restoreAllMocks());

function answer(status: number, text: string) {
  return vi.spyOn(host, 'http').mockImplementation(({ url }, cb) => cb({ status, url, text }));
}

test.each([
  [200, '{"code":0}', undefined, [true, { code: 0 }]],
  [200, 'ok', { respType: 'text' }, [true, 'ok']],
  [200, '<html>', undefined, [false]],
  [404, '{}', undefined, [false]],
  [0, '', undefined, [false]],
] as [number, string, HttpOptions | undefined, unknown[]][])('%i %j', (status, text, options, expected) => {
  vi.spyOn(console, 'error').mockReturnValue();
  answer(status, text);
  const callback = vi.fn();
  HttpUtils.requestByGet('http://gate/list', callback, options);
  expect(callback.mock.calls).toEqual([expected]);
  HttpUtils.requestByGet('http://gate/list');
});

test('the log tells where a request went, and nothing of its content', () => {
  const log = vi.spyOn(console, 'error').mockReturnValue();
  const http = answer(500, 'name=secret');
  const address = 'https://user:secret@gate.example/auth/check?card=secret#secret';
  HttpUtils.requestByPost(address, null, 'card=secret', { contentType: 'text/plain', timeOut: 900 });
  expect(log.mock.calls).toEqual([['POST https://gate.example/auth/check 500']]);
  expect(http.mock.calls[0]![0]).toEqual({
    method: 'POST',
    url: address,
    body: 'card=secret',
    type: 'text/plain',
    timeout: 0.9,
  });
});
