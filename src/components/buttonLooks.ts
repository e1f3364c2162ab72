import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { legacyColors } from '@/app/constants/legacyColors';

/** The colours of a button's parts. */
interface Look {
  container: string;
  border?: string;
  label: string;
  /** Replaces `label` while the button is busy and ignores presses. */
  loadingLabel?: string;
}

/** The colours of every button of the app, whatever its shape. */
export const buttonLooks = {
  primary: {
    container: COLORS.tangerine.p100,
    label: COLORS.white,
    loadingLabel: COLORS.tangerine.p50,
  },
  secondary: {
    container: COLORS.white,
    border: COLORS.tangerine.p100,
    label: COLORS.tangerine.p100,
    loadingLabel: COLORS.tangerine.p50,
  },
  disabled: {
    container: COLORS.liquorice.p40,
    label: COLORS.white,
  },
  selected: {
    container: COLORS.ocean.p100,
    label: COLORS.white,
    loadingLabel: COLORS.ocean.p25,
  },
  unselected: {
    container: COLORS.liquorice.p30,
    label: COLORS.liquorice.p100,
    loadingLabel: COLORS.white,
  },
  white: {
    container: COLORS.white,
    label: COLORS.liquorice.p90,
    loadingLabel: COLORS.liquorice.p100,
  },
  /** On pale grey. For a label without any background, take `bare`. */
  text: {
    container: COLORS.liquorice.p40,
    label: COLORS.tangerine.p100,
    loadingLabel: COLORS.tangerine.p50,
  },
  /** For a form in which something is still missing. A press says what. */
  unready: {
    container: COLORS.liquorice.p30,
    label: COLORS.liquorice.p50,
  },
  /** Like `unready`, for a button in a header. */
  unreadyInHeader: {
    container: COLORS.liquorice.p40,
    label: COLORS.liquorice.p50,
  },
  /** The quieter of two states: already followed, or a section that is not shown. */
  outlined: {
    container: COLORS.white,
    border: COLORS.liquorice.p60,
    label: COLORS.liquorice.p100,
  },
  /** For a button in a header: already followed. */
  faint: {
    container: COLORS.white,
    label: COLORS.liquorice.p70,
  },
  /** A label without a background. */
  bare: {
    container: 'transparent',
    label: COLORS.liquorice.p60,
  },
  /** For a button that tries again what has failed. */
  retry: {
    container: legacyColors.action,
    label: COLORS.white,
  },
} satisfies Record<string, Look>;

export type ButtonLook = keyof typeof buttonLooks;

/** Every look has a border, if only a transparent one, so that a button keeps its size when its look changes. */
export function containerStyle(name: ButtonLook) {
  const { container, border = 'transparent' }: Look = buttonLooks[name];
  return { backgroundColor: container, borderColor: border, borderWidth: 1 };
}

export function labelStyle(name: ButtonLook, isLoading = false) {
  const { label, loadingLabel = label }: Look = buttonLooks[name];
  return { fontFamily: FONTS.Montserrat[600], color: isLoading ? loadingLabel : label };
}
