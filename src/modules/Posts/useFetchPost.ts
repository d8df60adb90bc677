import { useEffect, useEffectEvent, useState } from 'react';
import { fetchPost } from '@/api/posts';
import { takeAnswer } from '@/shared/utilities/takeAnswer';
import { getPost, type StoredPost, useUpdatePost } from '@/store/domain/posts';
import { useAppSelector } from '@/store/hooks';

export interface FetchedPost {
  /** What the store has of it, from the beginning. */
  readonly post: StoredPost;
  readonly loading: boolean;
  readonly error: Error | null;
  /** Asks again. */
  readonly fetch: () => void;
}

/** A post for a screen of its own: it stays in the store when the feeds that showed it let go of it. */
export function useFetchPost(id: string): FetchedPost {
  const post = useAppSelector((state) => getPost(state, id));
  const updatePost = useUpdatePost();
  const [turn, setTurn] = useState(0);
  const question = `${id} ${turn}`;
  const [answer, setAnswer] = useState<{ question: string; error: Error | null }>();
  const current = answer?.question === question ? answer : undefined;

  const ask = useEffectEvent(() =>
    takeAnswer(
      fetchPost(id),
      ({ data }) => {
        if (data?.data) updatePost({ ...data.data, id }, id);
        setAnswer({ question, error: null });
      },
      (error) => setAnswer({ question, error: error as Error }),
    ),
  );
  // biome-ignore lint/correctness/useExhaustiveDependencies: the text stands for the question
  useEffect(() => ask(), [question]);

  return {
    post,
    loading: !current,
    error: current?.error ?? null,
    fetch: () => setTurn((before) => before + 1),
  };
}
