/** The community's list cells, for other features. Inside the community, import from the files. */
export { ReplyCell } from './ReplyCell';
export { SubreplyCell } from './SubreplyCell';
export { TopicGroupCell } from './TopicGroupCell';
