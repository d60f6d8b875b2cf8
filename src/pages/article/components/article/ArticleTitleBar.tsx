import { Header } from '#/components';
import type { ContentItem } from '#/net/contract/items';
import { scaleStyle } from '#/theme';
import { AuthorRow } from '../AuthorRow';

/** Shows the app's name, or the author of the item that it is given. */
export const ArticleTitleBar = ({ authorOf }: { authorOf?: ContentItem }) => (
  <Header
    isBack
    headerObj={
      authorOf && { centerComponent: <AuthorRow isSmall item={authorOf} />, centerContainerStyle: styles.author }
    }
  />
);

const styles = scaleStyle({
  author: { flexGrow: 0, flexBasis: 'auto', width: 600, marginLeft: 50, alignItems: 'stretch' },
});
