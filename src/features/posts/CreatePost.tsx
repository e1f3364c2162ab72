/*
 * Decides what somebody sees who wants to post something. For the route type `listing`, a fetched
 * viewer without a partner goes straight to the sales form; otherwise a menu under a header is
 * rendered. The menu depends on the viewer in the state: members get the choices, visitors the
 * invitation to sign up, and until the viewer is fetched a loading view stands in.
 */
import { ScrollView, StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { COLORS } from '@/app/constants/colors';
import { FetchingData } from '@/components/FetchingData';
import { useAndroidBackButton } from '@/components/useAndroidBackButton';
import { SalesPostForm } from '@/features/marketplace/public/SalesPostForm';
import { PostHeader } from '@/features/posting/public/PostHeader';
import { useTranslation } from '@/i18n/i18n';
import { leaveScreen } from '@/navigation/leaving';
import type { ScreenProps } from '@/navigation/routes';
import { services } from '@/services/services';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import { selectIsViewerFetched, selectViewer } from '@/state/users/selectors';

import { LoggedOutView } from './LoggedOutView';
import { SelectListing, SelectPost } from './SelectPost';

interface MenuProps extends Pick<ScreenProps<'CreatePost'>, 'navigation'> {
  isListing: boolean;
}

function PostTypeMenu({ navigation, isListing }: MenuProps) {
  const { t } = useTranslation('post');
  const dispatch = useAppDispatch();
  // A missing `_id` alone does not make a visitor: it counts as one only once `isViewerFetched` is
  // true.
  const isMember = useAppSelector((state) => Boolean(selectViewer(state)._id));
  const isViewerFetched = useAppSelector(selectIsViewerFetched);

  // Shared by the header and Android's back button, so that both ways out discard a review without
  // text. In React Native, a back handler returns `true` to say that it has dealt with the press.
  const close = () => {
    dispatch(services.post.discardReviewWithoutText());
    leaveScreen(navigation);
    return true;
  };
  useAndroidBackButton(close);

  return (
    <SafeAreaView edges={['top']} style={styles.screen}>
      <PostHeader handleBack={close} title={isMember ? t(isListing ? 'listHeader' : 'createHeader') : ''} />
      {isMember ? (
        <ScrollView contentContainerStyle={styles.choices}>{isListing ? <SelectListing /> : <SelectPost />}</ScrollView>
      ) : isViewerFetched ? (
        <LoggedOutView />
      ) : (
        <FetchingData />
      )}
    </SafeAreaView>
  );
}

/** The menu of what members can post. Only partners have a choice between kinds of listings. */
export function CreatePost({ navigation, route }: Pick<ScreenProps<'CreatePost'>, 'navigation' | 'route'>) {
  const isListing = route.params?.type === 'listing';
  const isPartner = useAppSelector((state) => selectViewer(state).partner != null);
  const isViewerFetched = useAppSelector(selectIsViewerFetched);
  // Before the viewer is fetched, a missing partner proves nothing, so the menu waits. Afterwards
  // visitors have no partner either and get the form too.
  if (isListing && isViewerFetched && !isPartner) return <SalesPostForm />;
  return <PostTypeMenu isListing={isListing} navigation={navigation} />;
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: COLORS.white },
  choices: { paddingHorizontal: 16, paddingBottom: 24 },
});
