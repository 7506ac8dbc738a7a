/*
 * Puts each network status through the first query and the change listener, and expects the same
 * `isConnected` from both. The plugin is mocked, so the test itself calls the listener that
 * `startTriger` has registered.
 */
import { TestBed } from '@angular/core/testing';
import type { ConnectionStatus } from '@capacitor/network';
import { expect, it, vi } from 'vitest';
import { Dialogs } from '../messages/dialogs';
import { InternetServiceProvider } from './internet-service';

/**
 * `vi.mock` is moved above the imports, so what its factory uses must be hoisted too.
 */
const { addListener, getStatus } = vi.hoisted(() => ({ addListener: vi.fn(), getStatus: vi.fn() }));
vi.mock('@capacitor/network', () => ({ Network: { addListener, getStatus } }));

it.each<[string, ConnectionStatus, boolean]>([
  ['wifi that leads to no internet', { connected: false, connectionType: 'wifi' }, true],
  ['the same of a phone company', { connected: false, connectionType: 'cellular' }, true],
  ['a cable', { connected: true, connectionType: 'unknown' }, true],
  ['a cable that leads nowhere', { connected: false, connectionType: 'unknown' }, false],
  ['no network', { connected: false, connectionType: 'none' }, false],
])('requests through %s: at the start, and when it changes', async (_case, status, sends) => {
  const alert = vi.fn(() => new Promise<never>(() => undefined));
  TestBed.overrideProvider(Dialogs, { useValue: { alert } });
  const internet = TestBed.inject(InternetServiceProvider);
  getStatus.mockResolvedValueOnce(status);
  await internet.startTriger();
  expect(internet.isConnected).toBe(sends);

  // Starting from true, a status that sends is no reconnection, so no toast is asked of the stub,
  // which has only `alert`.
  internet.isConnected = true;
  const changed = addListener.mock.lastCall?.[1] as (status: ConnectionStatus) => void;
  changed(status);
  expect(internet.isConnected).toBe(sends);
  await Promise.resolve();
  expect(alert).toHaveBeenCalledTimes(sends ? 0 : 1);
});
