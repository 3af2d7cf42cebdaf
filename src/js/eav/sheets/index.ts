export { type PhoneInputs, toPhoneInputModalize } from './toPhoneInputModalize';
export { type TimelineInputs, toTimelineStatusModalize } from './toTimelineStatusModalize';
