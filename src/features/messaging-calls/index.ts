/*
 * What other features and the shell place on their screens. Data comes from `api`, `state`, `records`
 * and `data`.
 *
 * For other features
 *   useResidentCall()                        a resident's phone button, with the sheet that it opens
 *   StaffModal                               chooses somebody of the building's staff
 *   data/useRequestChat                      opens the chat about a maintenance request
 *   APP_DEESCALATION_MODAL                   this screen asks first, then runs `deescalationCallBack`
 *
 * For the screens of the chats
 *   data/useFilteredConversations(filters)   rows of conversations: paged, filtered, always current
 *   data/useChatListener                     ...ClosedConv and ...AssignedConv keep those two lists
 *   data/useConversationActions()            close or reopen a conversation, assign it to somebody
 *   data/useCustomInbox()                    the name of the building's own inbox
 *   data/joinConversation(wanted)            creates or joins a conversation, gives its room's name
 *   data/conversations                       one row anew; `createOrJoinConv` for a tap in the inbox
 *   data/contacts loadContacts(names)        brings the people of conversations into the state
 *   data/enrichConversation selectPeople     names, pictures and contacts by account id
 *   data/conversationsClient                 the shared client; `useMessageNews` hears every message
 *   data/unsent                              messages that have yet to go out
 *   data/chatMirror                          read marks, SMS credits and the rest of the mirror
 *   data/deescalate(messageId)               ends the emergency of a voicemail
 *   data/teams, data/writingOptions          names of teams and inboxes, the writing aid's options
 *
 *   CallStatusIcon, BottomSheet, DialogScreen   what several of them draw
 *
 * For the screens of the calls
 *   calls/useVoiceCall({ call, clientId })   the one call of a screen: mute, why it failed, its end
 *   calls/useCloseScreen()                   closes its own screen, whatever lies above it
 *   calls/OnlyOnce                           keeps a browser from stepping forward into an old call
 *   call-log/PeopleToCall                    a paged list; a press on somebody asks how to call
 *   data/dial                                the phone's own dialler
 */
export { ChatShortcut } from './ChatShortcut';
export { OutgoingCallOptionsModal } from './calls/OutgoingCallOptionsModal';
export { useResidentCall } from './calls/useResidentCall';
export { StaffModal } from './StaffModal';
