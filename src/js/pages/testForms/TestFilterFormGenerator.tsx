/** An empty page on which developers can try a filter's form. */
export default function TestFilterFormGenerator() {
  return null;
}
