// In the first script, since all users see these screens first. Others are loaded when they are opened.
import '@/pages/auth/Signin';
import '@/pages/preview/Preview';
import '@/pages/Modalizes/Toast/ToastMessage';
