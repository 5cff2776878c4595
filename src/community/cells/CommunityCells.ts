/** The community's list cells, for other features. Inside the community, import from the files. */
export { ReplyCell } from './ReplyCell.tsx';
export { SubreplyCell } from './SubreplyCell.tsx';
export { TopicGroupCell } from './TopicGroupCell.tsx';
