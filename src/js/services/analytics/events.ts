/** The fixed words of which event names are made. */
export enum E_BID_WIDGET_ANALYTICS_EVENTS {
  late = 'my_bid_widget_late_pressed',
  today = 'my_bid_widget_today_pressed',
  tomorrow = 'my_bid_widget_tomorrow_pressed',
  expired = 'my_bid_widget_expired_pressed',
}

export enum E_LIST_ACTION_EVENTS {
  more_actions = 'list_more_actions',
}

export enum E_RELATION_ACTION_EVENTS {
  more_actions = 'relation_more_actions',
}

export enum E_ACTION_EVENTS {
  call = 'call',
  copy_phone = 'copy_phone',
  viber = 'viber',
  telegram = 'telegram',
  whatsapp = 'whatsapp',
  press_add_result = 'press_add_result',
  add_result = 'add_result',
  audio_result_play = 'audio_result_play',
  audio_result_speed = 'audio_result_speed',
}

export enum E_MODERATION_TYPE {
  banner = 'banner',
}

export enum E_MODERATION_ACTION {
  more = 'more',
  retry = 'retry',
  send_start = 'send_start',
  send = 'send',
  send_er = 'send_er',
  send_field = 'send_field',
  send_suc = 'send_suc',
}

export enum E_OBJECT_REALTY_ACTION {
  add_list = 'add_list',
}

export enum E_COMMUNICATIONS_ACTION {
  send_message = 'send_message',
}

export enum E_ACTION_EAV_EVENTS {
  create_start = 'create_start',
  create_end = 'create_end',
  filter_start = 'filter_start',
  filter_apply = 'filter_apply',
  filter_end = 'filter_end',
  sort_start = 'sort_start',
  sort_apply = 'sort_apply',
  sort_end = 'sort_end',
  eav_start = 'eav_start',
  eav_end = 'eav_end',
  edit_start = 'edit_start',
  edit_made = 'edit_made',
  edit_end = 'edit_end',
  edit_forms_start = 'edit_forms_start',
  edit_forms_end = 'edit_forms_end',
  comment = 'comment',
  select_tab = 'select_tab',
}
