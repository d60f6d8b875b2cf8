// A browser gives views behind another screen no size. A pager that heard of it would drop all its pages but one, with
// what they have loaded and how far they were scrolled.
import { createElement } from 'react';
import View from 'react-native-web/dist/exports/View';

export default function PagerView({ onLayout, ...rest }) {
  const follow = onLayout && ((event) => event.nativeEvent.layout.width > 0 && onLayout(event));
  return createElement(View, { ...rest, onLayout: follow });
}
