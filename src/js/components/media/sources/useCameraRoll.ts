import { useState } from 'react';
import { CameraRoll, type CameraRollOptions } from './CameraRoll';

/** A reader of the phone's photos that lives as long as the screen. */
export const useCameraRoll = (options: CameraRollOptions) => useState(() => new CameraRoll(options))[0];
