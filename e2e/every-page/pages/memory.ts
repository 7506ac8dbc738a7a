import type { CDPSession } from '@playwright/test';
import type { PageName } from './page-classes';
import type { Visitor } from './visitor';
import { ways } from './ways';

/** What the app still holds after a collection. */
export interface Memory {
  /** The heap. It also holds the machine code of whatever has run often, which comes bit by bit. */
  kilobytes: number;
  objects: number;
  nodes: number;
  listeners: number;
}

/** Opens and leaves a page again and again. Tells what is held after each of the `counts` of visits. */
export async function memoryAfterVisits(
  visitor: Visitor,
  name: PageName,
  counts: number[],
): Promise<Memory[]> {
  const { page } = visitor;
  const devtools = await page.context().newCDPSession(page);
  await visitor.start(ways[name].business);
  await devtools.send('Animation.setPlaybackRate', { playbackRate: 20 });
  await visitor.approach(name);

  const held: Memory[] = [];
  for (let visits = 1; held.length < counts.length; visits++) {
    await ways[name].open(visitor);
    await visitor.arrive(name);
    await visitor.leave();
    if (counts.includes(visits)) {
      held.push(await memory(devtools));
    }
  }
  return held;
}

async function memory(devtools: CDPSession): Promise<Memory> {
  // Elements go with the first collection, and what only they held with the second.
  await devtools.send('HeapProfiler.collectGarbage');
  await devtools.send('HeapProfiler.collectGarbage');
  const { usedSize } = await devtools.send('Runtime.getHeapUsage');
  const { nodes, jsEventListeners } = await devtools.send('Memory.getDOMCounters');
  const objects = await countObjects(devtools);
  return { kilobytes: Math.round(usedSize / 1000), objects, nodes, listeners: jsEventListeners };
}

async function countObjects(devtools: CDPSession): Promise<number> {
  const objectGroup = 'counted';
  const { result } = await devtools.send('Runtime.evaluate', { expression: 'Object.prototype' });
  const { objects } = await devtools.send('Runtime.queryObjects', {
    prototypeObjectId: result.objectId ?? '',
    objectGroup,
  });
  await devtools.send('Runtime.releaseObjectGroup', { objectGroup });
  return Number(objects.description?.match(/^Array\((\d+)\)$/)?.[1]);
}
