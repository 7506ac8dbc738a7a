/** The browser's own reader of barcodes and QR codes. Not every browser has one. */
declare const BarcodeDetector: new () => {
  detect(picture: HTMLVideoElement): Promise<{ rawValue: string }[]>;
};

/** The first code that comes into sight; empty when the camera is switched off before. */
export async function firstCode(stream: MediaStream, picture: HTMLVideoElement): Promise<string> {
  const detector = new BarcodeDetector();
  while (stream.active) {
    const code = (await detector.detect(picture)).find(({ rawValue }) => rawValue);
    if (code) {
      return code.rawValue;
    }
    await new Promise(requestAnimationFrame);
  }
  return '';
}
