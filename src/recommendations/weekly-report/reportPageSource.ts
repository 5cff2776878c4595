/** The page source of what is opened or bought from the report. */
export const REPORT_PAGE_SOURCE = 'weekly report';
