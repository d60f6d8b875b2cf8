import { View } from 'react-native';
import { toQR } from 'toqr';
import { Path, Svg } from '#/platform/views/svg';
import { themeMap } from '#/theme';

/** Width of the light margin that scanners need around a QR code, in modules. */
const QUIET_ZONE = 2;

interface QRCodeProps {
  value: string;
  /** Width and height in points, including the quiet zone around the code. */
  size: number;
}

export function QRCode({ value, size }: QRCodeProps) {
  const modules = toQR(value);
  const width = Math.sqrt(modules.length);
  const edge = width + 2 * QUIET_ZONE;
  return (
    <View accessible accessibilityRole="image" accessibilityLabel="二維碼">
      <Svg width={size} height={size} viewBox={`0 0 ${edge} ${edge}`}>
        <Path d={`M0 0H${edge}V${edge}H0Z`} fill={themeMap.$White} />
        <Path d={darkRuns(modules, width)} fill="#000" />
      </Svg>
    </View>
  );
}

/** One rectangle for each run of dark modules in a row, so that no hairlines show between neighbours. */
function darkRuns(modules: Uint8Array, width: number) {
  let path = '';
  for (let row = 0; row < width; row++) {
    const digits = modules.subarray(row * width, (row + 1) * width).join('');
    for (const { index, 0: run } of digits.matchAll(/1+/g))
      path += `M${index + QUIET_ZONE} ${row + QUIET_ZONE}h${run.length}v1h${-run.length}z`;
  }
  return path;
}
