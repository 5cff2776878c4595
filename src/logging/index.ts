export { LoggingData } from './LoggingData.ts';
export { LoggingEvent } from './LoggingEvent.ts';
