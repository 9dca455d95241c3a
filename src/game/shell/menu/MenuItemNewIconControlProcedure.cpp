#include "shell/menu/MenuItemNewIconControlProcedure.h"

#include "app/GlobalObjectHolder.h"
#include "app/account/PlayerData.h"
#include "shell/menu/MenuControl.h"
#include "social/friends/FriendProcedure.h"
#include "social/mail/MailBox.h"

namespace inn {

void MenuItemNewIconControlProcedure::UpdateLobby() {
    Player().MailBox->UpdateNow([] {
        if (!FriendProcedure::WaitingRequests().IsEmpty())
            SceneObjects().InnBottomMenu->SetNewEvent(MenuItemType::Lobby);
    });
}

} // namespace inn
