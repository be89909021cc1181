import { sortByDate, withoutThose } from './lists';

type Dated = { id: number; createdAt: number };

/** From when until when the server's pages have brought each post. */
export type Stretch = { newest: number; oldest: number };
const BEGINNING = -Infinity;

export type Page<Post> = {
  data: Post[];
  /** How many newer posts there are. */
  skip: number;
  /** How many were asked for. With fewer, nothing older is left. */
  limit: number;
};

type Held<Post> = { posts: Post[]; stretch?: Stretch };

/**
 * A page replaces what it covers. Older posts stay: somebody may be reading one of them, or have opened
 * it from a notice long before the list has come so far.
 */
export function withPage<Post extends Dated>(
  { posts, stretch }: Held<Post>,
  { data, skip, limit }: Page<Post>,
): Held<Post> {
  if (data.length === 0 && skip > 0) return { posts, stretch };
  const newest = data.at(0)?.createdAt ?? BEGINNING;
  const oldest = data.length < limit ? BEGINNING : data[data.length - 1].createdAt;
  const isCovered = ({ createdAt }: Post) =>
    createdAt > oldest && (skip === 0 || createdAt < newest);
  const kept = withoutThose(posts, data).filter((post) => !isCovered(post));

  const isJoined = stretch && newest >= stretch.oldest && oldest <= stretch.newest;
  const joined = isJoined && {
    newest: Math.max(newest, stretch.newest),
    oldest: Math.min(oldest, stretch.oldest),
  };
  return {
    posts: [...data, ...kept],
    stretch: joined || (skip === 0 ? { newest, oldest } : stretch),
  };
}

/** What a list shows, newest first: what lies beyond a gap waits until that has been filled. */
export const inOnePiece = <Post extends Dated>({ posts, stretch }: Held<Post>) =>
  stretch ? sortByDate(posts.filter(({ createdAt }) => !(createdAt < stretch.oldest))) : [];

export const isWhole = (stretch: Stretch | undefined) => stretch?.oldest === BEGINNING;
