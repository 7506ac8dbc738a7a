// The app with live reload, and the demonstration shop that answers it.
import { spawn } from 'node:child_process';
import { ng } from './environment';

const node = (...args: string[]) => spawn(process.execPath, args, { stdio: 'inherit' });
const shop = node('--watch', '--import', 'tsx', 'shop/main.ts');
node(...ng('serve')).on('exit', () => shop.kill());
