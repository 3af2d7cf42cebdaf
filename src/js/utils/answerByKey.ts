import { _isComputingDerivation, computed, type IComputedValue, onBecomeUnobserved } from 'mobx';

/** A computed value per key, cached while a view observes it: that view re-renders only when its own value changes. */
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
