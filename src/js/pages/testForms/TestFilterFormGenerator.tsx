/** A blank page for trying a filter's form on. */
export default function TestFilterFormGenerator() {
  return null;
}
