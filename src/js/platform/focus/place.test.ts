import { returnFocus, watchPlaces } from './place';

test.each([
  { press: 'keydown', isBack: true },
  { press: 'pointerdown', isBack: false },
])('after a $press an input that was left has the focus again: $isBack', ({ press, isBack }) => {
  watchPlaces();
  const input = document.body.appendChild(document.createElement('input'));
  input.focus();
  dispatchEvent(new Event(press));
  // jsdom reports a focus also as an input is left by `blur`.
  input.remove();
  document.body.append(input);
  returnFocus();
  expect(document.activeElement === input).toBe(isBack);
  input.remove();
});
