interface Rename {
  _id: string;
  oldUsername: string;
  newUsername: string;
}

interface PostOrComment {
  user?: { _id?: string; username?: string };
  text?: string;
}

/** Replaces a member's name in mentions, but not in longer names that begin with it. */
export function renameMentions(text: string, { oldUsername, newUsername }: Omit<Rename, '_id'>): string {
  const name = oldUsername.replace(/[\\^$.*+?()[\]{}|]/g, '\\$&');
  return text.replace(new RegExp(`@${name}(?![\\p{L}\\p{N}-])`, 'gu'), () => `@${newUsername}`);
}

function renameIn<Post extends PostOrComment>(post: Post, rename: Rename): Post {
  const text = post.text && renameMentions(post.text, rename);
  const isTheirs = post.user?._id === rename._id;
  if (!isTheirs && text === post.text) return post;
  return {
    ...post,
    ...(text !== undefined && { text }),
    ...(isTheirs && { user: { ...post.user, username: rename.newUsername } }),
  };
}

/** Returns the same object if the member does not appear in the review. */
export function renameInReview<Review extends PostOrComment & { comments?: PostOrComment[] }>(
  review: Review,
  rename: Rename,
): Review {
  const renamed = renameIn(review, rename);
  const comments = review.comments?.map((comment) => renameIn(comment, rename));
  const hasChanged = comments?.some((comment, index) => comment !== review.comments?.[index]);
  return hasChanged ? { ...renamed, comments } : renamed;
}
