/** What navigation opens. */
export { ReportScreen } from './ReportScreen';
