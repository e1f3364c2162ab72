/*
 * Turns the route's parameters into a comment target, loads the commented item and shows its
 * discussion. `Comments` settles the type and id and draws the header; `CommentsLoader` then
 * chooses between discussion, not found, retry and loading. The header stays in place in all these
 * cases.
 */
import { StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { COLORS } from '@/app/constants/colors';
import { recordIdOf } from '@/app/utils/slugs';
import { FetchingData } from '@/components/FetchingData';
import { Header } from '@/components/Header';
import { Retry } from '@/components/Retry';
import { useTranslation } from '@/i18n/i18n';
import type { ScreenProps } from '@/navigation/routes';
import { notFoundTexts } from '@/services/comments/tellUnposted';
import type { CommentTarget } from '@/services/comments/unsent';
import type { CommentRecord } from '@/state/records/review';
import { screens } from '@/tracking/vocabulary';

import { Discussion } from './Discussion';
import { useCommentedItem } from './useCommentedItem';

/** How the screen was opened. */
interface Opening {
  responseTo?: CommentRecord;
  feedType?: string;
  sourceScreen?: string;
}

/**
 * Also used when the route yields no id, so it needs only the type to choose its text.
 */
const NotFound = ({ type }: Pick<CommentTarget, 'type'>) => {
  const { t } = useTranslation();
  return <FetchingData hideLoading text={t(notFoundTexts[type])} />;
};

function CommentsLoader({ target, ...opening }: Opening & { target: CommentTarget }) {
  const { item, status, retry } = useCommentedItem(target);
  // The order matters: an item that is at hand is shown whatever the status says. The id is
  // written again because checking `item._id` does not narrow the type of `item` itself.
  if (item?._id) return <Discussion item={{ ...item, _id: item._id }} target={target} {...opening} />;
  // `null` means that the item does not exist, while `undefined` falls through to the retry button
  // or the loading state.
  if (item === null || status === 'missing') return <NotFound type={target.type} />;
  return status === 'failed' ? <Retry retry={retry} /> : <FetchingData />;
}

/** The screen with all comments on a post, listing or article. */
export function Comments({ navigation, route }: ScreenProps<'Comments'>) {
  const { t } = useTranslation('app');
  const { item, type: routeType, feedType, sourceScreen, responseTo } = route.params ?? {};
  // A link can name any type.
  const type = routeType === 'article' ? 'article' : 'review';
  // Without an id nothing is loaded. The id is also the loader's `key`, so another item starts
  // with fresh state instead of keeping the previous item's draft.
  const itemId = recordIdOf(type, item);
  return (
    <SafeAreaView edges={['top']} style={styles.screen}>
      <Header
        canGoBack
        navigation={navigation}
        previousScreen={sourceScreen}
        screen={screens.comments}
        title={t(type === 'review' ? 'comments' : 'responses')}
      />
      {itemId ? (
        <CommentsLoader
          feedType={feedType}
          key={itemId}
          responseTo={responseTo}
          sourceScreen={sourceScreen}
          target={{ type, itemId }}
        />
      ) : (
        <NotFound type={type} />
      )}
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: COLORS.white },
});
