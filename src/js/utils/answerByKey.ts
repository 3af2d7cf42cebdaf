import { _isComputingDerivation, computed, type IComputedValue, onBecomeUnobserved } from 'mobx';

/** An answer about one key, remembered while a view reads it: that view redraws only when its own answer changes. */
export function answerByKey<K, A>(answer: (key: K) => A): (key: K) => A {
  const remembered = new Map<K, IComputedValue<A>>();
  return (key) => {
    if (!_isComputingDerivation()) return answer(key);
    let value = remembered.get(key);
    if (!value) {
      value = computed(() => answer(key));
      onBecomeUnobserved(value, () => remembered.delete(key));
      remembered.set(key, value);
    }
    return value.get();
  };
}
