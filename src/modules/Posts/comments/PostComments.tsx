/*
 * Binds the general comment list to one post, whose id serves both as the thread's id and in page
 * requests.
 */
import { Comments } from './Comments';
import { fetchComments } from './fetchComments';

interface PostCommentsProps {
  postId: string;
  readOnly?: boolean;
  anchor?: string;
}

/** The thread of a post. */
export const PostComments = ({ postId, ...thread }: PostCommentsProps) => (
  <Comments {...thread} threadId={postId} fetchComments={(params) => fetchComments(postId, params)} />
);
