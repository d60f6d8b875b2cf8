// In browsers, views behind another screen have no size. A pager that was told so would unmount all its pages but one,
// and lose their data and scroll positions.
import { createElement } from 'react';
import View from 'react-native-web/dist/exports/View';

export default function PagerView({ onLayout, ...rest }) {
  const follow = onLayout && ((event) => event.nativeEvent.layout.width > 0 && onLayout(event));
  return createElement(View, { ...rest, onLayout: follow });
}
