import { useRoute } from '@react-navigation/native';
import { UpcomingPage } from '#/components';
import { upcomingRoutes } from './routes';

export default function UpcomingScreen() {
  const { name } = useRoute();
  return (
    <UpcomingPage title={name in upcomingRoutes ? upcomingRoutes[name as keyof typeof upcomingRoutes].title : ''} />
  );
}
