/*
 * Lets members comment below reviews and articles, like a comment and delete their own. Adding one
 * resolves the parent post first, then checks the text, the business and the thread, and stores
 * the row only when nothing was refused. Notices to the receiver and to mentioned people are built
 * from the stored row. Liking and deleting both reach the comment through the same lookup, which
 * hides comments below reviews that the viewer may not see.
 */
import { type Body, bodyOf, neededText, oneOf, platformIn, textIn } from '../frame/body';
import { found, Refusal } from '../frame/Refusal';
import { memberOf, ownerOf, type SandboxApp, type SandboxContext, viewerOf } from '../frame/viewer';
import { languageOf } from '../world/languageOf';
import type { Person } from '../world/rows/people';
import type { Comment, Review } from '../world/rows/posts';
import { tell, tellMentioned } from '../world/tell';
import type { World } from '../world/World';
import { mentionsIn } from './postFields';
import { isVisibleTo } from './reviews';

/** Comments under reviews and articles. */
export function register(app: SandboxApp, world: World): void {
  const { articles, brands, clock, comments, newId, restaurants, reviews } = world;

  function visibleReview(c: SandboxContext, id: string | undefined): Review {
    const review = found(reviews.get(id), 'review');
    if (!isVisibleTo(viewerOf(c))(review)) throw new Refusal(404, 'The post is not there any more');
    return review;
  }

  /** The business in whose name a comment is made. Only its own people may do that, and only below reviews of it. */
  function businessIn(body: Body, { businesses }: Person, review?: Review): Pick<Comment, 'restaurant' | 'brand'> {
    const [restaurant, brand] = [textIn(body, 'restaurant'), textIn(body, 'brand')];
    if (!restaurant && !brand) return {};
    const { business } = found(restaurant ? restaurants.get(restaurant) : brands.get(brand), 'business');
    // For a comment below an article there is no review, so this is false and writing in a
    // business's name is refused there.
    const isReviewed = restaurant ? review?.restaurant === restaurant : review?.brand === brand;
    if (!business || !businesses.includes(business) || !isReviewed) {
      throw new Refusal(403, 'Only the business itself may write in its name, below its own reviews');
    }
    return { restaurant, brand };
  }

  /**
   * The thread and the receiver of a comment. A reply belongs to a comment, never to another reply, and its receiver has
   * to be somebody who has commented in that thread.
   */
  function threadIn(
    body: Body,
    author: string,
    parent: Pick<Comment, 'review' | 'article'>,
  ): Pick<Comment, 'responseTo' | 'receiver'> {
    const responseTo = textIn(body, 'responseTo');
    // An article may have no author. Its comments have no receiver then.
    const receiver = author || responseTo ? neededText(body, 'receiver') : '';
    // Without "responseTo" the comment opens a thread, and its receiver has to be the author of
    // the post. For an article without an author both are '', so the check passes.
    if (!responseTo) {
      if (receiver !== author) throw new Refusal(400, 'A comment is for the author');
      return { receiver };
    }
    const first = found(comments.get(responseTo), 'comment to answer');
    if (first.responseTo) throw new Refusal(400, 'Nobody can answer an answer: it belongs under the comment above');
    // One of the two ids is undefined in each parent, so both are compared. A reply sent below
    // article a1 to a comment of review r1 fails on either.
    if (first.review !== parent.review || first.article !== parent.article)
      throw new Refusal(400, 'The comment stands elsewhere');
    // Replies are only one level deep, so the first comment and the rows that point to it are the
    // whole thread.
    const isInThread = comments.find((one) => (one === first || one.responseTo === first._id) && one.user === receiver);
    if (!isInThread) throw new Refusal(400, 'The receiver has said nothing there');
    return { responseTo, receiver };
  }

  app.put('/api/v1/:parents{reviews|articles}/:id/comments', async (c) => {
    const author = memberOf(c);
    const { parents, id } = c.req.param();
    const body = await bodyOf(c);
    const review = parents === 'reviews' ? visibleReview(c, id) : undefined;
    const article = parents === 'articles' ? found(articles.get(id), 'article') : undefined;
    // The route pattern admits only two words, so exactly one of these ids is set. The other stays
    // undefined.
    const parent = { review: review?._id, article: article?._id };
    const idInBody = body[review ? 'review' : 'article'];
    if (idInBody !== undefined && idInBody !== id)
      throw new Refusal(400, 'The body names another post than the address');
    const text = neededText(body, 'text');
    // The whole row is built before it is added. A refusal from the business, mention or thread
    // check therefore leaves no half-made comment behind.
    const comment = comments.add({
      _id: newId(),
      ...parent,
      user: author._id,
      text,
      ...businessIn(body, author, review),
      ...mentionsIn(world, body),
      ...threadIn(body, review?.user ?? article?.author ?? '', parent),
      platform: platformIn(body),
      likes: [],
      status: 'active',
      languages: languageOf(text, author),
      createdAt: clock.iso(),
    });
    const { user: sender, receiver, restaurant, brand } = comment;
    const about = { sender, ...parent, restaurant, brand, comment: text };
    const kind = review ? 'Review' : 'Article';
    // An empty receiver gets no notice. The type is put together from two choices: a reply below
    // an article gives "replyArticleSuccess".
    if (receiver)
      tell(world, { type: `${comment.responseTo ? 'reply' : 'comment'}${kind}Success`, receiver, ...about });
    // A receiver who is also mentioned is left out here, so one comment does not reach them as
    // both a comment and a tag.
    const others = comment.taggedEntities?.filter(({ id }) => id !== receiver);
    tellMentioned(world, others, { type: `comment${kind}Tag`, ...about });
    return c.json({ success: true, _id: comment._id });
  });

  const commentAt = (c: SandboxContext): Comment => {
    const comment = found(comments.get(c.req.param('id')), 'comment');
    if (comment.review) visibleReview(c, comment.review);
    return comment;
  };

  app.put('/api/v1/reviews/comments/:id/like', async (c) => {
    const { _id } = memberOf(c);
    const comment = commentAt(c);
    const type = oneOf(await bodyOf(c), 'type', ['like', 'unlike']);
    // The member's id is taken out first and then appended only for a like, so liking twice still
    // counts once. With likes [a, b], a like by a gives [b, a], and an unlike gives [b].
    comment.likes = comment.likes.filter((id) => id !== _id).concat(type === 'like' ? _id : []);
    const { review, text, user: receiver } = comment;
    if (type === 'like' && review) {
      const about = { review, commentID: comment._id, comment: text };
      tell(world, { type: 'likeReviewCommentSuccess', sender: _id, receiver, ...about });
    }
    return c.json({ success: true });
  });

  /** Marks the comment as deleted, and keeps it in the list. Deleting it twice is no error. */
  app.delete('/api/v1/comments/:id', (c) => {
    // Visibility is checked before ownership. The row itself has to stay, because replies find
    // their thread through its id.
    const comment = commentAt(c);
    ownerOf(c, comment.user);
    comment.status = 'deleted';
    return c.json({ success: true });
  });
}
