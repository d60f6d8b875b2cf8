import { PageView } from '#/components';
import { i18n, type TextKey } from '#/utils/i18n';

/** Stands in for a tab whose family is still to come. */
export const upcomingTab = (title: TextKey) =>
  function UpcomingTab() {
    return (
      <PageView
        isBack={false}
        headerObj={{ centerComponent: { text: i18n(title) } }}
        statusObj={{ status: 'EMPTY', tips: '即將開放' }}
      />
    );
  };
