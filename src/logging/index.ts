export { LoggingData } from './LoggingData';
export { LoggingEvent } from './LoggingEvent';
