import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Keyboard, KeyboardAvoidingView, StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { CustomTouchableHighlight } from '@/components/CustomTouchableHighlight';
import { CloseIcon } from '@/components/icons/CloseIcon';
import { useTexts } from '@/i18n/useTexts';
import { NavigationService } from '@/navigation/NavigationService';
import type { ScreenProps } from '@/navigation/routes';
import { backButton } from '@/platform/backButton';
import { device } from '@/platform/device';
import { RESET_AUTH, UPDATE_AUTH_FIELD } from '@/state/auth/actionTypes';
import { useAppDispatch } from '@/state/hooks';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';
import { options } from '@/tracking/vocabulary';

import { Header } from './Header';
import { LoginScreen } from './LoginScreen';
import { SignUpScreen } from './SignUpScreen';

const { email } = options.auth.types;
const views = {
  logIn: { event: EVENT_NAMES.auth.viewLogInForm, data: { login_mode: email } },
  signUp: { event: EVENT_NAMES.auth.viewSignUp, data: { authentication_mode: email } },
};

/** A sheet over any screen, to log in or sign up with an email address. */
export function AuthContainer({ navigation, route: { params } }: ScreenProps<'AuthContainer'>) {
  const texts = useTexts();
  const dispatch = useAppDispatch();
  const sheet = useRef<View>(null);
  const [openedWith, setOpenedWith] = useState(params);
  const [isLogin, setIsLogin] = useState(params?.authType === 'login');

  // Something has asked for the sheet again while it is open.
  if (params !== openedWith) {
    setOpenedWith(params);
    setIsLogin(params?.authType === 'login');
  }

  const sendView = (tab: keyof typeof views) => {
    const { screen, engagement_action } = params ?? {};
    const { event, data } = views[tab];
    void sendEvent({
      event,
      data: { ...data, ...(screen && { screen_name: screen }), ...(engagement_action && { engagement_action }) },
    });
  };

  const toggleLoginSignup = () => {
    const [source_tab, destination_tab] = isLogin ? ['log in', 'sign up'] : ['sign up', 'log in'];
    setIsLogin(!isLogin);
    void sendEvent({ event: EVENT_NAMES.auth.toggleAuthentication, data: { source_tab, destination_tab } });
    sendView(isLogin ? 'signUp' : 'logIn');
  };

  /** Also closes the screens below the sheet, since only a member can finish what was begun there. */
  const closeModal = () => {
    Keyboard.dismiss();
    NavigationService.resetToFeed();
    dispatch({ type: RESET_AUTH });
    void sendEvent({
      event: EVENT_NAMES.auth.closeAuthentication,
      data: { authentication_type: isLogin ? 'log in' : 'sign up' },
    });
  };

  const onOpen = useEffectEvent(() => {
    if (params) sendView(isLogin ? 'logIn' : 'signUp');
    // The log-in focuses its first field. For the sign-up the sheet takes the focus, or the Tab key would start in the
    // screen underneath.
    if (!isLogin) sheet.current?.focus();
  });
  const onBackPress = useEffectEvent(() => {
    closeModal();
    return true;
  });
  useEffect(() => {
    onOpen();
    // This also works while another screen lies above the sheet: both close together.
    const stopListening = backButton.onPress(() => onBackPress());
    return () => {
      stopListening();
      // Otherwise the next person who opens the sheet could make the password visible.
      dispatch({ type: UPDATE_AUTH_FIELD, field: 'password', value: '' });
    };
  }, [dispatch]);

  const Tab = isLogin ? LoginScreen : SignUpScreen;
  return (
    // On iOS the form itself makes room for the keyboard.
    <KeyboardAvoidingView behavior="padding" enabled={device.os === 'android'} style={styles.screen}>
      <View ref={sheet} role="dialog" style={styles.sheet} tabIndex={-1}>
        <Header
          leftComponent={
            <CustomTouchableHighlight
              accessibilityLabel={texts.moreActions.close}
              accessibilityRole="button"
              onPress={closeModal}
              style={styles.close}
            >
              <CloseIcon height={24} width={24} />
            </CustomTouchableHighlight>
          }
          title={isLogin ? texts.logIn.title : texts.signUp.title}
        />
        <Tab navigation={navigation} toggleLoginSignup={toggleLoginSignup} />
      </View>
    </KeyboardAvoidingView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, justifyContent: 'flex-end' },
  sheet: {
    height: '93%',
    paddingTop: 20,
    overflow: 'hidden',
    borderTopLeftRadius: 30,
    borderTopRightRadius: 30,
    backgroundColor: COLORS.white,
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  close: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
});
