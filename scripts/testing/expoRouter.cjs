/** The screen under test is the one shown, until the test leaves it. `goBack` is the phone's back action. */
const screen = {
  isShown: true,
  hold: undefined,
  goBack: () => (screen.hold ?? screen.leave)({ data: { action: {} } }),
};
screen.leave = () => {
  screen.isShown = false;
};

module.exports = {
  screen,
  useNavigation: () => ({ isFocused: () => screen.isShown, dispatch: screen.leave }),
  useRouter: () => ({ canGoBack: () => true }),
  useRoute: () => ({ key: 'screen' }),
  useIsFocused: () => screen.isShown,
  usePreventRemove: (isHeld, whenPrevented) => {
    screen.hold = isHeld ? whenPrevented : undefined;
  },
};
