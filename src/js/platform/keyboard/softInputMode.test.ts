/** @jest-environment node */
import { Platform } from 'react-native';
import { setSoftInputMode } from './softInputMode.native';

const mockSetMode = jest.fn();
jest.mock('expo', () => ({ requireOptionalNativeModule: () => ({ setMode: mockSetMode }) }));

test.each([
  { OS: 'android', Version: 30, mode: 'adjustNothing', flags: [0x30] },
  { OS: 'android', Version: 29, mode: 'adjustNothing', flags: [] },
  { OS: 'android', Version: 29, mode: 'adjustPan', flags: [0x20] },
  { OS: 'ios', Version: '18.0', mode: 'adjustResize', flags: [] },
] as const)('$mode on $OS $Version sets $flags', ({ mode, flags, OS, Version }) => {
  mockSetMode.mockClear();
  Object.defineProperties(Platform, { OS: { value: OS }, Version: { value: Version } });
  setSoftInputMode(mode);
  expect(mockSetMode.mock.calls.flat()).toEqual(flags);
});
