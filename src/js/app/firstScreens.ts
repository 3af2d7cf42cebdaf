// What everybody sees first comes with the first script; every other screen is loaded when it is first shown.
import '@/pages/auth/Signin';
import '@/pages/preview/Preview';
import '@/pages/Modalizes/Toast/ToastMessage';
