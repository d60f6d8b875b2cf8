export async function decodeBarcode(base64: string) {
  const { BrowserMultiFormatReader } = await import('@zxing/browser');
  const code = await new BrowserMultiFormatReader().decodeFromImageUrl(`data:image/jpeg;base64,${base64}`);
  return code.getText();
}
