// Finds Japanese texts that nothing shows. That none is missing, the compiler sees to.
import { readdirSync, readFileSync } from 'node:fs';

const code = readdirSync('src/app', { recursive: true })
  .filter(name => /\.(ts|html)$/.test(name))
  .map(name => readFileSync(`src/app/${name}`, 'utf8'))
  .join();
const table = language => JSON.parse(readFileSync(`src/assets/i18n/${language}.json`, 'utf8'));
const messages = table('en');
const unused = Object.keys(table('ja')).filter(
  text => !(text in messages) && ![`'${text}'`, `"${text}"`].some(quoted => code.includes(quoted)),
);
if (unused.length > 0) {
  console.log('No code shows these texts of ja.json:', unused);
  process.exitCode = 1;
}
