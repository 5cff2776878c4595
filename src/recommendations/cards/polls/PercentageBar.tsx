export { ProgressBarL as PercentageBar } from '#nivo-ui/layout/ProgressBarL.tsx';
