import { UpcomingPage } from '#/components';
import { i18n, type TextKey } from '#/utils/i18n';

/** Stands in for a tab whose family is still to come. */
export const upcomingTab = (title: TextKey) =>
  function UpcomingTab() {
    return <UpcomingPage title={i18n(title)} isBack={false} />;
  };
