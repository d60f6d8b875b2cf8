export { BarChart, LineChart, PieChart } from 'react-native-gifted-charts';
