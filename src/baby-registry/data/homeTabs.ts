/** The positions of the registry home's tabs. The page stack holds the selected one as text. */
export const TAB_INDEX_MY_REGISTRY = 0;
export const TAB_INDEX_IDEAS = 1;
export const TAB_INDEX_NEW = 3;
