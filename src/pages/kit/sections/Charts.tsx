import { SVGChart } from '#/features/publishing';
import { scalePx, themeMap } from '#/theme';
import { Example } from '../components/Example';

const size = { width: scalePx(660), height: 220 };
const days = ['05/01', '05/02', '05/03', '05/04', '05/05', '05/06', '05/07'];

export default function Charts() {
  return (
    <>
      <Example title="LineChart">
        <SVGChart
          type="LineChart"
          {...size}
          data={{
            labels: days,
            datasets: [
              { data: [120, 340, 280, 510, 460, 730, 690], color: () => '#3D88FF' },
              { data: [12, 60, 44, 96, 120, 84, 156], color: () => '#FFB000' },
            ],
          }}
        />
      </Example>
      <Example title="BarChart">
        <SVGChart
          type="BarChart"
          {...size}
          data={{
            labels: ['0-17', '18-24', '25-30', '31-35', '36-45', '46+'],
            datasets: [{ data: [3, 42, 65, 31, 12, 7] }],
          }}
        />
      </Example>
      <Example title="PieChart">
        <SVGChart
          type="PieChart"
          {...size}
          accessor="total"
          data={[
            { name: '男', color: '#3D88FF', total: 320 },
            { name: '女', color: themeMap.$Primary, total: 410 },
            { name: '未知', color: themeMap.$BlackXL, total: 60 },
          ]}
        />
      </Example>
      <Example title="ProgressChart">
        <SVGChart
          type="ProgressChart"
          {...size}
          data={{ data: [0.8, 0.55, 0.3], colors: [themeMap.$Primary, '#FFB000', '#3D88FF'] }}
        />
      </Example>
      <Example title="ContributionGraph">
        <SVGChart
          type="ContributionGraph"
          {...size}
          data={[
            { date: '2022-03-02', count: 2 },
            { date: '2022-04-12', count: 4 },
            { date: '2022-04-30', count: 1 },
          ]}
        />
      </Example>
    </>
  );
}
