import { NavigationContext } from '@react-navigation/native';
import { Component, type ContextType, createRef, type ReactNode } from 'react';
import { Dimensions, View } from 'react-native';

import { holdPresses } from '@/platform/latePress';

/** The height of the tab bar at the bottom of the window. The bar does not move, so presses on it still count. */
const TAB_BAR = 100;

interface Props {
  /** Changes whenever the children move or disappear. */
  cause: boolean | number | string;
  children: ReactNode;
}

/**
 * Wraps controls that move or disappear by themselves. Somebody may be about to press one of them, and would hit what
 * has taken its place. So for a moment, presses are ignored from where the controls began down to the tab bar.
 */
export class MovingPart extends Component<Props> {
  static override readonly contextType = NavigationContext;

  // Without layout, as in tests, the view cannot be measured.
  private readonly view = createRef<View & Partial<Pick<Element, 'getBoundingClientRect'>>>();

  /** React calls this while the controls are still in their old place. */
  override getSnapshotBeforeUpdate({ cause }: Props): number | null {
    if (cause === this.props.cause) return null;
    return this.view.current?.getBoundingClientRect?.().top ?? null;
  }

  override componentDidUpdate(_props: Props, _state: unknown, oldTop: number | null) {
    const navigation = this.context as ContextType<typeof NavigationContext>;
    const isCovered = navigation?.isFocused() === false;
    if (oldTop !== null && !isCovered) holdPresses(oldTop, Dimensions.get('window').height - TAB_BAR);
  }

  override render() {
    const { children } = this.props;
    return children ? <View ref={this.view}>{children}</View> : null;
  }
}
