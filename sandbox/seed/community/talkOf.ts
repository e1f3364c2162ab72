/*
 * Fills the comment section of a review with invented talk. The outer function binds the target
 * list, the source of chance, the writer and the members once; the function it returns is then
 * called for each review and appends to that same list. Within a call, one clock moves forward
 * with each comment, so an answer is always later than its question and the comments of a review
 * are appended in order of time.
 */
import type { Chance } from '../../media/chance';
import { idsOf } from '../../world/ids';
import type { Comment, Review } from '../../world/rows/posts';
import { echoes, hosts, questions, remarks } from './commentWords';
import type { Writer } from './Writer';

const hour = 3_600_000;

/** Who can say something in the name of a restaurant or brand. */
export type Host = Pick<Comment, 'user' | 'restaurant' | 'brand'>;

/** Adds comments to a post: remarks, questions with answers, some by the business itself, and a few deleted ones. */
export function talkOf(comments: Comment[], chance: Chance, writer: Writer, members: readonly string[]) {
  // Made once and shared by all calls of `addTalk`, so the sequence of ids runs on from one review
  // to the next instead of starting again.
  const nextId = idsOf('comments of the community');

  // `voices` is the number of attempts, not of comments: a voice that turns out to be the review's
  // author adds nothing, while a question adds two or three comments. Ten voices thus give between
  // 0 and 30.
  return function addTalk(review: Review, voices: number, host?: Host): void {
    // Restaurant reviews share the word lists for dishes. Any other review type is used as a key
    // itself, so `questions` and `remarks` need an entry for it.
    const kind = review.type === 'restaurant' ? 'dish' : review.type;
    // One array per call, handed to every `writer.say` below, so whatever is kept in it counts for
    // this review only.
    const heard = [review._id];
    let time = Date.parse(review.createdAt);

    // Without a `receiver`, the comment is addressed to the author of the review. `more` is spread
    // last and therefore wins over the defaults; it carries `responseTo` for answers and the
    // restaurant or brand for a host.
    const add = (user: string, text: string, receiver = review.user, more?: Partial<Comment>): Comment => {
      // Adds to the time of the previous comment, not to that of the review. With steps of 0.05 to
      // 9 hours, ten comments spread over at most 90 hours.
      time += chance.between(0.05, 9) * hour;
      const liker = chance.below(members.length);
      // Those who like a comment are neighbours in `members`, starting at a random place. `slice`
      // stops at the end of the list: with 100 members, a start at 98 and a count of 5, there are
      // only 2 likes. As no member is taken twice, nobody likes a comment twice unless `members`
      // has duplicates. Talks with more than 20 voices draw from a larger range. A deleted comment
      // stays in the list with its text; only its status differs.
      const comment: Comment = {
        _id: nextId(), review: review._id, user, text, receiver, languages: ['en'], platform: 'ios',
        likes: members.slice(liker, liker + chance.below(voices > 20 ? 60 : 6, 3)),
        status: chance.next() < 0.04 ? 'deleted' : 'active', createdAt: new Date(time).toISOString(), ...more,
      };
      comments.push(comment);
      return comment;
    };

    for (let voice = 0; voice < voices; voice += 1) {
      const user = members[chance.below(members.length)] ?? '';
      // Authors do not comment on their own review as a voice; they speak only in the answers
      // below.
      if (user === review.user) continue;
      // A single draw decides the branch and also the word list within it. Below 0.35 it is a
      // question, and from 0.32 on a general one. From 0.35 to 0.6 the host speaks, if there is
      // one. Without a host the same range falls through to the remarks: 0.5 then gives a remark
      // about the kind of review, and 0.7 or more a general one.
      const choice = chance.next();
      if (choice < 0.35) {
        const [question, answer] = writer.say(choice < 0.32 ? questions[kind] : questions.any, heard);
        // The id of the question is kept because both the author's answer and the echo refer to
        // it. The echo does not point to the answer, so threads are one level deep.
        const { _id: responseTo } = add(user, question);
        add(review.user, answer, user, { responseTo });
        if (chance.next() < 0.3) add(user, writer.say(echoes, heard), review.user, { responseTo });
      } else if (host && choice < 0.6) add(host.user, writer.say(hosts, heard), review.user, host);
      else add(user, writer.say(choice < 0.7 ? remarks[kind] : remarks.any, heard));
    }
  };
}
