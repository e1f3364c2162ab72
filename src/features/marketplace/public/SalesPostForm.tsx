/*
 * Draws the screen for writing a listing and picks one of two bodies by whether the store holds a
 * viewer id. A member gets the editor once a draft is there, and a visitor gets the header with
 * its close button above `MemberOnly`. The donation flag of the route goes down both ways: for a
 * visitor it only reaches the header, for a member it helps to decide which draft is entered.
 */
import { StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { COLORS } from '@/app/constants/colors';
import { MemberOnly } from '@/features/account/public/MemberOnly';
import { useFormDraft } from '@/features/posting/public/useFormDraft';
import { leaveScreen } from '@/navigation/leaving';
import type { ScreenProps } from '@/navigation/routes';
import { useAppNavigation } from '@/navigation/useAppNavigation';
import { useScreenEdges } from '@/platform/tabBarBelow';
import { services } from '@/services/services';
import { useAppSelector } from '@/state/hooks';
import { selectViewer, selectViewerId } from '@/state/users/selectors';
import { screens } from '@/tracking/vocabulary';

import { ListingEditor } from '../selling/ListingEditor';
import { SalesFormHeader } from '../selling/SalesFormHeader';

interface ListingProps {
  isDonation: boolean;
}

/** `isDonation` only applies to new listings. The draft of an edited listing says itself whether it is a fundraiser. */
function MemberForm({ isDonation }: ListingProps) {
  const isPartner = useAppSelector((state) => Boolean(selectViewer(state).partner));
  // The flag counts only together with a partner: a member without one who arrives with
  // `isDonation` true passes false to `enter`.
  const draft = useFormDraft(
    'sales',
    useAppSelector(({ reviews }) => reviews.salesPost),
    // Fills the draft when this form comes to the front.
    services.listing.enter(isDonation && isPartner),
  );
  // Nothing is drawn while there is no draft, so `ListingEditor` can rely on its prop.
  return draft && <ListingEditor draft={draft} />;
}

function VisitorForm({ isDonation }: ListingProps) {
  const navigation = useAppNavigation();
  return (
    <>
      <SalesFormHeader handleClose={() => leaveScreen(navigation)} isDonation={isDonation} isEditing={false} />
      <MemberOnly screen={screens.createSalesPost}>{null}</MemberOnly>
    </>
  );
}

/**
 * The route is optional. Without it, or without params, `isDonation` falls back to false.
 */
type Props = Partial<Pick<ScreenProps<'SalesPostFormModal'>, 'route'>>;

/** The form for listings, and for the fundraisers of partners. */
export function SalesPostForm({ route }: Props) {
  const { isDonation = false } = route?.params ?? {};
  const isMember = useAppSelector((state) => selectViewerId(state) !== undefined);
  const edges = useScreenEdges();
  return (
    <SafeAreaView edges={edges} style={styles.screen}>
      {isMember ? <MemberForm isDonation={isDonation} /> : <VisitorForm isDonation={isDonation} />}
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: COLORS.white } });
