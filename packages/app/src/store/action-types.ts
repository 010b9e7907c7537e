// Stored state, workers and app-wide events all go by these texts. The domain in a text is not always that of the
// state which handles the action.

export const CALL_API_NEW = 'drelm/api/CALL_API_NEW';

export const LOGOUT = 'drelm/auth/LOGOUT';
export const CLEAR = 'drelm/auth/CLEAR';
export const FIRST_LAUNCH = 'drelm/auth/FIRST_LAUNCH';

export const SET_CHATS = 'drelm/chatsNew/SET_CHATS';
export const ADD_CASE = 'drelm/chatsNew/ADD_CASE';
export const SET_HIDDEN = 'drelm/chatsNew/SET_HIDDEN';
export const SET_HUBERO_REQUEST_TOKEN = 'drelm/chatsNew/SET_HUBERO_REQUEST_TOKEN';
export const SET_ACTIVE_VISIT = 'drelm/chatsNew/SET_ACTIVE_VISIT';
export const REMOVE_CHAT = 'drelm/chatsNew/REMOVE_CHAT';
export const SET_HOME_METADATA = 'drelm/chatsNew/SET_HOME_METADATA';
export const SET_ACTIVE_CHAT_DATA = 'drelm/chats/SET_ACTIVE_CHAT_DATA';
export const REFRESH_CHAT = 'drelm/chats/REFRESH_CHAT';
export const INCREMENT_ZelkMD_COUNTER = 'drelm/chats/INCREMENT_ZelkMD_COUNTER';
export const DECREMENT_ZelkMD_COUNTER = 'drelm/chats/DECREMENT_ZelkMD_COUNTER';

export const COMPLETE_ONBOARDING = 'drelm/onboarding/COMPLETE_ONBOARDING';
export const REGISTER_USER_SUCCESS = 'drelm/onboarding/REGISTER_USER_SUCCESS';
export const UPDATE_PELLOR_STATUS = 'drelm/onboarding/UPDATE_PELLOR_STATUS';
export const REACHED_FIRST_IRR = 'drelm/irr/REACHED_FIRST_IRR';

export const UPDATE_LOCAL_PROFILE = 'drelm/user/UPDATE_LOCAL_PROFILE';
export const UPDATE_USER = 'drelm/user/UPDATE_USER';
export const UPDATE_USER_SUCCESS = 'drelm/user/UPDATE_USER_SUCCESS';
export const UPDATE_USER_FAILURE = 'drelm/user/UPDATE_USER_FAILURE';
export const FETCH_USER_DATA = 'drelm/user/FETCH_USER_DATA';
export const FETCH_USER_DATA_SUCCESS = 'drelm/user/FETCH_USER_DATA_SUCCESS';
export const SET_EMPLOYEE = 'drelm/user/SET_EMPLOYEE';
export const CONFIRM_LOGIN_SUCCESS = 'drelm/user/CONFIRM_LOGIN_SUCCESS';
export const SET_LOCAL_NOTIFICATION_SETTING = 'drelm/user/SET_LOCAL_NOTIFICATION_SETTING';
export const SET_SYNC_TIMESTAMP = 'drelm/user/SET_SYNC_TIMESTAMP';
export const SET_IDENTITY_USER_DATA = 'drelm/user/SET_IDENTITY_USER_DATA';
export const SET_USER_DATA = 'drelm/user/SET_USER_DATA';
export const RESET_FOR_NEW_USER = 'drelm/user/RESET_FOR_NEW_USER';
export const SET_HUBERO_CONFIRMATION_TOKEN = 'drelm/user/SET_HUBERO_CONFIRMATION_TOKEN';
export const SET_IS_NAVIGATED_TO_PRE_HEALTH_CHAT = 'drelm/user/SET_IS_NAVIGATED_TO_PRE_HEALTH_CHAT';
export const SET_FLAGS = 'drelm/user/SET_FLAGS';
export const SET_PAYER_ALIAS = 'drelm/user/SET_PAYER_ALIAS';
export const SET_HAS_UC_ONLY_FLAG = 'drelm/user/SET_HAS_UC_ONLY_FLAG';

export const SET_IS_OPEN_FROM_NOTIFICATION = 'drelm/foregroundFlags/SET_IS_OPEN_FROM_NOTIFICATION';
