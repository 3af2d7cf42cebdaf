import ArrowDown from 'lucide-react-native/icons/arrow-down';
import ArrowDownUp from 'lucide-react-native/icons/arrow-down-up';
import ArrowLeft from 'lucide-react-native/icons/arrow-left';
import ArrowRight from 'lucide-react-native/icons/arrow-right';
import ArrowUp from 'lucide-react-native/icons/arrow-up';
import ArrowUpDown from 'lucide-react-native/icons/arrow-up-down';
import AtSign from 'lucide-react-native/icons/at-sign';
import BadgeInfo from 'lucide-react-native/icons/badge-info';
import BadgeRussianRuble from 'lucide-react-native/icons/badge-russian-ruble';
import Banknote from 'lucide-react-native/icons/banknote';
import Bell from 'lucide-react-native/icons/bell';
import BookUser from 'lucide-react-native/icons/book-user';
import Bookmark from 'lucide-react-native/icons/bookmark';
import Building from 'lucide-react-native/icons/building';
import BuildingComplex from 'lucide-react-native/icons/building-complex';
import Bus from 'lucide-react-native/icons/bus';
import Calendar from 'lucide-react-native/icons/calendar';
import Camera from 'lucide-react-native/icons/camera';
import ChartColumn from 'lucide-react-native/icons/chart-column';
import ChartNoAxesCombined from 'lucide-react-native/icons/chart-no-axes-combined';
import Check from 'lucide-react-native/icons/check';
import ChevronDown from 'lucide-react-native/icons/chevron-down';
import ChevronRight from 'lucide-react-native/icons/chevron-right';
import Circle from 'lucide-react-native/icons/circle';
import CircleChevronRight from 'lucide-react-native/icons/circle-chevron-right';
import CircleExclamationPoint from 'lucide-react-native/icons/circle-exclamation-point';
import CircleMinus from 'lucide-react-native/icons/circle-minus';
import CirclePlus from 'lucide-react-native/icons/circle-plus';
import CircleX from 'lucide-react-native/icons/circle-x';
import ClipboardList from 'lucide-react-native/icons/clipboard-list';
import CodeXml from 'lucide-react-native/icons/code-xml';
import Copy from 'lucide-react-native/icons/copy';
import Download from 'lucide-react-native/icons/download';
import EllipsisVertical from 'lucide-react-native/icons/ellipsis-vertical';
import Equal from 'lucide-react-native/icons/equal';
import EqualNot from 'lucide-react-native/icons/equal-not';
import Eraser from 'lucide-react-native/icons/eraser';
import Eye from 'lucide-react-native/icons/eye';
import EyeOff from 'lucide-react-native/icons/eye-off';
import File from 'lucide-react-native/icons/file';
import FileSearch from 'lucide-react-native/icons/file-search';
import FileText from 'lucide-react-native/icons/file-text';
import Footprints from 'lucide-react-native/icons/footprints';
import Handshake from 'lucide-react-native/icons/handshake';
import Heart from 'lucide-react-native/icons/heart';
import House from 'lucide-react-native/icons/house';
import Image from 'lucide-react-native/icons/image';
import Images from 'lucide-react-native/icons/images';
import Info from 'lucide-react-native/icons/info';
import LandPlot from 'lucide-react-native/icons/land-plot';
import Landmark from 'lucide-react-native/icons/landmark';
import LayoutGrid from 'lucide-react-native/icons/layout-grid';
import LayoutPanelLeft from 'lucide-react-native/icons/layout-panel-left';
import Link from 'lucide-react-native/icons/link';
import ListTodo from 'lucide-react-native/icons/list-todo';
import LoaderCircle from 'lucide-react-native/icons/loader-circle';
import MapPin from 'lucide-react-native/icons/map-pin';
import Megaphone from 'lucide-react-native/icons/megaphone';
import MessageCircle from 'lucide-react-native/icons/message-circle';
import MessagesSquare from 'lucide-react-native/icons/messages-square';
import Minus from 'lucide-react-native/icons/minus';
import Monitor from 'lucide-react-native/icons/monitor';
import Navigation from 'lucide-react-native/icons/navigation';
import Newspaper from 'lucide-react-native/icons/newspaper';
import NotebookText from 'lucide-react-native/icons/notebook-text';
import Paperclip from 'lucide-react-native/icons/paperclip';
import Pause from 'lucide-react-native/icons/pause';
import Pencil from 'lucide-react-native/icons/pencil';
import Percent from 'lucide-react-native/icons/percent';
import Phone from 'lucide-react-native/icons/phone';
import Pin from 'lucide-react-native/icons/pin';
import Play from 'lucide-react-native/icons/play';
import Plus from 'lucide-react-native/icons/plus';
import Radar from 'lucide-react-native/icons/radar';
import Repeat from 'lucide-react-native/icons/repeat';
import RotateCcw from 'lucide-react-native/icons/rotate-ccw';
import RotateCcwClock from 'lucide-react-native/icons/rotate-ccw-clock';
import RotateCw from 'lucide-react-native/icons/rotate-cw';
import Scale from 'lucide-react-native/icons/scale';
import ScanEye from 'lucide-react-native/icons/scan-eye';
import Search from 'lucide-react-native/icons/search';
import SearchCheck from 'lucide-react-native/icons/search-check';
import SendHorizontal from 'lucide-react-native/icons/send-horizontal';
import Settings from 'lucide-react-native/icons/settings';
import Share2 from 'lucide-react-native/icons/share-2';
import ShieldCheck from 'lucide-react-native/icons/shield-check';
import SlidersHorizontal from 'lucide-react-native/icons/sliders-horizontal';
import Smartphone from 'lucide-react-native/icons/smartphone';
import Square from 'lucide-react-native/icons/square';
import SquareCheck from 'lucide-react-native/icons/square-check';
import SquareX from 'lucide-react-native/icons/square-x';
import Star from 'lucide-react-native/icons/star';
import StarOff from 'lucide-react-native/icons/star-off';
import ThumbsUp from 'lucide-react-native/icons/thumbs-up';
import Trash from 'lucide-react-native/icons/trash';
import TriangleExclamationPoint from 'lucide-react-native/icons/triangle-exclamation-point';
import Umbrella from 'lucide-react-native/icons/umbrella';
import Undo2 from 'lucide-react-native/icons/undo-2';
import User from 'lucide-react-native/icons/user';
import UserPlus from 'lucide-react-native/icons/user-plus';
import Users from 'lucide-react-native/icons/users';
import X from 'lucide-react-native/icons/x';

