import { domainActionCreators } from '@/store/domain';
import { useAppDispatch } from '@/store/hooks';
import { Comments } from './Comments';
import { fetchComments } from './fetchComments';

interface PostCommentsProps {
  postId: string;
  readOnly?: boolean;
  anchor?: string;
}

/** The thread of a post. */
export function PostComments({ postId, ...thread }: PostCommentsProps) {
  const dispatch = useAppDispatch();
  return (
    <Comments
      {...thread}
      threadId={postId}
      fetchComments={(params) => fetchComments(postId, params)}
      onDelete={() => void dispatch(domainActionCreators.post.decrementCommentCount(postId))}
    />
  );
}
