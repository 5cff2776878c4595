/*
 * Shows one radar chart with two overlaid series on a common scale that ends at 100.
 */
import { StyleSheet, View } from 'react-native';
import { RadarChart } from '#components/chart/RadarChart.tsx';

const AXES = ['Portability', 'Age', 'Weight', 'Safety', 'Price', 'Label 1', 'Label 2'];
const VALUES = { a: [60, 65, 90, 80, 65, 40, 83], b: [30, 95, 70, 55, 65, 60, 23] };

/**
 * Values are matched to axes by position, so each list needs one number per axis. In series a,
 * index 2 pairs 'Weight' with 90; a list that is too short would give an undefined value.
 */
const datasets = Object.entries(VALUES).map(([label, values]) => ({
  label,
  data: AXES.map((item, k) => ({ item, value: values[k] })),
}));

export function RadarChartDemo() {
  return (
    <View accessible accessibilityLabel="Radar chart" style={styles.page}>
      <RadarChart width={320} height={320 / 0.92} maxVal={100} datasets={datasets} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: 'white' },
});
