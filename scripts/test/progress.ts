import { stripVTControlCharacters } from 'node:util';
import type { Counts } from './counts';

/** How often a log hears of a run. */
const PARTS = 10;

/** What `npm test` says: in a terminal its last line tells how far a run is, in a log a line now and then. */
export class Progress {
  private readonly isTerminal = process.stdout.isTTY;
  private last = '';
  private part = -1;

  print(text: string): void {
    if (this.isTerminal) {
      process.stdout.write(`\r\x1b[K${text}\n${this.last}`);
    } else {
      console.log(stripVTControlCharacters(text));
    }
  }

  follow(name: string, { tests, passed, failed }: Counts): void {
    const done = passed + failed;
    const line = `  ${name}: ${done} of ${tests} done, ${failed} failed`;
    const part = Math.floor((done / tests) * PARTS);
    if (this.isTerminal) {
      this.last = line;
      process.stdout.write(`\r\x1b[K${line}`);
    } else if (part !== this.part) {
      console.log(line);
    }
    this.part = part;
  }

  /** Ends the line of a run: what is printed next takes its place. */
  end(): void {
    this.last = '';
  }
}
