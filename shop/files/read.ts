import readExcelFile from 'read-excel-file/node';
import { extractText } from 'unpdf';

/** Fetches a file for a test, which reads it as its reader would see it. */
const fetched = async (address = '') => (await fetch(address)).arrayBuffer();

/** The text of each page. */
export async function readPdf(address?: string): Promise<string[]> {
  return (await extractText(new Uint8Array(await fetched(address)))).text;
}

/** The cells of both sheets; an empty one is null. */
export async function readXlsx(
  address?: string,
): Promise<Record<'summary' | 'details', unknown[][]>> {
  const [summary, details] = await readExcelFile(Buffer.from(await fetched(address)));
  return { summary: summary?.data ?? [], details: details?.data ?? [] };
}
