export { Circle } from './Circle.tsx';
export { DebugGrid } from './DebugGrid.tsx';
export { RadarChart } from './RadarChart.tsx';
