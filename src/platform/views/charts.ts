export { BarChart, ContributionGraph, LineChart, PieChart, ProgressChart } from 'react-native-chart-kit';
