/** The longest side of a copy, in pixels: enough for a sharp picture of a part. */
const LONGEST_SIDE = 2560;

/**
 * A copy that can be moved, turned and cut without waiting, as a phone's full photograph can't.
 * Rejects a file that is no picture.
 */
export async function lightCopy(address: string): Promise<File> {
  const file = await (await fetch(address)).blob();
  const photo = await createImageBitmap(file);
  const scale = Math.min(1, LONGEST_SIDE / Math.max(photo.width, photo.height));
  const canvas = new OffscreenCanvas(photo.width * scale, photo.height * scale);
  const context = canvas.getContext('2d');
  if (!context) {
    throw new Error('The browser has no canvas left.');
  }
  context.fillStyle = 'white'; // Transparent parts would turn black.
  context.fillRect(0, 0, canvas.width, canvas.height);
  context.drawImage(photo, 0, 0, canvas.width, canvas.height);
  photo.close();
  const type = 'image/jpeg';
  return new File([await canvas.convertToBlob({ type, quality: 0.95 })], '', { type });
}
