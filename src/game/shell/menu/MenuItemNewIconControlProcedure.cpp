#include "shell/menu/MenuItemNewIconControlProcedure.h"

#include "app/account/PlayerData.h"
#include "shell/menu/MenuControl.h"
#include "social/friends/FriendProcedure.h"
#include "social/mail/MailBox.h"
#include "ui/windows/MainUiConnector.h"

namespace inn {

void MenuItemNewIconControlProcedure::UpdateLobby() {
    Player().MailBox->UpdateNow([] {
        if (!FriendProcedure::WaitingRequests().IsEmpty())
            MainUiConnector::Instance->InnBottomMenu->SetNewEvent(MenuItemType::Lobby);
    });
}

} // namespace inn