/** Each icon is imported from its own file: the library's index would load all of them. */
export const lucideIcons = {
  AddPerson: UserPlus,
  AddRound: CirclePlus,
  All: LayoutGrid,
  Arroba: AtSign,
  ArrowDown: ArrowDown,
  ArrowLeft: ArrowLeft,
  ArrowRight: ArrowRight,
  ArrowUp: ArrowUp,
  Attach: Paperclip,
  AttentionSmall: CircleExclamationPoint,
  Bin: Trash,
  Building: BuildingComplex,
  Bus: Bus,
  Calendar: Calendar,
  Call: Phone,
  Camera: Camera,
  Chart: ChartColumn,
  Chat: MessageCircle,
  Checkbox: Square,
  CheckboxDone: SquareCheck,
  ChevronRight: ChevronRight,
  ChevroneDown: ChevronDown,
  Circle: Circle,
  Clear: Eraser,
  Close: X,
  CloseRound: CircleX,
  CloseSquare: SquareX,
  Communucation: MessagesSquare,
  Connection: Link,
  Contacts: BookUser,
  Copy: Copy,
  Cross: X,
  Deals: Handshake,
  Delete: Trash,
  Docs: FileText,
  Done: Check,
  Download: Download,
  Edit: Pencil,
  Equal: Equal,
  Evaluation: BadgeRussianRuble,
  Expertise: FileSearch,
  Export: Share2,
  Eye: Eye,
  EyeSlash: EyeOff,
  Favorite: Heart,
  FavoriteFilled: Heart,
  File: File,
  Filter: SlidersHorizontal,
  FloorPlan: LayoutPanelLeft,
  Gallery: Images,
  Group: Users,
  Hidden: EyeOff,
  History: RotateCcwClock,
  House: House,
  Image: Image,
  Information: Info,
  InformationSquare: BadgeInfo,
  Insurance: Umbrella,
  Label: Bookmark,
  Land: LandPlot,
  Leads: ClipboardList,
  Like: ThumbsUp,
  LikeFilled: ThumbsUp,
  Load: LoaderCircle,
  Location: MapPin,
  LocationArrow: Navigation,
  Marker: Bookmark,
  Mobile: Smartphone,
  Moderation: ScanEye,
  MoreVertical: EllipsisVertical,
  MortageLead: Landmark,
  NewBuildings: Building,
  News: Newspaper,
  NotEqual: EqualNot,
  Notification: Bell,
  OrderDevelopment: CodeXml,
  OrderLawyer: Scale,
  OrderMarketing: Megaphone,
  OrderMoney: Banknote,
  OrderToLawyers: Scale,
  PC: Monitor,
  Parser: Radar,
  PauseFilled: Pause,
  Percent: Percent,
  Person: User,
  Pin: Pin,
  PlayFilled: Play,
  Plus: Plus,
  PlusCircleOutline: CirclePlus,
  REPORT: NotebookText,
  Remove: Minus,
  RemoveRound: CircleMinus,
  Repeat: Repeat,
  Return: Undo2,
  RightCircle: CircleChevronRight,
  Rotate_Left: RotateCcw,
  Rotate_Right: RotateCw,
  SMA: ChartNoAxesCombined,
  SaveSearch: SearchCheck,
  Search: Search,
  Send: SendHorizontal,
  Settings: Settings,
  ShieldDone: ShieldCheck,
  Shown: Eye,
  Sort: ArrowDownUp,
  Star: Star,
  StarOff: StarOff,
  SwitchButton: ArrowUpDown,
  Task: ListTodo,
  Walk: Footprints,
  Warning: TriangleExclamationPoint,
};

/** Drawn like their outlined twins, and filled with the same colour. */
export const filledIcons: ReadonlySet<string> = new Set([
  'FavoriteFilled',
  'LikeFilled',
  'PauseFilled',
  'PlayFilled',
]);
