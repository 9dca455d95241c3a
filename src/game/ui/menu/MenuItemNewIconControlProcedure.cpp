#include "ui/menu/MenuItemNewIconControlProcedure.h"

#include "app/account/PlayerData.h"
#include "social/mail/MailBox.h"

namespace inn {

void MenuItemNewIconControlProcedure::UpdateLobby() {
    // TODO(social): once it is answered, SetNewEvent(Lobby) where a mail's BoxOf is FriendRequest
    Player().MailBox->UpdateNow();
}

} // namespace inn
