import { useRoute } from '@react-navigation/native';
import { PageView } from '#/components';
import { upcomingRoutes } from './routes';

export default function UpcomingScreen() {
  const { name } = useRoute();
  const title = name in upcomingRoutes ? upcomingRoutes[name as keyof typeof upcomingRoutes].title : '';
  return <PageView headerObj={{ centerComponent: { text: title } }} statusObj={{ status: 'EMPTY', tips: '即將開放' }} />;
}
