import { PageView } from './PageView';

interface UpcomingPageProps {
  title: string;
  isBack?: boolean;
}

/** The page of a screen or tab that is still to be built. */
export function UpcomingPage({ title, isBack }: UpcomingPageProps) {
  return (
    <PageView
      isBack={isBack}
      title={title}
      statusObj={{ status: 'EMPTY', tips: '即將開放', style: { justifyContent: 'center', paddingBottom: '30%' } }}
    />
  );
}
