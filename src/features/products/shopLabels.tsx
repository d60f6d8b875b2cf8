import { StyleSheet, View } from 'react-native';
import { box, circle, type IconDrawing } from '#/assets/drawing';
import { Path, Svg } from '#/platform/views/svg';
import { scalePx } from '#/theme';

const SIDE = scalePx(30);
const ground = box(1, 1, 22, 22, 5);

/** Draws the small badge before a product's title that names the shop. */
const drawBadge = (shop: string, color: string, { line, fill }: IconDrawing) => (
  <View role="img" aria-label={shop} style={styles.badge}>
    <Svg width={SIDE} height={SIDE} viewBox="0 0 24 24" fill="none">
      <Path d={ground} fill={color} />
      {line && <Path d={line} stroke="#fff" strokeWidth={1.8} strokeLinecap="round" strokeLinejoin="round" />}
      {fill && <Path d={fill} fill="#fff" fillRule="evenodd" />}
    </Svg>
  </View>
);

const styles = StyleSheet.create({ badge: { width: SIDE, height: SIDE } });

const trolley = { line: 'M4.5 6H7l1.8 8.5h8L18.5 8H7.5', fill: circle(10, 17.8, 1.5) + circle(16, 17.8, 1.5) };

export const labelZmb = drawBadge('自營', '#F85959', { line: 'M6.5 9h11l.9 9.5H5.6zM9 11.5V8a3 3 0 0 1 6 0v3.5' });
export const labelTB = drawBadge('淘寶', '#FF5000', {
  line: 'M5 10.5h14l-1.7 8H6.7zM8 10.5l2.5-5M16 10.5l-2.5-5M10 13.5v2M14 13.5v2',
});
export const labelJD = drawBadge('京東', '#E1251B', {
  line: 'M4 7h9.5v9H4zM13.5 10h3.7l2.8 3v3h-6.5',
  fill: circle(8, 17.3, 1.8) + circle(16.5, 17.3, 1.8),
});
export const labelSuning = drawBadge('蘇寧', '#F5A800', { line: box(4.5, 6, 15, 10, 1.5) + 'M8.5 19h7' });
export const labelTianmao = drawBadge('天貓', '#B8002E', {
  line: 'M5.5 6v7.5a5 5 0 0 0 5 5h3a5 5 0 0 0 5-5V6L15 8.5H9z',
  fill: circle(9.5, 13, 1.2) + circle(14.5, 13, 1.2),
});
export const labelDangdang = drawBadge('當當', '#2E8B57', {
  line: 'M12 8c-2-1.6-4.5-1.8-7-1.5v10.6c2.5-.3 5-.1 7 1.5 2-1.6 4.5-1.8 7-1.5V6.5C16.5 6.2 14 6.4 12 8zM12 8v10.6',
});
export const labelGuomei = drawBadge('國美', '#D4237A', {
  line: box(7, 4.5, 10, 15, 1.5) + 'M7 10.5h10M9.8 7v1.2M9.8 13v2.5',
});
export const labelKaolahaigou = drawBadge('考拉海購', '#5B6B7B', {
  line: circle(12, 13, 5.2) + circle(6, 8.3, 2.4) + circle(18, 8.3, 2.4),
  fill: circle(12, 13.8, 1.6),
});
export const labelNo1yaowang = drawBadge('1號藥網', '#17A673', { fill: 'M10 5h4v5h5v4h-5v5h-4v-5H5v-4h5z' });
export const labelPdd = drawBadge('拼多多', '#C8102E', { line: circle(9, 12, 4.2) + circle(15, 12, 4.2) });
export const labelTianmaochaoshi = drawBadge('天貓超市', '#3BA53B', trolley);
export const labelWeipinhui = drawBadge('唯品會', '#E6007E', {
  line: 'M9 5.5 4.5 8l1.7 3.7 1.8-.7v7.5h8V11l1.8.7L19.5 8 15 5.5a3 3 0 0 1-6 0z',
});
export const labelXiaohongshu = drawBadge('小紅書', '#FF2442', { line: 'M7.5 5h9v14L12 15.5 7.5 19z' });
