import { UpcomingPage } from '#/components';

/** Stands in for a screen or a tab that is still to be built. */
export const upcomingScreen = (title: string, { isBack = true } = {}) =>
  function UpcomingScreen() {
    return <UpcomingPage title={title} isBack={isBack} />;
  };
