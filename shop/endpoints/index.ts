import type { Endpoints } from '../http/api';
import { accounts } from './accounts';
import { customers } from './customers';
import { home } from './home';

/** Every family of endpoints; a new one goes in here. */
export const endpoints: Endpoints = { ...accounts, ...customers, ...home };
