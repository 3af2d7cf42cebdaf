let loading: Promise<void> | undefined;

const load = (src: string) =>
  new Promise<void>((resolve, reject) => {
    const script = document.createElement('script');
    script.src = src;
    script.onload = () => resolve();
    script.onerror = () => {
      script.remove();
      reject(new Error('Не удалось загрузить приложение'));
    };
    document.head.append(script);
  });

/** The build leaves its address in the page; while developing there is no such script. */
export function loadSharedScript() {
  const src = document.querySelector<HTMLLinkElement>('link[data-shared-script]')?.href;
  loading ??= (src ? load(src) : Promise.resolve()).catch((error) => {
    loading = undefined;
    throw error;
  });
  return loading;
}
