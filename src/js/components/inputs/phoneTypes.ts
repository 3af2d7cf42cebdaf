/** A dial code that a phone may have. */
export interface PhoneCode {
  /** The dial code itself: "+7". */
  id: string;
  country?: { title: string };
}
