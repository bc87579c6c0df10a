// The screen under test is the one shown, until the test leaves it.
const screen = { isShown: true };

module.exports = {
  screen,
  useNavigation: () => ({ isFocused: () => screen.isShown }),
  useIsFocused: () => screen.isShown,
};
