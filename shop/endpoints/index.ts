import type { Endpoints } from '../http/api';
import { accounts } from './accounts';
import { customers } from './customers';
import { gallery } from './gallery';
import { home } from './home';
import { masters } from './masters';
import { reminders } from './reminders';

/** Every family of endpoints; a new one goes in here. */
export const endpoints: Endpoints = {
  ...accounts,
  ...customers,
  ...gallery,
  ...home,
  ...masters,
  ...reminders,
};
