/** Asked for by its package's name, this theme would bring the whole control kit along. */
declare module 'react-native-paper/lib/module/styles/themes/v2/LightTheme' {
  export { MD2LightTheme } from 'react-native-paper';
}
