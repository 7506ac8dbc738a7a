// The app with live reload, and the demonstration shop that answers it.
import { spawn } from 'node:child_process';
import { serve } from './angular';

const watching = ['--watch', '--import', 'tsx', 'shop/main.ts'];
const shop = spawn(process.execPath, watching, { stdio: 'inherit' });
serve().on('exit', () => shop.kill());
