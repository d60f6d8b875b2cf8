import { Header } from '#/components';
import type { ContentItem } from '#/net/contract/items';
import { scaleStyle } from '#/theme';
import { AuthorRow } from '../AuthorRow';

/** The title bar with the app's name, or with the author of the given item. */
export const ArticleTitleBar = ({ authorOf }: { authorOf?: ContentItem }) => (
  <Header
    isBack
    headerObj={
      authorOf
        ? { centerComponent: <AuthorRow isSmall item={authorOf} />, centerContainerStyle: styles.author }
        : { centerComponent: { text: 'Kestrovia' } }
    }
  />
);

const styles = scaleStyle({
  author: { flexGrow: 0, flexBasis: 'auto', width: 620, marginLeft: 70, alignItems: 'stretch' },
});
